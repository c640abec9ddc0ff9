import { spawn } from 'node:child_process'
import { once } from 'node:events'

/** A preview server of the caller's own, on a free port. */
export async function startPreview() {
  const server = spawn(process.execPath, ['--import', 'tsx', 'preview/main.ts'], {
    env: { ...process.env, PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  const [greeting] = await once(server.stdout, 'data')
  return { origin: String(greeting).match(/http:\S+/)![0], stop: () => void server.kill() }
}
