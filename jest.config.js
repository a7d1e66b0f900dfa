// West of Greenwich, where a date that is read as midnight there falls on the day before.
process.env.TZ ??= 'America/Los_Angeles';

const modules = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'expo(nent)?',
  'expo-.*',
  '@expo(nent)?/.*',
  '@react-navigation/.*',
  'react-native-svg',
  'immer',
  '@reduxjs/toolkit',
  'react-redux',
  'redux',
  'redux-thunk',
  'reselect',
  'dateformat',
  '@noble/hashes',
  'lottie-react-native',
];

module.exports = {
  preset: 'jest-expo/android',
  setupFiles: ['./test/setup.ts'],
  transformIgnorePatterns: [`/node_modules/(?!(${modules.join('|')}))`],
  testMatch: ['<rootDir>/{src,host,services,test}/**/*.test.{ts,tsx}'],
  // Modules run when they are first used: without a cache the first test of a file waits until they are built, on a busy
  // machine for minutes. What never comes is told much sooner, by `until` and the testing library.
  testTimeout: 300_000,
  // A worker that ends with a large heap takes longer than it is given, which reads like a test that left a timer.
  workerIdleMemoryLimit: '300MB',
  cacheDirectory: '<rootDir>/.cache/jest',
};
