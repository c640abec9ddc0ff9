// Copies the glyphs that the drawings mention (`mdi.bellOutline`, `brands.wechat`) out of their icon sets,
// so that the app carries these and no others. Run it after naming a new one.
import { icons as mdi } from '@iconify-json/mdi'
import { icons as brands } from '@iconify-json/simple-icons'
import { Resvg } from '@resvg/resvg-js'
import { readdirSync, readFileSync, writeFileSync } from 'node:fs'

const folder = 'src/components/icons/drawings'
const target = 'src/components/icons/glyphs.generated.ts'

const sources = readdirSync(folder)
  .map((file) => readFileSync(`${folder}/${file}`, 'utf8'))
  .join('\n')

/** The glyph with the smallest box of whole units around its ink. */
function measure(d: string) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path d="${d}"/></svg>`
  const ink = new Resvg(svg, { font: { loadSystemFonts: false } }).getBBox()
  if (!ink) throw new Error(`Nothing to see in "${d}"`)
  const width = Math.ceil(ink.width - 0.05)
  const height = Math.ceil(ink.height - 0.05)
  const left = Number((ink.x - (width - ink.width) / 2).toFixed(1))
  const top = Number((ink.y - (height - ink.height) / 2).toFixed(1))
  return `{ width: ${width}, height: ${height}, left: ${left}, top: ${top}, d: '${d}' }`
}

function table(name: string, { icons }: typeof mdi) {
  const mentioned = new Set(sources.match(new RegExp(`(?<=\\b${name}\\.)\\w+`, 'g')))
  const rows = [...mentioned].sort().map((key) => {
    const id = key.replace(/[A-Z]|\d+/g, (start) => `-${start.toLowerCase()}`)
    const d = icons[id]?.body.match(/^<path fill="currentColor" d="([^"]+)"\/>$/)?.[1]
    if (!d) throw new Error(`${name} has no "${id}" that is a single filled path`)
    return `  ${key}: ${measure(d)},\n`
  })
  return `export const ${name} = {\n${rows.join('')}}`
}

writeFileSync(
  target,
  `// Written by \`npm run icons\`.

/** From Material Design Icons by Pictogrammers, under the Apache License 2.0. */
${table('mdi', mdi)}

/** From Simple Icons, under CC0. The marks belong to their owners. */
${table('brands', brands)}
`,
)
