// What `import()` does in the web build (see `metro.config.js`).
//
// Expo puts all code that two screens share into one file, and has the page load it at once. Start-up would so pay for
// the widgets of every screen. Our build leaves only that file's address in the page, and it comes with the first
// screen that is opened. This can go when Expo splits shared code by need.
const asyncRequire = require('expo/src/async-require/asyncRequireModule')

const sharedCode = document.querySelector('meta[name="shared-code"]')?.content

module.exports = async function importLazily(id, files, name) {
  try {
    // Without the table of files, it finds only what has been loaded.
    return await asyncRequire(id, null, name)
  } catch {
    if (sharedCode) await globalThis.__loadBundleAsync(sharedCode)
    return asyncRequire(id, files, name)
  }
}

/** Never called. To be named here puts what every start shows into the first download, with all that it imports. */
module.exports.firstDownload = () => [require('@/screens/start/Splash'), require('@/screens/home/HomeA')]
