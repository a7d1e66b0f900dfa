// A time zone west of Greenwich reveals dates that are wrongly parsed as midnight UTC, since they fall on the previous
// day.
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
  // Modules load on first use, so without a cache the first test of a file waits for their compilation, which takes
  // minutes on a busy machine. Tests that wait in vain fail much sooner, through `until` and the testing library.
  testTimeout: 300_000,
  // A worker with a large heap exits too slowly, and Jest then reports it like a test that left a timer running.
  workerIdleMemoryLimit: '300MB',
  cacheDirectory: '<rootDir>/.cache/jest',
};
