const { readdirSync } = require('node:fs')
const expo = require('eslint-config-expo/flat')
const { defineConfig } = require('eslint/config')
const typescript = require('typescript-eslint')

const ownPrimitives = {
  name: 'react-native',
  importNames: ['Text', 'TextInput', 'ScrollView', 'StyleSheet', 'RefreshControl', 'TouchableOpacity'],
  message: 'Take it from @/components: ours carries the app-wide defaults.',
  allowTypeImports: true,
}
const ownList = {
  name: 'react-native',
  importNames: ['FlatList', 'SectionList', 'VirtualizedList'],
  message: 'Use BaseListComponent from @/components/lists.',
}
const phoneFacilities = {
  name: 'react-native',
  importNames: ['Alert', 'AppState', 'BackHandler', 'Linking', 'NativeModules', 'Platform'],
  message: 'This does not work in the preview. Ask @/platform, or show a Dialog.',
}
const ownSvg = {
  name: 'react-native-svg',
  message: 'Take it from @/platform/svg: the browser draws SVG without this package.',
}

const NOT_ON_PHONES = 'The types and unit tests allow it, but the engine on the phones lacks it, or most of it.'

const NOT_ALLOWED = 'This folder may not import that one: see the layers in the README.'

/**
 * Limits the code in `files` to the folders of `src/` in `imports`, and by `import()` also to those in `lazy`.
 * An entry is a regular expression for a path after "@/". Types may come from anywhere but `app/`.
 */
function layer(files, { imports, lazy = [], paths = [ownPrimitives, ownList, phoneFacilities, ownSvg] }) {
  const anyBut = (folders) => (folders.length > 0 ? `^@/(?!(${folders.join('|')})(/|$))` : '^@/')
  const patterns = [{ regex: anyBut([...imports, 'app']), message: NOT_ALLOWED, allowTypeImports: true }]
  if (!imports.includes('app')) patterns.push({ regex: '^@/app/', message: 'Only tests import app/.' })
  if (files.startsWith('src/')) patterns.push({ regex: '^\\.\\./', message: 'Import with "@/" across folders.' })

  // A selector's regular expression cannot hold a slash.
  const lazyPattern = anyBut([...imports, ...lazy]).replaceAll('/', '\\u002F')
  return {
    files: [files],
    ignores: ['**/*.test.*', '**/*.js'],
    rules: {
      '@typescript-eslint/no-restricted-imports': ['error', { paths, patterns }],
      'no-restricted-syntax': [
        'error',
        { selector: `ImportExpression[source.value=/${lazyPattern}/]`, message: NOT_ALLOWED },
      ],
    },
  }
}

/** The files at the top of `components/`. */
const primitives = 'components/\\w+$'

const store = ['settings', 'assets', 'platform', 'store']
const slices = [...store, 'slices']
const overlays = ['settings', 'assets', 'platform', 'overlays', primitives]
const navigation = [...store, 'overlays', 'navigation']
const api = [...navigation, 'api']
const flows = [...api, 'slices', 'flows']
const components = [...api, 'slices', 'components']
const features = [...flows, 'components', 'features']

module.exports = defineConfig([
  { ignores: ['dist', 'ios', 'android', '.expo', 'test-results'] },
  expo,
  {
    files: ['**/*.{ts,tsx}'],
    extends: [typescript.configs.recommended],
    settings: { 'import/resolver': { typescript: true }, 'import/ignore': ['node_modules'] },
    rules: {
      '@typescript-eslint/no-unused-vars': ['error', { ignoreRestSiblings: true, argsIgnorePattern: '^_' }],
      // The compiler knows these better.
      'import/namespace': 'off',
      'import/no-unresolved': 'off',
      'import/no-named-as-default': 'off',
      'import/no-named-as-default-member': 'off',
      '@typescript-eslint/no-redeclare': 'off',
    },
  },
  {
    files: ['src/**'],
    ignores: ['**/*.web.*', '**/*.test.*', 'src/testing/**'],
    rules: {
      'no-restricted-globals': [
        'error',
        { name: 'crypto', message: NOT_ON_PHONES },
        { name: 'Intl', message: NOT_ON_PHONES },
      ],
      'no-restricted-properties': [
        'error',
        { property: 'toSorted', message: NOT_ON_PHONES },
        { property: 'setOptions', message: 'A fixed title stands in the route table; useHeader sets the rest.' },
      ],
    },
  },
  layer('src/platform/**', { imports: ['platform'], paths: [] }),
  // The players ask the media host, which is a setting, for their addresses.
  layer('src/platform/player/**', { imports: ['settings', 'platform'], paths: [] }),
  // A card for WeChat whose picture is missing shows the app's icon.
  layer('src/platform/modules/**', { imports: ['assets', 'platform'], paths: [] }),
  layer('src/store/**', { imports: store }),
  layer('src/slices/**', { imports: slices }),
  layer('src/overlays/**', { imports: overlays }),
  layer('src/navigation/**', { imports: navigation, lazy: ['screens', 'features/signIn'] }),
  layer('src/api/**', { imports: api }),
  layer('src/flows/**', { imports: flows }),
  layer('src/components/**', { imports: components }),
  layer('src/components/**/{Text,TextInput,ScrollView,StyleSheet,RefreshControl}.*', {
    imports: components,
    paths: [phoneFacilities, ownSvg],
  }),
  layer('src/components/lists/RowList.tsx', { imports: components, paths: [ownPrimitives, phoneFacilities, ownSvg] }),
  layer('src/features/**', { imports: features }),
  layer('src/screens/*', { imports: features }),
  ...readdirSync('src/screens').map((area) =>
    layer(`src/screens/${area}/**`, { imports: [...features, `screens/${area}`] }),
  ),
  layer('src/app/**', { imports: [...features, 'screens', 'app'] }),
  layer('preview/**', { imports: [], paths: [] }),
])
