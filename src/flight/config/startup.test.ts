type Startup = typeof import('./startup');

function start(before: Partial<typeof globalThis> = {}): Startup {
  const unset = {
    PORTAL_ID: 0,
    culture: '',
    BUILD_ENV: '',
    URL_PREFIX: '',
    DOMAIN: '',
    SERVICE_ORIGIN: undefined,
  };
  Object.assign(globalThis, { iLn: undefined, torvikSetting: undefined }, unset, before);
  let startup!: Startup;
  jest.isolateModules(() => {
    startup = require('./startup');
    startup.startSettings();
  });
  return startup;
}

test('without a choice by the host, the app starts with the main portal and in English', () => {
  expect(start().USER_AGENT).toBe('REACT_NATIVE_ANDROID');
  expect(globalThis).toMatchObject({
    PORTAL_ID: 92,
    culture: 'en-us',
    platform: 'native',
    DOMAIN: 'https://m.zentaro.example',
    URL_PREFIX: 'https://m.zentaro.example',
    appSettings: { portalId: 92, pixelCulture: 'en-us', displayRatio: '1' },
    iLn: { WidgetResources: { Monday: 'Monday' } },
  });
});

test('a portal and culture set by the host are not replaced at the start', () => {
  start({ PORTAL_ID: 93, culture: 'fr-ca', URL_PREFIX: 'https://host.example' });
  expect(globalThis).toMatchObject({ URL_PREFIX: 'https://host.example', appSettings: { portalId: 92 } });
  expect(globalThis.torvikSetting).toBeUndefined();
  expect(globalThis.iLn).toBeUndefined();
});

test.each([
  [200, 'production', 'https://m.zentaro.example', 'https://m.zentaro.example/au'],
  [205, 'dev', 'https://dev-m.zentaro.example/es-us', 'https://dev-m.zentaro.example/es-us'],
  [205, 'test', 'https://test-m.zentaro.example', 'https://test-m.zentaro.example/es-us'],
  [95, 'production', 'https://m.halvora.example', 'https://m.halvora.example'],
  // Neither portal has addresses of its own, so the current ones stay.
  [91, 'dev', 'https://m.zentaro.example', 'https://m.zentaro.example'],
  [7, 'production', 'https://m.zentaro.example', 'https://m.zentaro.example'],
] as const)(
  'portal %d in the environment %s has the right addresses',
  (portal, environment, DOMAIN, URL_PREFIX) => {
    const startup = start();
    globalThis.BUILD_ENV = environment;
    startup.updatePortal(portal);
    expect(globalThis).toMatchObject({
      DOMAIN,
      URL_PREFIX,
      PORTAL_ID: portal,
      appSettings: { portalId: portal },
    });
    expect(globalThis.torvikSetting.ApplicationSettings).toBeTruthy();
  },
);

test('an environment without addresses starts with those of production', () => {
  start({ BUILD_ENV: 'staging' });
  expect(globalThis.URL_PREFIX).toBe('https://m.zentaro.example');
});

test('texts follow the culture, not the portal, and an unknown language keeps the current texts', () => {
  const startup = start();
  startup.updatePortal(93);
  expect(globalThis.iLn.WidgetResources.Monday).toBe('Monday');
  startup.updateCulture('fr-CA');
  expect(globalThis).toMatchObject({
    culture: 'fr-ca',
    appSettings: { pixelCulture: 'fr-CA', selectedLanguage: 'fr-CA' },
  });
  expect(globalThis.iLn.meta?.hash).toBe('fr-ca-93-1');
  startup.updateCulture('xx');
  expect(globalThis.iLn.WidgetResources.Monday).toBe('lundi');
  // Countries without texts of their own read those of their language.
  startup.updateCulture('es-MX');
  expect(globalThis).toMatchObject({ culture: 'es-mx', appSettings: { pixelCulture: 'es-MX' } });
  expect(globalThis.iLn.WidgetResources.Monday).toBe('lunes');
  startup.updateCulture('en-GB');
  expect(globalThis.iLn.WidgetResources.Monday).toBe('Monday');
});

test('a service origin set for development replaces the host name of every address', () => {
  const startup = start({ SERVICE_ORIGIN: 'http://localhost:4000' });
  startup.updatePortal(200);
  expect(globalThis.URL_PREFIX).toBe('http://localhost:4000/au');
  expect(globalThis.torvikSetting.LinkSettings.PrivacyPolicy).toBe('http://localhost:4000/info/privacy');
});
