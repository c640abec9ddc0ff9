// Splits the web build into its first download and one file for each `import()`.
//
// Expo's own splitting puts all code that any two screens share into one file, which every start has to load. Here a
// screen's file holds just what that screen needs beyond the first download. A shared module is in several files, and
// Metro ignores its later definitions. This can go when Expo splits shared code by need.
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'

/** The first download comes in so many files, which the browser compiles side by side. */
const PARTS = 4

/**
 * Has the browser compile a file on another thread while it loads, and not function by function as start-up calls
 * them. A phone gets the same from Hermes, which compiles at build time.
 */
const COMPILE_AHEAD = '//# allFunctionsCalledOnLoad\n'

/** Reads `__d(function (…) {…},id,[dependencies]);`, in which an `import()` is a call with `d[index],d.paths`. */
function parseModule(definition) {
  const [, factory, id, list] = definition.match(/^__d\((.*),(\d+),(\[[^[]*\])\);\s*$/s)
  const dependencies = JSON.parse(list)
  const lazyIndices = [...factory.matchAll(/\[(\d+)\],\w+\.paths\)/g)].map(([, index]) => Number(index))
  return {
    id: Number(id),
    factory,
    dependencies,
    // An optional dependency that is not installed is null.
    imports: dependencies.filter((id, index) => id !== null && !lazyIndices.includes(index)),
    lazyImports: lazyIndices.map((index) => dependencies[index]),
  }
}

/** A bundle is Metro's runtime, the modules, and a `__r(id);` for each module that it starts. Each begins a line. */
function parseBundle(code) {
  const startCalls = code.slice(code.search(/^__r\(/m))
  const [runtime, ...definitions] = code.slice(0, -startCalls.length).split(/^(?=__d\()/m)
  const modules = new Map(definitions.map(parseModule).map((module) => [module.id, module]))
  return { runtime, modules, startCalls, entryIds: startCalls.match(/\d+/g).map(Number) }
}

/** These modules and all that they import, directly or not. */
function reachableFrom(ids, modules) {
  const reached = new Set(ids)
  for (const id of reached) modules.get(id).imports.forEach((imported) => reached.add(imported))
  return [...reached].sort((a, b) => a - b)
}

/** Joins the pieces, in their order, into `PARTS` texts of about the same length. */
function inEqualParts(pieces) {
  const length = pieces.join('').length
  const parts = Array(PARTS).fill('')
  let offset = 0
  for (const piece of pieces) {
    parts[Math.floor((offset / length) * PARTS)] += piece
    offset += piece.length
  }
  return parts
}

/** Replaces the one bundle that a page in `dist/web` loads by a folder of the same name. */
export function splitBundle(pageFile) {
  const page = readFileSync(pageFile, 'utf8')
  const [scriptTag, name] = page.match(/<script src="\/app\/([^"]+)\.js" defer><\/script>/)
  const { runtime, modules, startCalls, entryIds } = parseBundle(readFileSync(`dist/web/${name}.js`, 'utf8'))
  rmSync(`dist/web/${name}.js`)
  mkdirSync(`dist/web/${name}`, { recursive: true })

  const write = (file, code) => writeFileSync(`dist/web/${name}/${file}.js`, code)
  const addressOf = (file) => `/app/${name}/${file}.js`

  function define(id) {
    const { factory, dependencies, lazyImports } = modules.get(id)
    const paths = Object.fromEntries(lazyImports.map((id) => [id, addressOf(id)]))
    const dependencyMap = lazyImports.length > 0 ? { ...dependencies, paths } : dependencies
    return `__d(${factory},${id},${JSON.stringify(dependencyMap)});\n`
  }

  const firstIds = new Set(reachableFrom(entryIds, modules))
  for (const lazyId of new Set([...modules.values()].flatMap(({ lazyImports }) => lazyImports))) {
    const ids = reachableFrom([lazyId], modules).filter((id) => !firstIds.has(id))
    write(lazyId, ids.map(define).join(''))
  }

  const parts = inEqualParts([runtime, ...[...firstIds].map(define), startCalls])
  parts.forEach((part, index) => write(`first-${index}`, COMPILE_AHEAD + part))
  const scriptTags = parts.map((_, index) => `<script src="${addressOf(`first-${index}`)}" defer></script>`)
  writeFileSync(pageFile, page.replace(scriptTag, scriptTags.join('')))
}
