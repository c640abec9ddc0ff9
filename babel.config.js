module.exports = {
  presets: ['babel-preset-expo'],
  plugins: ['./scripts/pageScripts.js'],
  // Jest runs CommonJS, where `import()` has to become a `require`.
  env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
}
