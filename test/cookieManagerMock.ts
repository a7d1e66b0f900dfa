/**
 * Stores cookies in one table that lasts as long as the module, so they carry over between calls
 * until cleared. Expired cookies stay stored but are left out on reading.
 */
type Cookie = { name: string; value: string; expires?: string };

const sites: Record<string, Record<string, Cookie>> = {};
const host = (url: string) => url.replace(/^https?:\/\//, '').replace(/\/.*/, '');
const live = ({ expires }: Cookie) => !expires || Date.parse(expires) > Date.now();

/** In-memory version of the phone's cookie store, with separate cookies for each host. */
export default {
  get: async (url: string) =>
    Object.fromEntries(Object.entries(sites[host(url)] ?? {}).filter(([, cookie]) => live(cookie))),
  set: async (url: string, cookie: Cookie) => {
    (sites[host(url)] ??= {})[cookie.name] = cookie;
    return true;
  },
  clearByName: async (url: string, name: string) => delete sites[host(url)]?.[name],
  clearAllStores: async () => {
    // Empties the table in place, because the other methods share this constant object.
    for (const site of Object.keys(sites)) delete sites[site];
    return true;
  },
};
