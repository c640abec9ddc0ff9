// Android starts an activity anew when one of the system's settings changes that it does not name, and what was typed is
// gone. React Native applies these while it runs.
const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins')

const SETTINGS = [
  'fontScale',
  'fontWeightAdjustment',
  // The "display size". `src/platform/displaySize.ts` keeps the app as large as it was.
  'density',
  'locale',
  'layoutDirection',
  // Changes when a keyboard with arrow keys is connected.
  'navigation',
]

module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults)
    const present = activity.$['android:configChanges']?.split('|') ?? []
    activity.$['android:configChanges'] = [...new Set([...present, ...SETTINGS])].join('|')
    return mod
  })
