jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@preeternal/react-native-cookie-manager', () => require('./cookieManagerMock'));
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock.js'),
);

// What a test waits for may take long on a busy machine. Only the settings are loaded here, not the library.
require('@testing-library/react-native/build/config').configure({ asyncUtilTimeout: 10_000 });

// Tests find the app as it stands when the host mounts its first root; those of web pages have no app.
if (typeof document === 'undefined') require('../src/entry/start').prepareApp();
