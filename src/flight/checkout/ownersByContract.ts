import { isOwn, notePerson } from '../../common/person';
import { isOwnHere } from '../../common/signIn/presentSession';
import { textHash } from '../../common/textHash';
import { perStore } from '../store/perStore';
import { keptByContract } from './keptByContract';

/** Whoever comes back to his fare after days is still known. */
const WEEK_MS = 7 * 24 * 60 * 60_000;

const notFromHere = () => false;

/**
 * Whose something is that the service keeps with a contract, such as a code or its travellers, and gives to whoever opens the
 * fare next. It is known after a new start of the app, too.
 */
export function ownersByContract(key: string) {
  const kept = keptByContract<{ sentAt: number; mark?: number }>(
    key,
    (sentAt) => Math.abs(Date.now() - sentAt) < WEEK_MS,
  );

  const owners = perStore(() => {
    /** By contract, whether its owner is there. */
    const known = new Map<string, () => boolean>();
    return {
      known,
      /** It is his who is there now. By its text it is known again. */
      note(contract: string, text?: string): void {
        known.set(contract, notePerson());
        kept.keep(contract, { sentAt: Date.now(), mark: text === undefined ? undefined : textHash(text) });
      },
      forget(contract: string): void {
        known.delete(contract);
        kept.keep(contract, null);
      },
      /**
       * For what a fare was found with: that of a guest belongs to whoever finds it. What was never sent from this phone does so
       * only where `isAnybodys` says it.
       */
      async find(contract: string, isAnybodys = true): Promise<void> {
        const isKnown = () => (known.get(contract) ?? notFromHere) !== notFromHere;
        if (isKnown()) return;
        const owner = await kept.ownerOf(contract);
        const isHere = (await isOwnHere(owner)) ? notePerson() : () => isOwn(owner);
        if (!isKnown()) known.set(contract, owner || isAnybodys ? isHere : notFromHere);
      },
      /** What was sent from this phone for the one fare is sent for the other, too. */
      async takeOver(from: string, to: string, text: string): Promise<void> {
        await this.find(from, false);
        if (known.get(from)?.()) this.note(to, text);
      },
      /** Another phone may have sent something else for the same fare since. */
      async compare(contract: string, text: string): Promise<void> {
        const [, own] = (await kept.read()).find(([name]) => name === contract) ?? [];
        if (own?.mark !== undefined && own.mark !== textHash(text)) known.set(contract, notFromHere);
      },
      isStrangers: (contract: string): boolean => known.get(contract)?.() === false,
    };
  });
  return Object.assign(owners, { claim: kept.claim });
}
