module.exports = api => {
  api.cache(true)
  return {
    presets: ['babel-preset-expo'],
    plugins: ['./scripts/textImports.cjs'],
    env: { test: { plugins: ['./scripts/dynamicImports.cjs'] } },
  }
}
