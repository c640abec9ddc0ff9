// Both systems can end the app's window, and later open a new one with another link.
//
// On Android, the app asks its activity for the link that launched it. The activity keeps the first one for good, so
// after the system has ended the app in the background, that link would open again in place of the next one.
//
// On an iPhone, React Native keeps the first window's link for as long as the process runs, and does not hear of a later
// window's. It gets that one as it gets a link to an open window: `src/platform/linking.ts` waits for it.
const { readFileSync, writeFileSync } = require('node:fs')
const { join } = require('node:path')
const { CodeGenerator, withDangerousMod, withMainActivity } = require('expo/config-plugins')

const activityInsertions = [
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

const sceneInsertions = [
  { tag: 'latest-link-import', anchor: /^internal import Expo/, offset: 1, newSrc: 'import React' },
  {
    tag: 'latest-link-new-window',
    anchor: /^class SceneDelegate/,
    offset: 1,
    newSrc: `  override func scene(
    _ scene: UIScene,
    willConnectTo session: UISceneSession,
    options connectionOptions: UIScene.ConnectionOptions
  ) {
    super.scene(scene, willConnectTo: session, options: connectionOptions)
    RCTLinkingManager.scene(scene, openURLContexts: connectionOptions.urlContexts)
  }`,
  },
]

const insert = (source, insertions) =>
  insertions.reduce(
    (src, insertion) => CodeGenerator.mergeContents({ offset: 0, ...insertion, src, comment: '//' }).contents,
    source,
  )

module.exports = function withLatestLink(config) {
  config = withMainActivity(config, (mod) => {
    mod.modResults.contents = insert(mod.modResults.contents, activityInsertions)
    return mod
  })

  return withDangerousMod(config, [
    'ios',
    (mod) => {
      const { platformProjectRoot, projectName } = mod.modRequest
      const file = join(platformProjectRoot, projectName, 'SceneDelegate.swift')
      writeFileSync(file, insert(readFileSync(file, 'utf8'), sceneInsertions))
      return mod
    },
  ])
}
