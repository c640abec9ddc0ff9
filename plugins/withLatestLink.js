// On Android, the app asks its activity for the link that launched it. The activity keeps the first one for good, so
// after the system has ended the app in the background, that link would open again in place of the next one.
const { CodeGenerator, withMainActivity } = require('expo/config-plugins')

const insertions = [
  { tag: 'latest-link-import', anchor: /^import android\.os\.Bundle/, newSrc: 'import android.content.Intent' },
  {
    tag: 'latest-link-restored',
    anchor: /super\.onCreate\(/,
    newSrc: `    // Restored, or opened from the recent apps: the intent is an old one.
    val isFromRecents = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromRecents) intent = Intent(Intent.ACTION_MAIN)`,
  },
  {
    tag: 'latest-link-new',
    anchor: /override fun onCreate\(/,
    newSrc: `  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

  override fun onStop() {
    super.onStop()
    // Before the first page is drawn, the scripts may not have asked for the link yet, though an app lock can already
    // cover the app. Later the link is open, and when the scripts restart after an update, they must not open it again.
    val isStarted = (reactDelegate?.reactRootView?.childCount ?: 0) > 0
    if (isStarted) intent = Intent(Intent.ACTION_MAIN)
  }
`,
  },
]

module.exports = function withLatestLink(config) {
  return withMainActivity(config, (mod) => {
    for (const insertion of insertions) {
      const merged = CodeGenerator.mergeContents({
        ...insertion,
        src: mod.modResults.contents,
        offset: 0,
        comment: '//',
      })
      mod.modResults.contents = merged.contents
    }
    return mod
  })
}
