import isEqual from 'lodash/isEqual';
import mapValues from 'lodash/mapValues';
import { currentOwner, isOwn, type Owner } from '../../common/person';
import { logFailure } from '../../common/safeLog';
import { isOwnHere } from '../../common/signIn/presentSession';
import { mayStillRun } from '../../common/unansweredPurchase';
import { getDataFromLocalStorage, saveInLocalStorage } from '../config/airStorage';

/** For records that are needed longer than a booking can take. */
export const isWithinWeek = (sentAt: number): boolean => Math.abs(Date.now() - sentAt) < 7 * 24 * 60 * 60_000;

/**
 * Stores on the device what the next app start must know about contracts, such as which ones were sent to be booked. An
 * entry is returned only to its owner, and only while `counts` returns true for it.
 */
export function keptByContract<Value extends { sentAt: number }>(
  key: string,
  counts: (sentAt: number) => boolean = mayStillRun,
) {
  type AllKept = Record<string, Value & { owner: Owner }>;

  const readAll = async (): Promise<AllKept> => {
    const stored = await getDataFromLocalStorage<AllKept>(key).catch(() => null);
    return Object.fromEntries(Object.entries(stored ?? {}).filter(([, kept]) => kept && counts(kept.sentAt)));
  };

  let lastChange: Promise<void> = Promise.resolve();
  /** Runs changes one after another, so that each starts from what the previous one saved. */
  const change = (edit: (kept: AllKept) => AllKept): void => {
    lastChange = lastChange
      .then(async () => {
        const before = await readAll();
        const kept = edit(before);
        if (!isEqual(kept, before)) await saveInLocalStorage(key, kept);
      })
      .catch((error) => logFailure('Failed to save the data of a fare on the device', error));
  };

  return {
    /**
     * Stores the value for a contract, or deletes the entry if the value is null. Pass `isSameTraveller` as false if
     * the owner has signed out since. The entry then keeps its owner.
     */
    keep(contract: string, value: Value | null, isSameTraveller = true): void {
      const currentIds = currentOwner();
      change(({ [contract]: before, ...others }) => {
        // More ids of the owner may be known now than when the entry was first saved.
        const own = { ...(before && isOwn(before.owner) && before.owner), ...currentIds };
        const owner = isSameTraveller ? own : before?.owner;
        return value && owner ? { ...others, [contract]: { ...value, owner } } : others;
      });
    },
    /**
     * Assigns the entries left by a guest to the member who has signed in. From then on they belong to that member
     * alone.
     */
    claim: (): void =>
      change((kept) =>
        mapValues(kept, (one) =>
          isOwn(one.owner) ? { ...one, owner: { ...one.owner, ...currentOwner() } } : one,
        ),
      ),
    /** Resolves to the current traveller's entries, by contract. */
    async read(): Promise<[contract: string, value: Value][]> {
      await lastChange;
      const own: [string, Value][] = [];
      for (const [contract, { owner, ...value }] of Object.entries(await readAll()))
        if (await isOwnHere(owner)) own.push([contract, value as unknown as Value]);
      return own;
    },
    async ownerOf(contract: string): Promise<Owner | undefined> {
      await lastChange;
      return (await readAll())[contract]?.owner;
    },
  };
}
