const base = require('jest-expo/ios/jest-preset');

// ESM-only packages that need transforming, in addition to those that the preset lists.
const modern =
  'nitro-core|react-redux|redux|redux-thunk|@noble|@0no-co|@preeternal|uqr|iso-3166|barcode-detector|zxing-wasm';

const SCRIPTS = '\\.[jt]sx?$';
const [babel, babelOptions] = base.transform[SCRIPTS];

module.exports = {
  preset: 'jest-expo/ios',
  resolver: 'react-native-reanimated/jest/resolver',
  setupFiles: ['react-native-gesture-handler/jestSetup', './jest.setup.js'],
  transform: {
    [SCRIPTS]: [babel, { ...babelOptions, plugins: [require.resolve('./scripts/importInJest.cjs')] }],
  },
  transformIgnorePatterns: base.transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', `(?!(${modern}|`),
  ),
  moduleNameMapper: {
    '^#deployment$': '<rootDir>/deployment.example.json',
    // Like Metro, resolve an image's plain name to its @3x or @2x file.
    '^(\\./.+)\\.png$': ['$1.png', '$1@3x.png', '$1@2x.png'],
  },
  testPathIgnorePatterns: [
    '/node_modules/',
    '<rootDir>/dist/',
    '<rootDir>/e2e/',
    // The script behind `npm test`, which is only named like a test.
    '<rootDir>/scripts/test\\.ts',
  ],
  restoreMocks: true,
  // A first test also waits for its modules to be compiled, on whatever machine it runs.
  testTimeout: 60_000,
  // On a busy machine a worker needs more than the default half second to exit, and Jest would report a leak.
  workerGracefulExitTimeout: 3000,
};
