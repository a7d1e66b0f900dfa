import { readLocal, saveLocal } from '../localStore';
import { type Owner, presentOwner } from '../person';
import { logFailure } from '../safeLog';
import { isOwnHere } from './presentSession';

type DeviceStorage = {
  getDataFromLocalStorage<Value>(key: string): Promise<Value | null | undefined>;
  saveInLocalStorage(key: string, value: unknown): Promise<void>;
};

const device: DeviceStorage = { getDataFromLocalStorage: readLocal, saveInLocalStorage: saveLocal };

/** A record that the device keeps for one traveller. The owner is saved in it; what a guest has saved is anybody's. */
export function ownValue<Value extends object>(key: string, storage = device) {
  type Kept = Value & { owner: Owner };

  /** What is kept, for whichever owner. Older versions wrote the owner as a text, which tells nobody any more. */
  const readAny = async (): Promise<Kept | undefined> => {
    const kept = await storage.getDataFromLocalStorage<Value & { owner?: Owner | string }>(key);
    if (!kept || (typeof kept.owner === 'string' && kept.owner)) return undefined;
    return { ...kept, owner: kept.owner || {} };
  };

  return {
    readAny,
    /** What is kept for the present traveller. A session may have ended while the app was closed. */
    async read(): Promise<Kept | undefined> {
      const kept = await readAny().catch((error) => logFailure(`"${key}" could not be read`, error));
      return kept && (await isOwnHere(kept.owner)) ? kept : undefined;
    },
    save: (value: Value, owner: Owner = presentOwner()): Promise<void> =>
      storage.saveInLocalStorage(key, { ...value, owner }),
    forget: (): void => void storage.saveInLocalStorage(key, undefined),
  };
}
