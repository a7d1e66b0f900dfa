import CookieManager from '@preeternal/react-native-cookie-manager';
import { Platform } from 'react-native';
import { cookieStore } from './cookieStore';

test("on iOS, cookies are set and removed in both the app's and the web view's cookie store", async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const set = jest.spyOn(CookieManager, 'set');
  const clear = jest.spyOn(CookieManager, 'clearByName');
  await cookieStore.set('https://a.example', { name: 'a', value: '1' });
  await cookieStore.remove('https://a.example', 'a');
  for (const change of [set, clear])
    expect(change.mock.calls.map(([, , store]) => store)).toEqual([
      { iosCookieStore: 'foundation' },
      { iosCookieStore: 'webKit' },
    ]);
});
