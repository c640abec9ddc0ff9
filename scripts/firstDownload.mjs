// Two changes to the page that Expo exports, each of which makes start-up in the browser shorter.
import { readFileSync, writeFileSync } from 'node:fs'

const PARTS = 4

const scriptTag = (name) => new RegExp(`<script src="/app/([^"]*${name}[^"]*)\\.js" defer></script>`)

/** Start-up does without the code that the screens share: `src/app/importLazily.web.js` loads it when it is needed. */
export const postponeSharedCode = (page) =>
  page.replace(scriptTag('__common-'), '<meta name="shared-code" content="/app/$1.js">')

/**
 * Has the browser compile a bundle on other threads while it loads, a part on each, and not function by function as
 * start-up calls them. A phone gets the same from Hermes, which compiles at build time.
 */
export const compileAhead = (page, bundle) =>
  page.replace(scriptTag(bundle), (_, path) => {
    const code = readFileSync(`dist/web/${path}.js`, 'utf8')
    const parts = Array(PARTS).fill('//# allFunctionsCalledOnLoad\n')
    // Each module's definition begins a line.
    let offset = 0
    for (const definition of code.split(/^(?=__d\()/m)) {
      parts[Math.floor((offset / code.length) * PARTS)] += definition
      offset += definition.length
    }
    parts.forEach((part, index) => writeFileSync(`dist/web/${path}-${index}.js`, part))
    return parts.map((_, index) => `<script src="/app/${path}-${index}.js" defer></script>`).join('')
  })
