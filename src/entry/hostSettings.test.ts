import './startUp';
import { updateSettings } from './hostSettings';

beforeEach(() => {
  globalThis.BUILD_ENV = 'production';
  updateSettings('culture', 'en-US');
  updateSettings('portal', 'US');
});

it('follows the portal with addresses and texts', () => {
  updateSettings('culture', 'fr-CA');
  updateSettings('portal', 'CA');
  expect(globalThis.PORTAL_ID).toBe(93);
  expect(globalThis.URL_PREFIX).toContain('.ca.');
  expect(globalThis.iLn.meta?.hash).toBe('fr-ca-93-1');
  expect(globalThis.appSettings.selectedLanguage).toBe('fr-CA');
});

it('takes a changed build environment with the same portal', () => {
  globalThis.BUILD_ENV = 'test';
  updateSettings('portal', 'US');
  expect(globalThis.URL_PREFIX).toContain('//test-');
});

it.each([
  ['en', 'en-us'],
  ['es', 'es-us'],
  ['fr', 'fr-ca'],
  ['en-CA', 'en-ca'],
])('reads the culture %s as %s', (given, culture) => {
  updateSettings('culture', given);
  expect(globalThis.culture).toBe(culture);
});
