import type { NewCookie, StoredCookie } from './cookieStore';

const decode = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

function write(name: string, value: string, path = '/', expires?: string): void {
  const end = expires ? `; expires=${new Date(expires).toUTCString()}` : '';
  const secure = location.protocol === 'https:' ? '; secure' : '';
  // biome-ignore lint/suspicious/noDocumentCookie: callers may read the cookie right after this
  document.cookie = `${encodeURIComponent(name)}=${encodeURIComponent(value)}; path=${path}${end}; samesite=lax${secure}`;
}

type BrowserCookies = { getAll(): Promise<{ name: string; value: string }[]> };

/** Most browsers can read cookies without blocking the page, which matters while the first screen is rendering. */
async function readPairs(): Promise<[name: string, value: string][]> {
  const { cookieStore: browser } = globalThis as { cookieStore?: BrowserCookies };
  if (browser) return (await browser.getAll()).map(({ name, value }) => [name, value]);
  const pairs = document.cookie ? document.cookie.split('; ') : [];
  return pairs.map((pair) => {
    const [name = '', ...value] = pair.split('=');
    return [name, value.join('=')];
  });
}

async function readAll(): Promise<Record<string, StoredCookie>> {
  const pairs = await readPairs();
  return Object.fromEntries(pairs.map(([name, value]) => [decode(name), { value: decode(value) }]));
}

const yesterday = () => new Date(Date.now() - 86_400_000).toISOString();

/** A page can access the cookies of its own address only, so the given site is ignored. */
export const cookieStore = {
  get: (_url: string): Promise<Record<string, StoredCookie>> => readAll(),

  async set(_url: string, { name, value, path, expires }: NewCookie): Promise<void> {
    write(name, value, path || '/', expires);
  },

  async remove(_url: string, name: string): Promise<void> {
    write(name, '', '/', yesterday());
  },

  async clear(): Promise<void> {
    for (const name of Object.keys(await readAll())) write(name, '', '/', yesterday());
  },
};
