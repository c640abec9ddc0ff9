// `expo-splash-screen` takes the launch picture over from the system to fade it out. On Android 12 and 13 that can crash
// the app when it is left meanwhile (expo/expo #44584, #49048). There the system removes the picture itself.
const { CodeGenerator, withMainActivity } = require('expo/config-plugins')

module.exports = (config) =>
  withMainActivity(config, (mod) => {
    const merged = CodeGenerator.mergeContents({
      tag: 'system-launch-picture',
      src: mod.modResults.contents,
      anchor: /super\.onCreate\(/,
      offset: 1,
      comment: '//',
      newSrc: `    // Any later, the picture would stay for good.
    if (Build.VERSION.SDK_INT in 31..33) splashScreen.clearOnExitAnimationListener()`,
    })
    mod.modResults.contents = merged.contents
    return mod
  })
