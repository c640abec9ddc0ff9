// `npm run bench`: prints each figure beside its limit, and fails when one is over it.
// `npm run bench -- startUp listWork` makes only these measurements.
import { chromium, type Browser } from '@playwright/test'
import { startPreview } from '../e2e/server'
import type { Figure } from './figure'
import { listWork } from './listWork'
import { paging } from './paging'
import { screenFiles } from './screenFiles'
import { scrolling } from './scrolling'
import { startUp } from './startUp'

type Measurement = (browser: Browser, origin: string) => Figure[] | Promise<Figure[]>

/** A new measurement is a file beside this one, and a name in this list. */
const measurements: Record<string, Measurement> = { startUp, screenFiles, listWork, scrolling, paging }

const names = process.argv.length > 2 ? process.argv.slice(2) : Object.keys(measurements)

function report({ name, value, unit, limit, detail }: Figure) {
  const holds = limit === undefined || value <= limit
  const columns = [
    name.padEnd(35),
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
    for (const name of names) (await measurements[name]!(browser, origin)).forEach(report)
  } finally {
    stop()
    await browser.close()
  }
}

main()
