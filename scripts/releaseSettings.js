/** Left empty, these would point a release at the preview's back end. */
const ADDRESSES = [
  'API_HOST',
  'BRIO_HOST',
  'H5_HOST',
  'BRIO_H5_HOST',
  'MOXI_FUND_H5_HOST',
  'QUENTA_H5_HOST',
  'NOTICE_PAGE_HOST',
  'MOBILE_SITE_URL',
  'IMAGE_HOST',
  'MEDIA_HOST',
  'REACHABILITY_URL',
  'WECHAT_UNIVERSAL_LINK',
]
const OTHERS = ['ENCRYPT_PUBLIC_KEY', 'WECHAT_APP_ID']

/** Gradle and Xcode bundle the scripts of a release with `expo export:embed --platform … --dev false`. */
function isReleaseBuild({ argv }) {
  const valueOf = (option) => argv[argv.indexOf(option) + 1]
  return argv.includes('export:embed') && valueOf('--dev') === 'false' && valueOf('--platform') !== 'web'
}

/** Stops a release build that lacks a setting. Every other build may run on the preview's. */
function checkReleaseSettings() {
  if (!isReleaseBuild(process)) return
  const valueOf = (name) => process.env[`EXPO_PUBLIC_${name}`] ?? ''
  const problems = [
    ...ADDRESSES.filter((name) => !valueOf(name).startsWith('https://')).map((name) => `${name} (an https address)`),
    ...OTHERS.filter((name) => !valueOf(name)),
  ]
  if (problems.length === 0) return
  const lines = problems.map((problem) => `  EXPO_PUBLIC_${problem}`)
  throw new Error(`A release build needs these settings (see .env.example):\n${lines.join('\n')}`)
}

module.exports = { checkReleaseSettings }
