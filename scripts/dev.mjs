import { installPackages, run } from './project.mjs'

await installPackages()

// It also serves the app as last built, which shows no edits.
process.env.PREVIEW_NAME = 'The back end'
const { require } = await import('tsx/cjs/api')
require('../preview/main.ts', import.meta.url)

const backEnd = process.env.EXPO_PUBLIC_PREVIEW_ORIGIN ?? `http://localhost:${process.env.PORT ?? 8080}`
await run('expo start --port 8081', { EXPO_PUBLIC_PREVIEW_ORIGIN: backEnd })
process.exit()
