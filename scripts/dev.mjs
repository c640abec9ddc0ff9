import { once } from 'node:events'
import { installPackages, run } from './project.mjs'

await installPackages()

// It also serves the app as last built, which shows no edits.
process.env.PREVIEW_NAME = 'The back end'
const { require } = await import('tsx/cjs/api')
const { server } = require('../preview/main.ts', import.meta.url)
// Where its port is taken, the server ends this process. Expo would stay behind if it had started by then.
await once(server, 'listening')

const backEnd = process.env.EXPO_PUBLIC_PREVIEW_ORIGIN ?? `http://localhost:${process.env.PORT ?? 8080}`
await run('expo start --port 8081', { EXPO_PUBLIC_PREVIEW_ORIGIN: backEnd })
process.exit()
