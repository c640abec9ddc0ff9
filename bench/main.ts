// `npm run bench`: prints each figure beside its limit, and fails when one is over it.
import { chromium, type Browser } from '@playwright/test'
import { startPreview } from '../e2e/server'
import type { Figure } from './figure'
import { paging } from './paging'
import { scrolling } from './scrolling'
import { startUp } from './startUp'

/** A new measurement is a file beside this one, and a name in this list. */
const measurements: ((browser: Browser, origin: string) => Figure[] | Promise<Figure[]>)[] = [
  paging,
  startUp,
  scrolling,
]

function report({ name, value, unit, limit, detail }: Figure) {
  const holds = limit === undefined || value <= limit
  const columns = [
    name.padEnd(32),
    `${Number(value.toFixed(2))}${unit}`.padEnd(9),
    (limit === undefined ? '' : `at most ${limit}${unit}`).padEnd(14),
  ]
  console.log(limit === undefined ? ' ' : holds ? '✓' : '✗', ...columns, detail)
  if (!holds) process.exitCode = 1
}

async function main() {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH })
  const { origin, stop } = await startPreview()
  try {
    for (const measure of measurements) (await measure(browser, origin)).forEach(report)
  } finally {
    stop()
    await browser.close()
  }
}

main()
