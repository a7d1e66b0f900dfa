import { cookieStore } from '../../platform/cookieStore';

const DAY_MS = 86_400_000;
const DEFAULT_DOMAIN = '.zentaro.example';

/**
 * `writtenAt` says whether an entry is newer than a reading of the device. It is Infinity until the device has stored
 * the entry.
 */
type Entry = { value: string; expires?: string; writtenAt: number };

const mirrors = new Map<string, Map<string, Entry>>();
let clock = 0;

function mirrorOf(site: string): Map<string, Entry> {
  const mirror = mirrors.get(site) ?? new Map<string, Entry>();
  mirrors.set(site, mirror);
  return mirror;
}

/** A site with its own cookies. `domainId` is its name in the profile service. */
export type Site = { url: string; domainId?: string };

export const currentSite = (): Site => ({
  url: DOMAIN,
  domainId: globalThis.torvikSetting?.ProfileSettings?.DomainId,
});

/** Returns the part of the domain that all hosts of the site share, with a leading dot. */
const cookieDomain = ({ domainId = '' }: Site): string =>
  domainId.includes('.') ? domainId.slice(domainId.indexOf('.')) : DEFAULT_DOMAIN;

/**
 * True if two sites share their cookies. Sites of one brand share a session, and in development all sites have the same
 * address.
 */
export const haveSharedCookies = (one: Site, other: Site): boolean =>
  one.url === other.url || cookieDomain(one) === cookieDomain(other);

/** Pending writes to the device, by cookie name. */
const storing = new Map<string, Promise<unknown>>();

/** Runs the writes of a cookie one after another. In parallel, the older value could be stored last. */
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
 * Writes a cookie for the current site. Without `days` it lasts for the session, and a negative number deletes it. A
 * host-only cookie is not shared with the site's other hosts.
 */
export function createCookie(name: string, data: unknown, days?: number, hostOnly?: boolean): Promise<void> {
  const value = String(data);
  const expires = days ? new Date(Date.now() + days * DAY_MS).toISOString() : undefined;
  const site = currentSite();
  const domain = hostOnly ? '' : cookieDomain(site);
  return write(name, { value, expires }, site.url, () =>
    cookieStore.set(site.url, { name, value, domain, path: '/', expires }),
  );
}

export function deleteCookie(name: string, site = currentSite()): Promise<void> {
  const { url } = site;
  const expired = { value: '', expires: new Date(0).toISOString() };
  const domain = cookieDomain(site);
  return write(name, expired, url, () =>
    // Old Android versions cannot remove a cookie by its name. There an expired cookie replaces it.
    cookieStore.remove(url, name).catch(() => cookieStore.set(url, { ...expired, name, domain, path: '/' })),
  );
}

async function readDevice(site: string): Promise<void> {
  const startedAt = ++clock;
  const stored = await cookieStore.get(site);
  // Values written since the reading started are newer than those read.
  const newer = [...mirrorOf(site)].filter(([, { writtenAt }]) => writtenAt > startedAt);
  const read = Object.entries(stored).map(
    ([name, { value, expires }]) => [name, { value, expires, writtenAt: startedAt }] as const,
  );
  mirrors.set(site, new Map([...read, ...newer]));
}

let sharedReading: { site: string; reading: Promise<void> } | undefined;

/**
 * Reads all cookies of the current site from the device, so that `readCookieNow` knows them. Calls made at the same
 * moment, as when a booking loads, share one reading. A later call reads again, since the host may have signed the
 * traveller in.
 */
export function refreshCookies(): Promise<void> {
  if (sharedReading?.site === DOMAIN) return sharedReading.reading;
  const mine = { site: DOMAIN, reading: readDevice(DOMAIN) };
  sharedReading = mine;
  void Promise.resolve().then(() => {
    if (sharedReading === mine) sharedReading = undefined;
  });
  return mine.reading;
}

/** Returns a cookie as last read or written, for callers that cannot wait. */
export function readCookieNow(name: string): string | null {
  const entry = mirrorOf(DOMAIN).get(name);
  if (!entry || (entry.expires && Date.parse(entry.expires) <= Date.now())) return null;
  return entry.value;
}

export async function readCookie(name: string): Promise<string | null> {
  await refreshCookies();
  return readCookieNow(name);
}
