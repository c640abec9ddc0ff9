const { getDefaultConfig } = require('expo/metro-config')
const { checkReleaseSettings } = require('./scripts/releaseSettings')

checkReleaseSettings()

const config = getDefaultConfig(__dirname)

// A phone holds all modules in one bundle. With inline requires, start-up runs only those that it uses.
const { getTransformOptions } = config.transformer
config.transformer.getTransformOptions = async (entryPoints, options, ...rest) => {
  const { transform, ...defaults } = await getTransformOptions(entryPoints, options, ...rest)
  return { ...defaults, transform: { ...transform, inlineRequires: options.platform !== 'web' } }
}

/** What the web build takes in place of a module, to keep its first download small. */
const inPlaceOf = new Map([
  // It comes with `qs`, for the text of an error that `qs` never raises.
  ['object-inspect', { type: 'empty' }],
])

config.resolver.resolveRequest = (context, name, platform) =>
  (platform === 'web' && !context.dev && inPlaceOf.get(name)) || context.resolveRequest(context, name, platform)

module.exports = config
