// Renders `art/<feature>/<name>.svg` into `src/assets/<feature>/<name>.png`. Name a feature to render only that.
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { installPackages } from './project.mjs'

/** A source is drawn in points (the screen is 375 wide); the sharpest phones show three pixels for each. */
const SCALE = 3

await installPackages()
const { Resvg } = await import('@resvg/resvg-js')

const [feature = ''] = process.argv.slice(2)
const sources = readdirSync('art', { recursive: true }).filter(
  (path) => path.endsWith('.svg') && path.startsWith(feature),
)

for (const source of sources) {
  const picture = new Resvg(readFileSync(join('art', source)), {
    fitTo: { mode: 'zoom', value: SCALE },
    font: { defaultFontFamily: 'Noto Sans CJK SC' },
  })
  const target = join('src/assets', source.replace(/\.svg$/, '.png'))
  mkdirSync(dirname(target), { recursive: true })
  writeFileSync(target, picture.render().asPng())
  console.log(target)
}
