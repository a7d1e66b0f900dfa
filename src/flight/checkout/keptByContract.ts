import isEqual from 'lodash/isEqual';
import mapValues from 'lodash/mapValues';
import { isOwn, type Owner, presentOwner } from '../../common/person';
import { logFailure } from '../../common/safeLog';
import { isOwnHere } from '../../common/signIn/presentSession';
import { mayStillRun } from '../../common/unansweredPurchase';
import { getDataFromLocalStorage, saveInLocalStorage } from '../config/airStorage';

/** For what is needed longer than a booking may run. */
export const forAWeek = (sentAt: number): boolean => Math.abs(Date.now() - sentAt) < 7 * 24 * 60 * 60_000;

/**
 * Keeps on the device what the next start of the app has to know of a contract, such as that it was sent to be booked.
 * Each entry is there for its owner alone, for as long as `counts` says.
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
  /** One change after the other: each begins with what the one before it has saved. */
  const change = (edit: (kept: AllKept) => AllKept): void => {
    lastChange = lastChange
      .then(async () => {
        const before = await readAll();
        const kept = edit(before);
        if (!isEqual(kept, before)) await saveInLocalStorage(key, kept);
      })
      .catch((error) => logFailure('The device did not keep what is known of a contract', error));
  };

  return {
    /**
     * Keeps the value until it is called without one. Its owner may have signed out since: then it stays that owner's.
     */
    keep(contract: string, value: Value | null, isHere = true): void {
      const present = presentOwner();
      change(({ [contract]: before, ...others }) => {
        // The owner may be known by more names than when it was kept first.
        const own = { ...(before && isOwn(before.owner) && before.owner), ...present };
        const owner = isHere ? own : before?.owner;
        return value && owner ? { ...others, [contract]: { ...value, owner } } : others;
      });
    },
    /** A member who signs in takes over what a guest has left. From then on it is nobody else's. */
    claim: (): void =>
      change((kept) =>
        mapValues(kept, (one) =>
          isOwn(one.owner) ? { ...one, owner: { ...one.owner, ...presentOwner() } } : one,
        ),
      ),
    /** What is kept for the present traveller, by contract. */
    async read(): Promise<[contract: string, value: Value][]> {
      await lastChange;
      const own: [string, Value][] = [];
      for (const [contract, { owner, ...value }] of Object.entries(await readAll()))
        if (await isOwnHere(owner)) own.push([contract, value as unknown as Value]);
      return own;
    },
    /** For whom something is kept. */
    async ownerOf(contract: string): Promise<Owner | undefined> {
      await lastChange;
      return (await readAll())[contract]?.owner;
    },
  };
}
