import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { run } from './project.mjs'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

const onPath = () =>
  process.env.PATH.split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find(existsSync)

const fromSystemPackages = () =>
  run('apt-get update && apt-get install -y chromium fonts-noto-cjk', { DEBIAN_FRONTEND: 'noninteractive' }).then(
    onPath,
    () => undefined,
  )

/** Finds or installs a Chromium and names it in `CHROMIUM_PATH`, which stays unset for Playwright's own. */
export async function provideChromium() {
  const isRoot = process.getuid?.() === 0
  const path = process.env.CHROMIUM_PATH ?? onPath() ?? (isRoot ? await fromSystemPackages() : undefined)
  if (path) process.env.CHROMIUM_PATH = path
  else await run('playwright install chromium')
}
