const expo = require('eslint-config-expo/flat')
const { defineConfig } = require('eslint/config')
const typescript = require('typescript-eslint')

const ownPrimitives = {
  name: 'react-native',
  importNames: ['Text', 'TextInput', 'ScrollView', 'StyleSheet', 'RefreshControl', 'TouchableOpacity'],
  message: 'Take it from @/components: ours carries the app-wide defaults.',
  allowTypeImports: true,
}
const phoneFacilities = {
  name: 'react-native',
  importNames: ['Alert', 'AppState', 'BackHandler', 'Linking', 'NativeModules', 'Platform'],
  message: 'This does not work in the preview. Ask @/platform, or show a Dialog.',
}

/** The small services of `app/` that the layers beneath it may use. */
const services = 'Toast|Loading|Dialog|FixedComponent|NavigationService'

/** A layer takes no code from the folders that `above` matches; types may come from anywhere. */
const layer = (files, above, paths = [ownPrimitives, phoneFacilities]) => ({
  files: [files],
  ignores: ['**/*.test.*', '**/*.js'],
  rules: {
    '@typescript-eslint/no-restricted-imports': [
      'error',
      { paths, patterns: [{ regex: `^@/(${above})`, message: 'That lies in a layer above.', allowTypeImports: true }] },
    ],
  },
})

module.exports = defineConfig([
  { ignores: ['dist', 'ios', 'android', '.expo', 'test-results'] },
  expo,
  {
    files: ['**/*.{ts,tsx}'],
    extends: [typescript.configs.recommended],
    settings: { 'import/resolver': { typescript: true }, 'import/ignore': ['node_modules'] },
    rules: {
      'import/no-cycle': ['error', { ignoreExternal: true, allowUnsafeDynamicCyclicDependency: true }],
      '@typescript-eslint/no-unused-vars': ['error', { ignoreRestSiblings: true, argsIgnorePattern: '^_' }],
      // The compiler knows these better.
      'import/namespace': 'off',
      'import/no-unresolved': 'off',
      'import/no-named-as-default': 'off',
      'import/no-named-as-default-member': 'off',
      '@typescript-eslint/no-redeclare': 'off',
    },
  },
  layer('src/**', 'testing'),
  layer('src/platform/**', '.', []),
  layer('src/store/**', 'slices|api|flows|components|screens|app'),
  layer('src/slices/**', 'api|flows|components|screens|app'),
  layer('src/api/**', `flows|components|screens|app/(?!${services})`),
  layer('src/flows/**', 'components|screens'),
  layer('src/components/**', 'screens'),
  layer('src/components/{Text,TextInput,ScrollView,StyleSheet,RefreshControl}.*', 'screens', [phoneFacilities]),
  layer('preview/**', '.', []),
])
