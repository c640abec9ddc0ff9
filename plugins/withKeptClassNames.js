// By default, Android's release build shortens the names of classes. WeChat's SDK sends names to WeChat, which would then
// ignore what is shared.
const { withGradleProperties } = require('expo/config-plugins')

module.exports = (config) =>
  withGradleProperties(config, (mod) => {
    const setting = mod.modResults.find(({ key }) => key === 'android.enableMinifyInReleaseBuilds')
    if (setting) setting.value = 'false'
    return mod
  })
