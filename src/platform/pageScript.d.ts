/**
 * The function as a script for a page, in a file `*.page.ts` (see `scripts/pageScripts.js`). It runs in that page:
 * of what stands outside it, it can use only types.
 */
declare function pageScript(main: () => void): string
