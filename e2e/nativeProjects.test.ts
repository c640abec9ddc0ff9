// The native projects are generated, and never compiled here. These tests read what `expo prebuild` writes.
import { expect, test } from '@playwright/test'
import { execSync, spawnSync } from 'node:child_process'
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'

const env = {
  ...process.env,
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_DOTENV: '1',
  EXPO_PUBLIC_API_HOST: 'https://api.varnolo.example/api',
  EXPO_PUBLIC_WECHAT_APP_ID: 'wx123',
  EXPO_PUBLIC_WECHAT_UNIVERSAL_LINK: 'https://app.varnolo.example/wechat/',
}

let project: string

test.beforeEach(() => {
  test.slow()
  project = mkdtempSync(join(tmpdir(), 'native-'))
})

test.afterEach(() => rmSync(project, { recursive: true }))

const read = (path: string) => readFileSync(join(project, path), 'utf8').replace(/>\s+</g, '><')

test('the native projects declare what the features need', () => {
  for (const name of ['app.json', 'package.json', 'plugins']) cpSync(name, join(project, name), { recursive: true })
  for (const name of ['node_modules', 'src']) symlinkSync(resolve(name), join(project, name), 'junction')
  execSync('npx expo prebuild --no-install', { cwd: project, env, stdio: 'pipe' })

  const manifest = read('android/app/src/main/AndroidManifest.xml')
  expect(manifest).toContain('<data android:scheme="tesk"/>')
  expect(manifest).toContain('<queries><package android:name="com.tencent.mm"/></queries>')
  expect(manifest).toContain('.wxapi.WXEntryActivity')
  expect(manifest).toContain('.wxapi.WXPayEntryActivity')
  expect(manifest).toContain('android:foregroundServiceType="mediaPlayback"')
  expect(manifest).toContain('android:networkSecurityConfig="@xml/network_security_config"')
  const activity = read('android/app/src/main/java/com/varnolo/qd/MainActivity.kt')
  expect(activity).toMatch(/registerOnActivity\([^]*super\.onCreate\([^]*clearOnExitAnimationListener\(/)
  const permissions = [...manifest.matchAll(/<uses-permission android:name="[\w.]+\.(\w+)"([^>]*)>/g)]
    .filter(([, , attributes]) => !attributes?.includes('tools:node="remove"'))
    .map(([, name]) => name)
  expect(permissions.sort()).toEqual([
    'FOREGROUND_SERVICE',
    'FOREGROUND_SERVICE_MEDIA_PLAYBACK',
    'INTERNET',
    'MODIFY_AUDIO_SETTINGS',
    'READ_EXTERNAL_STORAGE',
    'READ_PHONE_STATE',
    'RECORD_AUDIO',
    'VIBRATE',
    'WRITE_EXTERNAL_STORAGE',
  ])

  const network = read('android/app/src/main/res/xml/network_security_config.xml')
  expect(network).toContain('<base-config cleartextTrafficPermitted="true" />')
  expect(network).toContain('cleartextTrafficPermitted="false"><domain>api.varnolo.example</domain>')

  const strings = read('android/app/src/main/res/values/strings.xml')
  expect(strings).toContain('<string name="expo_system_ui_user_interface_style" translatable="false">light</string>')

  const androidModules = execSync('npx expo-modules-autolinking resolve --platform android --json', { cwd: project })
  expect(String(androidModules)).toContain('expo-native-wechat')
  expect(String(androidModules)).not.toContain('expo-iap')

  const plist = read('ios/Varnolo/Info.plist')
  expect(plist).toContain('<key>CFBundleURLSchemes</key><array><string>tesk</string>')
  expect(plist).toContain('<key>CFBundleURLSchemes</key><array><string>wx123</string>')
  expect(plist).toContain('<key>LSApplicationQueriesSchemes</key><array><string>weixin</string><string>weixinULAPI<')
  expect(plist).toContain('<key>UIBackgroundModes</key><array><string>audio</string>')
  expect(plist).toContain('<key>NSAllowsArbitraryLoads</key><false/>')
  expect(plist).toContain('<key>NSAllowsArbitraryLoadsInWebContent</key><true/>')
  expect(plist).toContain('<key>NSAllowsArbitraryLoadsForMedia</key><true/>')
  expect(plist).toContain('<key>CFBundleDevelopmentRegion</key><string>zh_CN</string>')
  for (const facility of ['Camera', 'Microphone', 'PhotoLibrary', 'PhotoLibraryAdd', 'UserTracking']) {
    expect(plist).toContain(`<key>NS${facility}UsageDescription</key>`)
  }
  expect(read('ios/Varnolo/Varnolo.entitlements')).toContain('<string>applinks:app.varnolo.example</string>')
})

test('a release build stops, and names the settings that it lacks', () => {
  const bundle = `npx expo export:embed --platform android --dev false --bundle-output ${join(project, 'bundle')}`
  const { status, stderr } = spawnSync(bundle, { shell: true, env, encoding: 'utf8' })

  expect(status).not.toBe(0)
  expect(stderr).toContain('EXPO_PUBLIC_BRIO_HOST')
  expect(stderr).toContain('EXPO_PUBLIC_ENCRYPT_PUBLIC_KEY')
  expect(stderr).not.toContain('EXPO_PUBLIC_API_HOST')
})
