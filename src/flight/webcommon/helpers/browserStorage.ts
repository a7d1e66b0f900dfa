type StorageName = 'localStorage' | 'sessionStorage';

const TRIAL_KEY = '__storage_trial__';

/**
 * Returns the page's storage. Returns null on the phone, if cookies are disabled, or if the storage cannot be written.
 */
function openStorage(name: StorageName): Storage | null {
  try {
    if (!navigator.cookieEnabled) return null;
    const storage = globalThis[name];
    storage.setItem(TRIAL_KEY, '1');
    storage.removeItem(TRIAL_KEY);
    return storage;
  } catch {
    return null;
  }
}

function createStorageHelpers(name: StorageName) {
  function remove(key: string): void {
    if (key) openStorage(name)?.removeItem(key);
  }

  return {
    // biome-ignore lint/suspicious/noExplicitAny: only the caller knows the type of the stored value
    get<T = any>(key: string): T | null {
      const text = key ? openStorage(name)?.getItem(key) : null;
      if (text == null) return null;
      try {
        return JSON.parse(text);
      } catch {
        return text as T;
      }
    },
    save(key: string, value: unknown): void {
      try {
        const text = JSON.stringify(value);
        // `undefined` has no JSON form. Stored as text, it would be read back as the word "undefined".
        if (text === undefined) remove(key);
        else if (key) openStorage(name)?.setItem(key, text);
      } catch {
        // If the storage is full or the value has no JSON form, the entry stays as it was.
      }
    },
    remove,
  };
}

const local = createStorageHelpers('localStorage');
const session = createStorageHelpers('sessionStorage');

export const isLocalStorageSupported = () => openStorage('localStorage') !== null;
export const getDataFromLocalStorage = local.get;
export const saveInLocalStorage = local.save;
export const removeFromLocalStorage = local.remove;
export const getDataFromSessionStorage = session.get;
export const saveInSessionStorage = session.save;
export const removeFromSessionStorage = session.remove;
