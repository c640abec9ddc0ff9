import { readFileSync, writeFileSync } from 'node:fs'
import { provideChromium } from './chromium.mjs'
import { compileAhead } from './firstDownload.mjs'
import { buildWebApp, compressScripts, installPackages, run } from './project.mjs'

await installPackages()
await provideChromium()
await buildWebApp()

// The blank app stands beside the real one, so that both come from the same server, in the same page.
await run(
  'expo export:embed --platform web --dev false --minify true --entry-file bench/blank.tsx --bundle-output dist/web/blank.js',
)
const blankScript = '<script src="/app/blank.js" defer></script>'
const page = readFileSync('public/index.html', 'utf8').replace('</body>', `${blankScript}</body>`)
writeFileSync('dist/web/blank.html', page)
writeFileSync('dist/web/tuned.html', compileAhead(page, 'blank'))
compressScripts()

await run('tsx bench/main.ts').catch(() => (process.exitCode = 1))
