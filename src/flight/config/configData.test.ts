import { getConfigData, mergeTexts, RESOURCE_DATA, TORVIK_DATA } from './configData';

test('phone texts override the base texts of their group, and groups without base texts are left out', () => {
  const main = { MobileReactX: { a: '1', b: '2', c: '3' }, AppReactX: { b: '4' }, AppReactY: { d: '5' } };
  expect(mergeTexts(main, main)).toEqual({ X: { a: '1', b: '4', c: '3' } });
  expect(mergeTexts(main, { MobileReactX: { a: '6' }, DesktopReactX: { a: '7' }, Z: { e: '8' } })).toEqual({
    X: { a: '6', b: '4', c: '3' },
  });
});

test('each culture, device type and portal has its own texts and settings with a unique hash', () => {
  const maps = getConfigData('app');
  expect(maps).toEqual({ TORVIK_DATA: expect.anything(), RESOURCE_DATA: expect.anything() });
  const hashes = [...Object.values(TORVIK_DATA), ...Object.values(RESOURCE_DATA)].map(
    ({ meta }) => meta?.hash,
  );
  expect(new Set(hashes).size).toBe(35);

  expect(RESOURCE_DATA['app_fr-ca_93']?.WidgetResources.Monday).toBe('lundi');
  expect(RESOURCE_DATA['app_fr-ca_93']?.HomeResources.Close).toBeTruthy();
  expect(TORVIK_DATA.android_93?.ApplicationSettings).toMatchObject({
    defaultCurrency: 'CAD',
    ServiceBaseUrl: '/api/',
  });
  const canadian = RESOURCE_DATA['app_en-ca_93'];
  expect(canadian?.WidgetResources.maximumNumberTraveler).toContain('travellers');
  expect(canadian?.SelfServeResources.TripCardHeaderTravelerPlural).toBe('{{travelers}} travellers');
  expect(canadian?.WidgetResources.PickUpCityAirportZip).toBe('Pick-up city, airport or postal code');
  expect(canadian?.SelfServeResources.CarRentalDetailsNote).toContain("driver's licence");
  expect(TORVIK_DATA.ipad_95).toMatchObject({
    ApplicationSettings: { XAppId: 'zentaro-tablet' },
    ProfileSettings: { DomainId: 'www.halvora.example' },
  });
});

test("the second brand's texts never name the main brand", () => {
  const { HomeResources, meta: _, ...groups } = RESOURCE_DATA['app_en-us_95']!;
  const { Zentaro, ...home } = HomeResources;
  expect(Zentaro).toBe('Zentaro');
  const texts = [home, ...Object.values(groups)].flatMap((group) => Object.values<string>({ ...group }));
  expect(texts.filter((text) => /zentaro/i.test(String(text)))).toEqual([]);
});

test("the second brand's links open its own pages, and only services are on the main brand's site", () => {
  const { LinkSettings, ServiceModeConfigurationSettings } = TORVIK_DATA.android_95!;
  const links = { ...LinkSettings, ccdUrl: ServiceModeConfigurationSettings.ccdUrl };
  const names = Object.entries(links).flatMap(([name, link]) =>
    String(link).includes('//www.zentaro.example/') ? name : [],
  );
  expect(names).toEqual(['GeoAirportDetail', 'DealsAPIURL', 'RegisterUserType', 'ESHomepage']);
  expect(links.TermsConditionUrl).toBe('https://www.halvora.example/info/terms');
});

test('a replaced set of settings is returned to later callers, and each set is built only once', () => {
  const newer = { ...TORVIK_DATA.android_91!, meta: { hash: 'newer' } };
  getConfigData('app').TORVIK_DATA.android_91 = newer;
  expect(getConfigData('other').TORVIK_DATA).toBe(TORVIK_DATA);
  expect(TORVIK_DATA.android_91).toBe(newer);
  expect(TORVIK_DATA.android_92).toBe(TORVIK_DATA.android_92);
});
