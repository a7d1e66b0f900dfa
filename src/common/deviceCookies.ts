import { cookieStore } from '../platform/cookieStore';

const DAY_MS = 86_400_000;
const DEFAULT_DOMAIN = '.zentaro.example';

/** `writtenAt` orders an entry against the readings of the device; it is Infinity until the device has taken it. */
type Entry = { value: string; expires?: string; writtenAt: number };

const mirrors = new Map<string, Map<string, Entry>>();
let clock = 0;

function mirrorOf(site: string): Map<string, Entry> {
  const mirror = mirrors.get(site) ?? new Map<string, Entry>();
  mirrors.set(site, mirror);
  return mirror;
}

/** A site that keeps cookies of its own. `domainId` is its name for the profile service. */
export type Site = { url: string; domainId?: string };

export const presentSite = (): Site => ({
  url: DOMAIN,
  domainId: globalThis.torvikSetting?.ProfileSettings?.DomainId,
});

/** The part of the site's name that all its hosts share, with the dot in front. */
const cookieDomain = ({ domainId = '' }: Site): string =>
  domainId.includes('.') ? domainId.slice(domainId.indexOf('.')) : DEFAULT_DOMAIN;

/** Sites of one brand have one session. In development all sites stand at one address. */
export const shareCookies = (one: Site, other: Site): boolean =>
  one.url === other.url || cookieDomain(one) === cookieDomain(other);

/** The last write of each cookie that the device has not taken yet. */
const storing = new Map<string, Promise<unknown>>();

/** One after the other: at its own pace the device could end with the older value. */
async function inTurn(name: string, store: () => Promise<void>): Promise<void> {
  const mine = storing.get(name)?.then(store, store) ?? store();
  storing.set(name, mine);
  try {
    await mine;
  } finally {
    if (storing.get(name) === mine) storing.delete(name);
  }
}

async function write(name: string, entry: Omit<Entry, 'writtenAt'>, url: string, store: () => Promise<void>) {
  const written: Entry = { ...entry, writtenAt: Number.POSITIVE_INFINITY };
  mirrorOf(url).set(name, written);
  try {
    await inTurn(name, store);
  } finally {
    written.writtenAt = ++clock;
  }
}

/**
 * Writes a cookie for the current site. Without days it lasts as long as the session; negative days delete it.
 * A host-only cookie belongs to the address's own host.
 */
export function createCookie(name: string, given: unknown, days?: number, hostOnly?: boolean): Promise<void> {
  const value = String(given);
  const expires = days ? new Date(Date.now() + days * DAY_MS).toISOString() : undefined;
  const site = presentSite();
  const domain = hostOnly ? '' : cookieDomain(site);
  return write(name, { value, expires }, site.url, () =>
    cookieStore.set(site.url, { name, value, domain, path: '/', expires }),
  );
}

export function deleteCookie(name: string, site = presentSite()): Promise<void> {
  const { url } = site;
  const ended = { value: '', expires: new Date(0).toISOString() };
  const domain = cookieDomain(site);
  return write(name, ended, url, () =>
    // An older Android finds no cookie by its name. One that has ended takes its place there.
    cookieStore.remove(url, name).catch(() => cookieStore.set(url, { ...ended, name, domain, path: '/' })),
  );
}

async function readDevice(site: string): Promise<void> {
  const startedAt = ++clock;
  const stored = await cookieStore.get(site);
  // What was written since then is newer than what the device told.
  const newer = [...mirrorOf(site)].filter(([, { writtenAt }]) => writtenAt > startedAt);
  const read = Object.entries(stored).map(
    ([name, { value, expires }]) => [name, { value, expires, writtenAt: startedAt }] as const,
  );
  mirrors.set(site, new Map([...read, ...newer]));
}

let asked: { site: string; reading: Promise<void> } | undefined;

/**
 * Reads all cookies of the current site from the device, so that `readCookieNow` knows them. Whoever asks in the same
 * breath, such as the loads of a booking, shares one reading; a moment later the host may have signed somebody in.
 */
export function refreshCookies(): Promise<void> {
  if (asked?.site === DOMAIN) return asked.reading;
  const mine = { site: DOMAIN, reading: readDevice(DOMAIN) };
  asked = mine;
  void Promise.resolve().then(() => {
    if (asked === mine) asked = undefined;
  });
  return mine.reading;
}

/** The cookie's value as last read or written, for callers that cannot wait. */
export function readCookieNow(name: string): string | null {
  const entry = mirrorOf(DOMAIN).get(name);
  if (!entry || (entry.expires && Date.parse(entry.expires) <= Date.now())) return null;
  return entry.value;
}

export async function readCookie(name: string): Promise<string | null> {
  await refreshCookies();
  return readCookieNow(name);
}
