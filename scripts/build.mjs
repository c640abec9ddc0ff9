/*
 * Installs the packages, then builds the web app with them.
 */
import { buildWebApp, installPackages } from './project.mjs'

await installPackages()
await buildWebApp()
