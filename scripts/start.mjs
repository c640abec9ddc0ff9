import { buildWebApp, installPackages } from './project.mjs'

// A signal to `npm start` reaches only npm and its shell. Without them, this process would go on and keep the port.
const parent = process.ppid
if (process.env.npm_lifecycle_event) setInterval(() => process.ppid !== parent && process.exit(), 200).unref()

await installPackages()
await buildWebApp()

const { require } = await import('tsx/cjs/api')
require('../preview/main.ts', import.meta.url)
