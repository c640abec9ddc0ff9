import { faint, words } from './svg'

const families = {
  sans: "'PingFang SC', 'Noto Sans CJK SC', 'Microsoft YaHei', sans-serif",
  serif: "'Songti SC', 'Noto Serif CJK SC', SimSun, serif",
}

/** In widths of a Chinese character. */
const widthOf = (text: string) => [...text].reduce((sum, character) => sum + (character > '~' ? 1 : 0.6), 0)

const segmenter = new Intl.Segmenter('zh', { granularity: 'word' })

/** Words, each with the marks that close it. One that is longer than a line is split into its letters. */
function wordsOf(text: string, maxWidth: number) {
  const found: string[] = []
  for (const { segment } of segmenter.segment(text)) {
    if (/^[，。、；：！？》」”）%]/.test(segment)) found.push((found.pop() ?? '') + segment)
    else found.push(...(widthOf(segment) > maxWidth ? segment : [segment]))
  }
  return found
}

function fill(pieces: readonly string[], maxWidth: number) {
  const lines: string[] = []
  for (const piece of pieces) {
    const last = lines.at(-1)
    if (last !== undefined && widthOf(last + piece) <= maxWidth) lines[lines.length - 1] = last + piece
    else lines.push(piece)
  }
  return lines
}

/** As few lines as the room allows, and those of like length. */
function balance(text: string, maxWidth: number) {
  const pieces = wordsOf(text, maxWidth)
  const { length } = fill(pieces, maxWidth)
  let narrowest = maxWidth
  while (narrowest > 1 && fill(pieces, narrowest - 0.5).length === length) narrowest -= 0.5
  return fill(pieces, narrowest)
}

/** Breaks after a clause where it can. What is too long ends in "…". */
function wrap(text: string, maxWidth: number, maxLines: number) {
  const clauses = fill(text.split(/(?<=[，：；？！])/), maxWidth).flatMap((clause) => balance(clause, maxWidth))
  const lines = clauses.length <= maxLines ? clauses : balance(text, maxWidth)
  return lines.length <= maxLines ? lines : [...lines.slice(0, maxLines - 1), lines[maxLines - 1]!.replace(/.$/u, '…')]
}

export interface Setting {
  x: number
  /** The middle of the whole block. */
  y: number
  width: number
  /** A long title is set smaller. */
  size: number
  lines: number
  ink: string
  anchor?: 'start' | 'middle'
  family?: keyof typeof families
}

/** A heading, and smaller beneath it what follows a line break. */
export function lettering(title: string, setting: Setting) {
  const { x, y, width, size, lines, ink, anchor = 'start', family = 'sans' } = setting
  const [heading = '', note = ''] = title.split('\n')
  const large = Math.round(Math.max(size * 0.62, Math.min(size, (width * lines * 0.8) / widthOf(heading))))
  const small = Math.round(Math.min(32, large * 0.56))
  const rows = [
    ...wrap(heading, width / large, lines).map((text) => ({ text, size: large, height: large * 1.36, weight: 700 })),
    ...wrap(note, width / small, 2).map((text) => ({ text, size: small, height: small * 1.9, weight: 400 })),
  ]

  let top = y - rows.reduce((sum, { height }) => sum + height, 0) / 2
  const font = { x, fill: ink, 'text-anchor': anchor, 'font-family': families[family] }
  return rows
    .map(({ text, size, height, weight }) => {
      const baseline = top + height / 2 + size * 0.36
      top += height
      const row = words(text.replace(/[，； ]+$/, ''), {
        ...font,
        y: baseline,
        'font-size': size,
        'font-weight': weight,
      })
      return weight === 700 ? row : faint(0.8, row)
    })
    .join('')
}
