// What the commands share. Only Node's own modules here: they run before any package is installed.
import { execSync, spawn } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { gzipSync } from 'node:zlib'
import { splitBundle } from './splitBundle.mjs'

process.chdir(fileURLToPath(new URL('..', import.meta.url)))
process.env.PATH = join(process.cwd(), 'node_modules', '.bin') + delimiter + process.env.PATH
process.env.EXPO_OFFLINE ??= '1'
process.env.EXPO_NO_TELEMETRY ??= '1'

/** Ends the command with `message` if this version of Node is older than the needed one. */
function requireNode(version, needed, message) {
  if (version.localeCompare(needed, 'en', { numeric: true }) >= 0) return
  console.error(message)
  process.exit(1)
}

requireNode(process.versions.node, '20.19', `This is Node ${process.versions.node}. Install Node 20.19 or newer.`)

/** Runs a command line in the project's root, and fails when it does. `output` may be an open file. */
export const run = (command, env = {}, output = 'inherit') =>
  new Promise((resolve, reject) => {
    const stdio = ['inherit', output, output]
    spawn(command, { shell: true, stdio, env: { ...process.env, ...env } }).on('exit', (code) =>
      code === 0 ? resolve() : reject(new Error(`\`${command}\` failed`)),
    )
  })

const filesIn = (path) =>
  statSync(path).isDirectory() ? readdirSync(path).flatMap((name) => filesIn(join(path, name))) : [path]

/** Does the work unless `stamp` shows that it was done for these very sources. */
async function whenChanged(stamp, { sources, settings = '' }, work) {
  const hash = createHash('sha1').update(settings)
  for (const file of sources.filter(existsSync).flatMap(filesIn)) {
    if (!file.includes('.test.')) hash.update(file).update(readFileSync(file))
  }
  const digest = hash.digest('hex')
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === digest) return
  await work()
  writeFileSync(stamp, digest)
}

export async function installPackages() {
  await whenChanged('node_modules/.installed', { sources: ['package-lock.json', 'patches'] }, async () => {
    console.log('Installing the packages. This can take a few minutes.')
    // After Ctrl-C, npm installs to the end and then removes it all. Meanwhile another install would fail, so wait for
    // it. Where `sh` is bash, as on a Mac, the signal arrives twice.
    process.on('SIGINT', () => {})
    process.once('SIGINT', () =>
      console.log('\nnpm completes the install and then removes it. To end it at once, press Ctrl-C again.'),
    )
    // No warnings: on Node 20 npm prints dozens, about tools that will run on the newer Node that it installs.
    await run('npm ci --include=dev --loglevel=error')
    process.removeAllListeners('SIGINT')
  })

  // What Expo needs. The package `node` brings it to a machine with an older one, by an install script.
  const version = execSync('node --version', { encoding: 'utf8' }).slice(1)
  const remedy = 'npm has skipped the install scripts. Run `npm rebuild --ignore-scripts=false`.'
  requireNode(version, '22.13', `Node 22.13 or newer is missing: ${remedy}`)
}

/** The preview serves these copies, and so compresses nothing while a browser waits. */
export function compressScripts() {
  for (const script of filesIn('dist/web').filter((file) => file.endsWith('.js'))) {
    writeFileSync(`${script}.gz`, gzipSync(readFileSync(script)))
  }
}

export function buildWebApp() {
  const sources = [
    'src',
    'public',
    'app.json',
    'babel.config.js',
    'scripts',
    'metro.config.js',
    'package-lock.json',
    'patches',
  ]
  const settings = JSON.stringify(Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')))
  return whenChanged('dist/web/.built', { sources, settings }, async () => {
    // Not with a release's settings from `.env`: the preview and the tests need their own back end.
    const env = { EXPO_NO_BUNDLE_SPLITTING: '1', EXPO_NO_DOTENV: '1' }
    await run('expo export --platform web --output-dir dist/web', env)
    splitBundle('dist/web/index.html')
    compressScripts()
  })
}
