import get from 'lodash/get';
import set from 'lodash/set';
import { getDataFromLocalStorage, saveInLocalStorage } from './helpers/browserStorage';

const KEY = 'userJourneyInfo';
const VERSION = 1;

/** The storage returns damaged text unchanged. Such a record is treated as missing. */
function readRecord(): Record<string, unknown> | null {
  const record = getDataFromLocalStorage<Record<string, unknown>>(KEY);
  return typeof record === 'object' ? record : null;
}

const storeFreshRecord = () => saveInLocalStorage(KEY, { version: VERSION });

/** Returns the value at a property path such as "a.b" or "list[0].x". */
export function getKey(path: string): unknown {
  const record = readRecord();
  if (record) return get(record, path);
  storeFreshRecord();
  return undefined;
}

export async function setKey(path: string, value: unknown): Promise<void> {
  if (!readRecord()) storeFreshRecord();
  const record = readRecord();
  if (record) saveInLocalStorage(KEY, set(record, path, value));
}

if (getKey('version') !== VERSION) storeFreshRecord();

export const userJourney = { getKey, setKey };
