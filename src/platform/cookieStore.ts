import CookieManager from '@preeternal/react-native-cookie-manager';

export type StoredCookie = { value: string; expires?: string };
export type NewCookie = { name: string; value: string; domain?: string; path?: string; expires?: string };

/**
 * The phone's cookie store, which its web views and HTTP requests share. `url` is the site that the cookies
 * belong to; an expiry is an ISO-8601 text, and a cookie without one ends with the session.
 */
export const cookieStore = {
  get: (url: string): Promise<Record<string, StoredCookie>> => CookieManager.get(url),

  async set(url: string, { name, value, domain, path, expires }: NewCookie): Promise<void> {
    // The store refuses an empty domain; left out, it means this host only.
    await CookieManager.set(url, {
      name,
      value,
      path: path || '/',
      // Session tokens never travel on an open line, unless the site itself does in development.
      secure: url.startsWith('https:'),
      ...(domain ? { domain } : undefined),
      ...(expires ? { expires } : undefined),
    });
  },

  async remove(url: string, name: string): Promise<void> {
    await CookieManager.clearByName(url, name);
  },

  async clear(): Promise<void> {
    await CookieManager.clearAllStores();
  },
};
