import { Image } from 'react-native';
import { formatUrl, prefetch } from './pictureAddresses';
import {
  getAffiliateId,
  getBaseUrls,
  getDomain,
  getUrls,
  getUrlsToBeOpenedExternally,
} from './siteAddresses';

test.each([
  ['https://m.zentaro.example', 'https://www.zentaro.example'],
  ['https://mtest.zentaro.example', 'https://www.zentaro.example'],
  ['https://mdev.zentaro.example', 'https://mdev.zentaro.example'],
])('the services for %s have the address %s', (domain, site) => {
  globalThis.DOMAIN = domain;
  expect(getDomain()).toBe(site);
  expect(getBaseUrls()).toMatchObject({
    PROFILES_V1: `${site}/kestrova/api/v1`,
    TAVO: expect.stringMatching(/^https:\/\/[^/]+\/\/api$/),
  });
  expect(getUrls().KNOW_BEFORE_YOU_GO).toContain('{{websiteUrlKeyword}}');
});

test.each([
  ['http://a.example/b.png', 'https://a.example/b.png'],
  ['//a.example/b.png', 'https://a.example/b.png'],
  ['a.example/b.png', 'https://a.example/b.png'],
  ['https://a.example/b.png', 'https://a.example/b.png'],
  ['', 'https://'],
  [7, 7],
  [undefined, undefined],
])('the picture address %j is converted to %j', (given, opened) => expect(formatUrl(given)).toBe(opened));

test('each brand has its own affiliate id and prefetches its own loader', () => {
  const fetched: string[] = [];
  jest.spyOn(Image, 'prefetch').mockImplementation(async (address) => fetched.push(address) > 0);
  globalThis.PORTAL_ID = 95;
  globalThis.brand = 'kq';
  prefetch();
  expect(getAffiliateId()).toBe('halvora');
  const names = fetched.map((address) => address.replace(/^.*\//, ''));
  expect(names).toEqual(expect.arrayContaining(['loader-kq.gif', 'nyc.png', 'seat_columns.json']));
  expect(names).not.toEqual(expect.arrayContaining(['loader.gif']));
  expect(names).not.toEqual(expect.arrayContaining(['apple_wallet.png']));
  globalThis.PORTAL_ID = 92;
  globalThis.brand = 'ztr';
  expect(getAffiliateId()).toBe('zentaro');
});

test('an unreadable list of external URLs counts as empty', () => {
  globalThis.torvikSetting.LinkSettings = { SelfServe_ExternalUrlsForWebView: '{' };
  expect(getUrlsToBeOpenedExternally()).toEqual({});
});
