// What iOS needs to reach WeChat and to be called back. The plugin of `expo-native-wechat` covers Android only.
const { withEntitlementsPlist, withInfoPlist } = require('expo/config-plugins')

const QUERY_SCHEMES = ['weixin', 'weixinULAPI', 'weixinURLParamsAPI']

const union = (present = [], added) => [...new Set([...present, ...added])]

module.exports = function withWeChatLinks(config) {
  const appId = process.env.EXPO_PUBLIC_WECHAT_APP_ID
  const universalLink = process.env.EXPO_PUBLIC_WECHAT_UNIVERSAL_LINK

  config = withInfoPlist(config, (mod) => {
    const plist = mod.modResults
    plist.LSApplicationQueriesSchemes = union(plist.LSApplicationQueriesSchemes, QUERY_SCHEMES)
    plist.CFBundleURLTypes = (plist.CFBundleURLTypes ?? []).filter(
      ({ CFBundleURLName }) => CFBundleURLName !== 'weixin',
    )
    if (appId) plist.CFBundleURLTypes.push({ CFBundleURLName: 'weixin', CFBundleURLSchemes: [appId] })
    return mod
  })

  if (!universalLink) return config
  return withEntitlementsPlist(config, (mod) => {
    const key = 'com.apple.developer.associated-domains'
    mod.modResults[key] = union(mod.modResults[key], [`applinks:${new URL(universalLink).host}`])
    return mod
  })
}
