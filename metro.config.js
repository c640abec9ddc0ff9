const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

/** What the web build takes in place of a module, to keep its first download small. */
const inPlaceOf = new Map([
  // It comes with `qs`, for the text of an error that `qs` never raises.
  ['object-inspect', { type: 'empty' }],
])

config.resolver.resolveRequest = (context, name, platform) =>
  (platform === 'web' && !context.dev && inPlaceOf.get(name)) || context.resolveRequest(context, name, platform)

module.exports = config
