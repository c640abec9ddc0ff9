// Fails on an import cycle. Types and `import()` don't count: neither runs while a module is being loaded.
import { cruise } from 'dependency-cruiser'

/** The browser takes a file's `.web` twin where there is one, so it can have cycles that a phone has not. */
const extensionsByPlatform = {
  phone: ['.ts', '.tsx', '.js'],
  browser: ['.web.ts', '.web.tsx', '.web.js', '.ts', '.tsx', '.js'],
}

const options = {
  outputType: 'err',
  exclude: { path: ['node_modules', '\\.test\\.'], dynamic: true },
  tsPreCompilationDeps: false,
  validate: true,
  ruleSet: {
    forbidden: [
      { name: 'cycle', severity: 'error', from: {}, to: { circular: true } },
      // An import of our own that is not followed could hide a cycle.
      { name: 'unresolved', severity: 'error', from: {}, to: { couldNotResolve: true, path: '^(@/|\\.)' } },
    ],
  },
}

for (const [platform, extensions] of Object.entries(extensionsByPlatform)) {
  const alias = { '@': `${process.cwd()}/src` }
  const { output, exitCode } = await cruise(['src', 'preview'], options, { extensions, alias, bustTheCache: true })
  console.log(`${platform}: ${output.trim()}`)
  if (exitCode !== 0) process.exitCode = 1
}
