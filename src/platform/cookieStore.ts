import CookieManager, { type IOSCookieStore } from '@preeternal/react-native-cookie-manager';
import { Platform } from 'react-native';

export type StoredCookie = { value: string; expires?: string };
export type NewCookie = { name: string; value: string; domain?: string; path?: string; expires?: string };

/**
 * iPhones store the cookies of requests and of web pages separately, and a page overwrites the others with its own.
 * Every change is therefore made in both stores.
 */
async function inEachStore(change: (to: { iosCookieStore: IOSCookieStore }) => Promise<unknown>) {
  const stores: IOSCookieStore[] = Platform.OS === 'ios' ? ['foundation', 'webKit'] : ['foundation'];
  await Promise.all(stores.map((iosCookieStore) => change({ iosCookieStore })));
}

/**
 * The phone's cookies, shared by its web views and HTTP requests. `url` is the site that the cookies belong to.
 * `expires` is an ISO 8601 date. A cookie without it ends with the session.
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
          // Session tokens must never be sent unencrypted, unless the site itself uses HTTP in development.
          secure: url.startsWith('https:'),
          // The store rejects an empty domain. Without a domain, the cookie is valid for this host only.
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
