/**
 * Learns from the error of checkReleaseSettings which variables a release build needs, fills them
 * in, and checks that no host then falls back to the preview.
 */
const { env, argv } = process

afterEach(() => Object.assign(process, { env, argv }))

test('with the settings that a release build insists on, no host is the preview', () => {
  const { checkReleaseSettings } = jest.requireActual('../scripts/releaseSettings')
  // Starts almost empty, so that variables set on the machine cannot hide a missing name from the
  // report.
  process.env = { NODE_ENV: env.NODE_ENV }
  process.argv = ['node', 'expo', 'export:embed', '--platform', 'android', '--dev', 'false']
  let report = ''
  try {
    checkReleaseSettings()
  } catch (error) {
    report = String(error)
  }
  for (const name of report.match(/EXPO_PUBLIC_\w+/g) ?? []) process.env[name] = 'https://release.example'
  expect(checkReleaseSettings).not.toThrow()

  // The settings read their variables while loading, so they need a fresh load after process.env
  // is filled.
  jest.isolateModules(() => {
    const { settings, previewOrigin } = jest.requireActual<typeof import('./settings')>('./settings')
    // Only the builds for developers use the hosts of the environments.
    const hosts = Object.entries(settings).filter(([name]) => /(?<!Env)Host$/.test(name))
    expect(hosts.filter(([, host]) => host.startsWith(previewOrigin))).toEqual([])
  })
})
