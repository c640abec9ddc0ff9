const { getDefaultConfig } = require('expo/metro-config')
const { checkReleaseSettings } = require('./scripts/releaseSettings')

checkReleaseSettings()

const config = getDefaultConfig(__dirname)

// With inline requires, start-up runs only the modules that it uses.
const { getTransformOptions } = config.transformer
config.transformer.getTransformOptions = async (...request) => {
  const { transform, ...defaults } = await getTransformOptions(...request)
  return { ...defaults, transform: { ...transform, inlineRequires: true } }
}

/** What the web build takes in place of a module, to keep its first download small. */
const inPlaceOf = new Map([
  // It comes with `qs`, for the text of an error that `qs` never raises.
  ['object-inspect', { type: 'empty' }],
])

config.resolver.resolveRequest = (context, name, platform) =>
  (platform === 'web' && !context.dev && inPlaceOf.get(name)) || context.resolveRequest(context, name, platform)

module.exports = config
