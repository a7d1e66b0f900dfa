import CookieManager, { type IOSCookieStore } from '@preeternal/react-native-cookie-manager';
import { Platform } from 'react-native';

export type StoredCookie = { value: string; expires?: string };
export type NewCookie = { name: string; value: string; domain?: string; path?: string; expires?: string };

/**
 * iPhones keep the cookies of requests and those of web pages apart, and a page writes its own back over the others:
 * every change is made in both. Other phones have one store.
 */
async function inEachStore(change: (to: { iosCookieStore: IOSCookieStore }) => Promise<unknown>) {
  const stores: IOSCookieStore[] = Platform.OS === 'ios' ? ['foundation', 'webKit'] : ['foundation'];
  await Promise.all(stores.map((iosCookieStore) => change({ iosCookieStore })));
}

/**
 * The phone's cookies, for its web views and HTTP requests alike. `url` is the site that they belong to; an expiry is
 * an ISO-8601 text, and a cookie without one ends with the session.
 */
export const cookieStore = {
  get: (url: string): Promise<Record<string, StoredCookie>> => CookieManager.get(url),

  set: (url: string, { name, value, domain, path, expires }: NewCookie): Promise<void> =>
    inEachStore((store) =>
      CookieManager.set(
        url,
        {
          name,
          value,
          path: path || '/',
          // Session tokens never travel on an open line, unless the site itself does in development.
          secure: url.startsWith('https:'),
          // The store refuses an empty domain; left out, it means this host only.
          ...(domain ? { domain } : undefined),
          ...(expires ? { expires } : undefined),
        },
        store,
      ),
    ),

  remove: (url: string, name: string): Promise<void> =>
    inEachStore((store) => CookieManager.clearByName(url, name, store)),

  async clear(): Promise<void> {
    await CookieManager.clearAllStores();
  },
};
