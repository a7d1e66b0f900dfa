import { airStorage } from '../airStorage';

const VIEWED_KEY = 'RecentlyViewContract';
const MOST_VIEWED = 20;

type ContractIds = { XmlId: string | number; ContractLocatorKey: string };
type ChosenContract = { cid?: string | number; locatorkey?: string };
type ExpiringRecord<Value> = { value: Value; createOn: string; expireOn: string };

async function readViewed(): Promise<string[]> {
  const stored = await airStorage.getDataFromSessionStorage<string[] | { value?: string[] }>(VIEWED_KEY);
  return (Array.isArray(stored) ? stored : stored?.value) ?? [];
}

/** Puts the contract first among the most recently viewed ones. */
export async function saveRecentlyViewedContract(contractId?: string | null): Promise<void> {
  if (!contractId) return;
  const viewed = new Set([contractId, ...(await readViewed())]);
  void airStorage.saveInSessionStorage(VIEWED_KEY, [...viewed].slice(0, MOST_VIEWED));
}

/** Copies of the contracts, each marked when it was viewed before and when it was the last one chosen. */
export async function selectRecentlyViewedContract<Contract extends ContractIds>(
  contracts?: readonly Contract[] | null,
): Promise<(Contract & { isRecentViewContract?: string; isLastViewContract: boolean })[]> {
  const viewed = await readViewed();
  const chosen = await airStorage.getDataFromSessionStorage<ChosenContract>('selectedcontractdetails');
  const lastId = chosen && `${chosen.cid}${chosen.locatorkey}`;
  return (contracts ?? []).map((contract) => {
    const id = `${contract.XmlId}${contract.ContractLocatorKey}`;
    return {
      ...contract,
      isRecentViewContract: viewed.includes(id) ? id : undefined,
      isLastViewContract: id === lastId,
    };
  });
}

/** Keeps a value on the device for some days, one unless told otherwise. */
export function saveInLocalStorage(key: string, value: unknown, days?: number): void {
  if (!key) return;
  const createOn = new Date();
  const expireOn = new Date(createOn);
  expireOn.setHours(expireOn.getHours() + 24 * (days || 1));
  airStorage.saveInLocalStorage(key, JSON.stringify({ value, createOn, expireOn })).catch(() => {});
}

/** The whole record saved under the key while it has not expired. */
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

// A browser's storage, which the phone does not have: nothing is kept and nothing found.
export const isLocalStorageSupported = (): boolean => false;
export const isSessionStorageSupported = (): boolean => false;
export const getDataFromSessionStorage = (_key: string): undefined => undefined;
export const saveInSessionStorage = (_key: string, _value: unknown): void => {};
