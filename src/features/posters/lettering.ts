// Texts are laid out by estimated widths, so that a poster breaks its lines alike on every phone.
import emojiRegex from 'emoji-regex'
import type { TextCommand } from './canvas.page'

const LINE_WIDTH = 285

/** A whole emoji, or one character. */
const PIECE = new RegExp(`${emojiRegex().source}|[\\ud800-\\udbff][\\udc00-\\udfff]|[^]`, 'g')

export interface Lettering {
  readonly size: number
  readonly color: string
  readonly bold?: boolean
  readonly centered?: boolean
}

const piecesOf = (text: string) => text.match(PIECE) ?? []

/** An emoji counts as two characters, however many it is joined from. */
const pieceWidth = (piece: string, size: number) =>
  piece.length > 1 ? 2 * size : piece.charCodeAt(0) > 127 ? size : size / 1.8

export const textWidth = (text: string, size: number) =>
  piecesOf(text).reduce((width, piece) => width + pieceWidth(piece, size), 0)

/** A line ends after the piece that takes it past the width. */
export function wrap(text: string, size: number, lineWidth = LINE_WIDTH) {
  const lines: string[] = []
  let width = Infinity
  for (const piece of piecesOf(text)) {
    if (width > lineWidth) {
      lines.push('')
      width = 0
    }
    lines[lines.length - 1] += piece
    width += pieceWidth(piece, size)
  }
  return lines
}

/** The lines that a template keeps free for a text: as many as it takes if every character is a wide one. */
export const lineCount = (text: string, size: number) => Math.ceil(text.length / Math.ceil(LINE_WIDTH / size))

function cut(text: string, size: number, availableWidth: number) {
  if (Math.floor(textWidth(text, size)) <= availableWidth) return text
  return `${wrap(text, size, availableWidth - 2 * size)[0]}…`
}

const line = (text: string, x: number, y: number, style: Lettering, maxWidth: number): TextCommand => ({
  kind: 'text',
  text,
  x,
  y,
  font: `${style.bold ? 'bold ' : ''}${style.size}px Arial`,
  color: style.color,
  align: style.centered ? 'center' : 'left',
  maxWidth,
})

/** One line on the baseline `y`, cut where it would leave its room. */
export const drawText = (
  text: string | null | undefined,
  x: number,
  y: number,
  style: Lettering,
  availableWidth = LINE_WIDTH,
) => line(cut(text ?? '', style.size, availableWidth), x, y, style, availableWidth)

/** As many lines as the text takes, the first on the baseline `y`. */
export const canvasTextAutoLine = (text: string, x: number, y: number, style: Lettering, lineHeight: number) =>
  // Capitals are wider than their estimate, and must not leave the card.
  wrap(text, style.size).map((part, index) => line(part, x, y + lineHeight * index, style, LINE_WIDTH + style.size))
