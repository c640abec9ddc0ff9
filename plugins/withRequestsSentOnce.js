// Android only: an iPhone does not repeat a request that may have arrived.
const { copyFileSync } = require('node:fs')
const { join } = require('node:path')
const { CodeGenerator, withDangerousMod, withMainApplication } = require('expo/config-plugins')

module.exports = function withRequestsSentOnce(config) {
  config = withMainApplication(config, (mod) => {
    const merged = CodeGenerator.mergeContents({
      tag: 'requests-sent-once',
      src: mod.modResults.contents,
      anchor: /super\.onCreate\(\)/,
      offset: 1,
      comment: '//',
      newSrc: '    SendOnce.install()',
    })
    mod.modResults.contents = merged.contents
    return mod
  })

  return withDangerousMod(config, [
    'android',
    (mod) => {
      const folder = join(mod.modRequest.platformProjectRoot, 'app/src/main/java', ...mod.android.package.split('.'))
      copyFileSync(require.resolve('./SendOnce.java'), join(folder, 'SendOnce.java'))
      return mod
    },
  ])
}
