import isEqual from 'lodash/isEqual';
import mapValues from 'lodash/mapValues';
import { isOwn, type Owner, presentOwner } from '../../common/person';
import { logFailure } from '../../common/safeLog';
import { isOwnHere } from '../../common/signIn/presentSession';
import { mayStillRun } from '../../common/unansweredPurchase';
import { getDataFromLocalStorage, saveInLocalStorage } from '../config/airStorage';

/**
 * What the next start of the app has to know of a contract, such as that it was sent, and whose that is. `counts` tells for
 * how long.
 */
export function keptByContract<Value extends { sentAt: number }>(
  key: string,
  counts: (sentAt: number) => boolean = mayStillRun,
) {
  type AllKept = Record<string, Value & { owner: Owner }>;

  const readAll = async (): Promise<AllKept> => {
    const stored = await getDataFromLocalStorage<AllKept>(key).catch(() => null);
    return Object.fromEntries(Object.entries(stored ?? {}).filter(([, kept]) => counts(kept.sentAt)));
  };

  let lastChange: Promise<void> = Promise.resolve();
  /** One change after the other, since each is made to what the one before it left. */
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
    /** Keeps the value until it is called without one; for whom it was kept before, if he has left since. */
    keep(contract: string, value: Value | null, isHere = true): void {
      const present = presentOwner();
      change(({ [contract]: before, ...others }) => {
        // He may be known by more names than when it was kept first.
        const own = { ...(before && isOwn(before.owner) && before.owner), ...present };
        const owner = isHere ? own : before?.owner;
        return value && owner ? { ...others, [contract]: { ...value, owner } } : others;
      });
    },
    /** Whoever has signed in takes over what a guest has left: it is nobody else's once he has gone, too. */
    claim: (): void =>
      change((kept) =>
        mapValues(kept, (one) =>
          isOwn(one.owner) ? { ...one, owner: { ...one.owner, ...presentOwner() } } : one,
        ),
      ),
    /** What is kept for whoever is there now, by contract. */
    async read(): Promise<[contract: string, value: Value][]> {
      await lastChange;
      const own: [string, Value][] = [];
      for (const [contract, { owner, ...value }] of Object.entries(await readAll()))
        if (await isOwnHere(owner)) own.push([contract, value as unknown as Value]);
      return own;
    },
    /** For whom something is kept, whoever is there now. */
    async ownerOf(contract: string): Promise<Owner | undefined> {
      await lastChange;
      return (await readAll())[contract]?.owner;
    },
  };
}
