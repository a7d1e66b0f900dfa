import { airStorage } from '../airStorage';

type ExpiringRecord<Value> = { value: Value; createOn: string; expireOn: string };

/** Saves a value on the device for a number of days, by default one. */
export function saveInLocalStorage(key: string, value: unknown, days?: number): void {
  if (!key) return;
  const createOn = new Date();
  const expireOn = new Date(createOn);
  expireOn.setHours(expireOn.getHours() + 24 * (days || 1));
  airStorage.saveInLocalStorage(key, JSON.stringify({ value, createOn, expireOn })).catch(() => {});
}

/** Returns the whole record saved under the key, unless it has expired. */
export async function getDataFromLocalStorageAsync<Value = unknown>(
  key?: string | null,
): Promise<ExpiringRecord<Value> | undefined> {
  if (!key) return undefined;
  try {
    const text = await airStorage.getDataFromLocalStorage<string>(key);
    const record: ExpiringRecord<Value> | null = text ? JSON.parse(text) : null;
    return record?.value && new Date() < new Date(record.expireOn) ? record : undefined;
  } catch {
    return undefined;
  }
}

// Browser storage, which does not exist on the phone: nothing is saved and nothing found.
export const isLocalStorageSupported = (): boolean => false;
export const isSessionStorageSupported = (): boolean => false;
export const getDataFromSessionStorage = (_key: string): undefined => undefined;
export const saveInSessionStorage = (_key: string, _value: unknown): void => {};
