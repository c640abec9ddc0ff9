import { readFileSync, writeFileSync } from 'node:fs'
import { provideChromium } from './chromium.mjs'
import { buildWebApp, compressScripts, installPackages, run } from './project.mjs'
import { splitBundle } from './splitBundle.mjs'

await installPackages()
await provideChromium()
await buildWebApp()

// What the app is compared with is built the same way, and comes from the same server, in the same page.
for (const name of ['blank', 'bareList']) {
  await run(
    `expo export:embed --platform web --dev false --minify true --entry-file bench/${name}.tsx --bundle-output dist/web/${name}.js`,
  )
  const script = `<script src="/app/${name}.js" defer></script>`
  writeFileSync(
    `dist/web/${name}.html`,
    readFileSync('public/index.html', 'utf8').replace('</body>', `${script}</body>`),
  )
  splitBundle(`dist/web/${name}.html`)
}
compressScripts()

await run(`tsx bench/main.ts ${process.argv.slice(2).join(' ')}`).catch(() => (process.exitCode = 1))
