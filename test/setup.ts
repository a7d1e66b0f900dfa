jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@preeternal/react-native-cookie-manager', () => require('./cookieManagerMock'));
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock.js'),
);

// Tests find the app as it stands when the host mounts its first root; those of web pages have no app.
if (typeof document === 'undefined') require('../src/entry/start').prepareApp();
