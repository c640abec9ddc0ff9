// Web views and players may load `http://` addresses, which both systems refuse by default. The API stays on https.
// iOS has no such switch for pictures: `patches/` makes `expo-image` ask for them over https there.
const { mkdirSync, writeFileSync } = require('node:fs')
const { join } = require('node:path')
const { AndroidConfig, withAndroidManifest, withDangerousMod, withInfoPlist } = require('expo/config-plugins')

/** Android has no switch for pages and media alone, so it names the hosts that are left out. */
function networkSecurityConfig() {
  const apiHosts = [process.env.EXPO_PUBLIC_API_HOST, process.env.EXPO_PUBLIC_BRIO_HOST]
    .filter((address) => address?.startsWith('https://'))
    .map((address) => new URL(address).hostname)
  const rules = [...new Set(apiHosts)].map(
    (host) => `  <domain-config cleartextTrafficPermitted="false"><domain>${host}</domain></domain-config>\n`,
  )
  return `<?xml version="1.0" encoding="utf-8"?>
<network-security-config>
  <base-config cleartextTrafficPermitted="true" />
${rules.join('')}</network-security-config>
`
}

module.exports = function withCleartextContent(config) {
  config = withInfoPlist(config, (mod) => {
    mod.modResults.NSAppTransportSecurity = {
      ...mod.modResults.NSAppTransportSecurity,
      NSAllowsArbitraryLoadsInWebContent: true,
      NSAllowsArbitraryLoadsForMedia: true,
    }
    return mod
  })

  config = withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults)
    application.$['android:networkSecurityConfig'] = '@xml/network_security_config'
    return mod
  })

  return withDangerousMod(config, [
    'android',
    (mod) => {
      const folder = join(mod.modRequest.platformProjectRoot, 'app/src/main/res/xml')
      mkdirSync(folder, { recursive: true })
      writeFileSync(join(folder, 'network_security_config.xml'), networkSecurityConfig())
      return mod
    },
  ])
}
