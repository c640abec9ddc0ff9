import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs'
import { provideChromium } from './chromium.mjs'
import { buildWebApp, installPackages, run } from './project.mjs'

const reports = 'dist/reports'
const total = { passed: 0, failed: 0 }

/** A step that breaks counts as a failure, and the later ones still run. */
const step = (work) =>
  work.catch((error) => {
    console.error(error.message)
    total.failed += 1
  })

/** Runs a test runner and counts what its report says. */
async function suite(running, report, count) {
  const broke = await running.then(
    () => false,
    () => true,
  )
  const [passed, failed] = existsSync(report) ? count(JSON.parse(readFileSync(report, 'utf8'))) : [0, 0]
  total.passed += passed
  total.failed += Math.max(failed, broke ? 1 : 0)
}

await installPackages()
await provideChromium()
rmSync(reports, { recursive: true, force: true })
mkdirSync(reports, { recursive: true })

await Promise.all([
  step(run('npm run --silent typecheck')),
  step(run('npm run --silent lint')),
  step(run('prettier --check --log-level warn .')),
  step(buildWebApp()),
])
// The phones' own files never run in the browser: bundling them shows that their imports hold.
await step(run('expo export --platform ios --platform android --output-dir dist/phones'))

await suite(run(`jest --json --outputFile ${reports}/unit.json`), `${reports}/unit.json`, (report) => [
  report.numPassedTests,
  report.numFailedTests,
])
await suite(
  run('playwright test --reporter dot,json', { PLAYWRIGHT_JSON_OUTPUT_NAME: `${reports}/browser.json` }),
  `${reports}/browser.json`,
  ({ stats }) => [stats.expected + stats.flaky, stats.unexpected],
)

console.log(`${total.passed} passed, ${total.failed} failed`)
process.exitCode = total.failed > 0 ? 1 : 0
