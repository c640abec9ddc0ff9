import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { run } from './project.mjs'

const browsers = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

const onPath = (names) =>
  process.env.PATH.split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find(existsSync)

/** The program's path, or nothing where the Debian package of that name cannot be installed. */
async function install(name) {
  if (process.getuid?.() !== 0) return
  const command = `apt-get update && apt-get install -y ${name} fonts-noto-cjk`
  await run(command, { DEBIAN_FRONTEND: 'noninteractive' }).catch(() => {})
  return onPath([name])
}

/** Finds or installs a Chromium and names it in `CHROMIUM_PATH`, which stays unset for Playwright's own. */
export async function provideChromium() {
  const path = process.env.CHROMIUM_PATH ?? onPath(browsers) ?? (await install('chromium'))
  if (path) process.env.CHROMIUM_PATH = path
  else await run('playwright install chromium')
}

/** Prefers the headless shell. The full browser builds a window for each test, which doubles the processor time. */
export async function provideChromiumForTests() {
  const shell = 'chromium-headless-shell'
  const path = process.env.CHROMIUM_PATH ?? onPath([shell]) ?? (await install(shell))
  if (path) process.env.CHROMIUM_PATH = path
  else await provideChromium()
}
