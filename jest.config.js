module.exports = {
  // In the key of the cache.
  id: require('./scripts/inlinedTexts.cjs'),
  preset: 'jest-expo/android',
  testMatch: ['<rootDir>/app/**/*.test.ts?(x)', '<rootDir>/{server,scripts}/**/*.test.ts'],
  testSequencer: '<rootDir>/scripts/test/sequencer.cjs',
  setupFiles: ['<rootDir>/scripts/jest-setup.ts'],
  // A busy machine needs long for the first test of a file.
  testTimeout: 90_000,
  moduleNameMapper: { '^stacktrace-js$': '<rootDir>/scripts/test/stackTrace.cjs' },
  // The icons come as modules.
  transform: { '\\.mjs$': 'babel-jest' },
  transformIgnorePatterns: [
    '/node_modules/(?!(.pnpm|react-native|@react-native|@react-native-community|expo|@expo|@react-navigation|@shopify|@noble|lucide-react-native|standard-navigation|react-redux|redux|redux-thunk))',
  ],
}
