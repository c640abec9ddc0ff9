// Everything that CI runs. Steps overlap, so each writes to its own log, which is printed when the step ends.
import { closeSync, existsSync, mkdirSync, openSync, readFileSync, rmSync } from 'node:fs'
import { provideChromiumForTests } from './chromium.mjs'
import { installPackages, run } from './project.mjs'

const reports = 'dist/reports'
const startTime = Date.now()
const results = []

const secondsSince = (time) => Math.round((Date.now() - time) / 1000)
const summaryOf = ({ name, ok, seconds }) => `${ok ? '✓' : '✗'} ${name.padEnd(14)} ${String(seconds).padStart(4)} s`

/** Runs one step, and tells whether it succeeded. `countTests` reads the runner's report, `<name>.json`. */
async function step(name, command, { env, countTests } = {}) {
  const stepStart = Date.now()
  const logPath = `${reports}/${name}.log`
  const log = openSync(logPath, 'w')
  const ok = await run(command, env, log).then(
    () => true,
    () => false,
  )
  closeSync(log)

  const reportPath = `${reports}/${name}.json`
  const tests = existsSync(reportPath)
    ? countTests(JSON.parse(readFileSync(reportPath, 'utf8')))
    : { passed: 0, failed: 0 }
  // A step that fails without a failed test still counts as one failure.
  const failed = Math.max(tests.failed, ok ? 0 : 1)
  const result = { name, ok, seconds: secondsSince(stepStart), passed: tests.passed, failed }
  results.push(result)
  console.log(`${summaryOf(result)}\n${readFileSync(logPath, 'utf8')}`)
  return ok
}

/** Tests have time limits, so the two test runners never compete for the processor. */
async function runTests() {
  const [isBuilt] = await Promise.all([
    step('web-build', 'npm run --silent build'),
    step('unit', `jest --logHeapUsage --json --outputFile ${reports}/unit.json`, {
      // With these two options jest collects garbage after each file. Otherwise every worker grows to over 1 GB.
      env: { NODE_OPTIONS: `${process.env.NODE_OPTIONS ?? ''} --expose-gc` },
      countTests: (report) => ({ passed: report.numPassedTests, failed: report.numFailedTests }),
    }),
  ])
  if (!isBuilt) return
  await step('browser', 'playwright test --reporter dot,json', {
    env: { PLAYWRIGHT_JSON_OUTPUT_NAME: `${reports}/browser.json` },
    countTests: ({ stats }) => ({ passed: stats.expected, failed: stats.unexpected }),
  })
}

/** These have no time limits. They run one at a time and at low priority, on what the tests leave of the processor. */
async function runChecks() {
  const lowPriority = process.platform === 'win32' ? '' : 'nice -n 19 '
  const check = (name, command) => step(name, lowPriority + command)
  await check('types', 'npm run --silent typecheck')
  await check('lint', 'npm run --silent lint')
  await check('cycles', 'npm run --silent cycles')
  await check('formatting', 'prettier --check --log-level warn .')
  // The phones' own files never run in the browser: bundling them shows that their imports resolve.
  await check('phone-bundles', 'expo export --platform ios --platform android --output-dir dist/phones')
}

await installPackages()
await provideChromiumForTests()
rmSync(reports, { recursive: true, force: true })
mkdirSync(reports, { recursive: true })

console.log(`Each step's output appears when it ends. Until then it is in ${reports}/.\n`)
await Promise.all([runTests(), runChecks()])

const total = (count) => results.reduce((sum, result) => sum + result[count], 0)
for (const result of results) console.log(summaryOf(result))
console.log(summaryOf({ name: 'everything', ok: total('failed') === 0, seconds: secondsSince(startTime) }))
console.log(`${total('passed')} passed, ${total('failed')} failed`)
process.exitCode = total('failed') > 0 ? 1 : 0
