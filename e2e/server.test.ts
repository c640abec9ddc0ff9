import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { text } from 'node:stream/consumers'
import { expect, test } from './app'

test('a port that is taken gets one sentence', async ({ origin }) => {
  const { port } = new URL(origin)
  const second = spawn(process.execPath, ['--import', 'tsx', 'preview/main.ts'], {
    env: { ...process.env, PORT: port },
  })
  const [output] = await once(second.stderr, 'data')
  expect(String(output)).toBe(`Port ${port} is taken. Another one: PORT=${Number(port) + 1} npm start\n`)
})

test('hot reload does not start beside a back end whose port is taken', async ({ origin }) => {
  const { port } = new URL(origin)
  const dev = spawn(process.execPath, ['scripts/dev.mjs'], { env: { ...process.env, PORT: port } })
  // The output ends only when no process is left that could write to it.
  expect(await text(dev.stderr)).toMatch(/^Port \d+ is taken.*\n$/)
})

test('the server ends with the shell in which npm has started it', async () => {
  const env = { ...process.env, PORT: '0', npm_lifecycle_event: 'start' }
  // The second command keeps the shell from replacing itself by the first.
  const shell = spawn('sh', ['-c', `"${process.execPath}" scripts/start.mjs; exit`], { env })
  const [output] = await once(shell.stdout, 'data')
  const origin = String(output).match(/http:\S+/)![0]
  expect((await fetch(origin)).ok).toBe(true)

  shell.kill()
  await expect.poll(() => fetch(origin).then(String, () => 'refused')).toBe('refused')
})
