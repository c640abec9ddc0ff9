/** Packages that ship ES modules or sources only. */
const untranspiled = [
  '(jest-)?react-native',
  '@react-native',
  'expo',
  '@expo',
  '@react-navigation',
  'standard-navigation',
  'react-redux',
  'qr',
  'emoji-regex',
]

const project = (os) => ({
  displayName: os,
  preset: `jest-expo/${os}`,
  resolver: 'react-native-reanimated/jest/resolver.js',
  roots: ['<rootDir>/src'],
  fakeTimers: { doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] },
  setupFilesAfterEnv: ['<rootDir>/src/testing/setup.ts'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
  transform: { '\\.mjs$': ['babel-jest', { presets: ['babel-preset-expo'] }] },
  transformIgnorePatterns: [`/node_modules/(?!${untranspiled.join('|')})`],
})

module.exports = {
  projects: [project('ios'), project('android')],
  testTimeout: 30_000,
  // Some test files leave their memory behind.
  workerIdleMemoryLimit: '500MB',
  // A worker with a large heap needs longer than the default 500 ms to end, and was reported as leaking.
  workerGracefulExitTimeout: 10_000,
}
