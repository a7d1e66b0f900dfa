/** Keys of local values that are kept in memory from the start. */
export const storageKeys = [
  'billingDetails',
  'travelersDetails',
  'payment_deeplink',
  'listing_deeplink',
  'RecentlyViewContract',
] as const;

const cache = new Map<string, unknown>();

/** Uses the app's session storage, or an in-memory record if the storage is missing or fails. */
function orFallback<Result>(
  inSession: () => Result,
  inMemory: (store: Record<string, unknown>) => Result,
): Result {
  try {
    return inSession();
  } catch {
    return inMemory((globalThis._VQSTORE ??= {}));
  }
}

export async function getDataFromLocalStorage<Value = unknown>(
  key: string,
): Promise<Value | null | undefined> {
  return cache.has(key) ? (cache.get(key) as Value) : globalThis.getDataFromLocalStorage<Value>(key);
}

export async function saveInLocalStorage(key: string, value: unknown): Promise<void> {
  if (!key) return;
  cache.set(key, value);
  return globalThis.saveInLocalStorage(key, value);
}

export async function getDataFromSessionStorage<Value = unknown>(
  key: string,
): Promise<Value | null | undefined> {
  return orFallback(
    () => globalThis.getDataFromSessionStorage<Value>(key),
    (store) => store[key] as Value | undefined,
  );
}

const ownKeys = new Set<string>();
/** True if the app itself saved a value under this key. The host keeps its own values in the same session. */
export const isOwnKey = (key: string): boolean => ownKeys.has(key);

export async function saveInSessionStorage(key: string, value: unknown): Promise<void> {
  ownKeys.add(key);
  orFallback(
    () => globalThis.saveInSessionStorage(key, value),
    (store) => {
      store[key] = value;
    },
  );
}

export async function removeFromSessionStorage(key: string): Promise<void> {
  orFallback(
    () => globalThis.removeFromSessionStorage(key),
    (store) => {
      delete store[key];
    },
  );
}

async function loadIntoCache(key: string): Promise<void> {
  try {
    const value = await getDataFromLocalStorage(key);
    // A value saved while the device was reading is the newer one.
    if (!cache.has(key)) cache.set(key, value);
  } catch {
    // Later reads ask the device again.
  }
}

/** Loads the values of `storageKeys` into memory. Callers need not wait for this. */
export async function getAllDataFromStorage(): Promise<void> {
  await Promise.all(storageKeys.map(loadIntoCache));
}

export const airStorage = {
  getDataFromLocalStorage,
  saveInLocalStorage,
  getDataFromSessionStorage,
  saveInSessionStorage,
  removeFromSessionStorage,
};
