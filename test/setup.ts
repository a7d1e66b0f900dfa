jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@preeternal/react-native-cookie-manager', () => require('./cookieManagerMock'));
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock.js'),
);

// A long timeout, because tests may have to wait on a busy machine. Only the library's configuration is loaded here,
// not the library itself.
require('@testing-library/react-native/build/config').configure({ asyncUtilTimeout: 10_000 });

// Tests start with the app as it is when the host mounts its first root. Tests of web pages run without the app.
if (typeof document === 'undefined') require('../src/entry/start').prepareApp();
