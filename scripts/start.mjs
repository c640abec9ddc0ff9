import { buildWebApp, installPackages } from './project.mjs'

await installPackages()
await buildWebApp()

// The server runs in this very process, so whatever stops `npm start` stops it too.
const { require } = await import('tsx/cjs/api')
require('../preview/main.ts', import.meta.url)
