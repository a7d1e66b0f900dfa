import { isOwn, notePerson } from '../../common/person';
import { isOwnHere } from '../../common/signIn/presentSession';
import { textHash } from '../../common/textHash';
import { perStore } from '../store/perStore';
import { forAWeek, keptByContract } from './keptByContract';

const notFromHere = () => false;

/**
 * The service keeps some things with a contract, such as a promo code or the travellers, and gives them to anybody who
 * opens the fare. This knows who brought them, also after a new start of the app, so that nobody else sees or uses
 * them.
 */
export function ownersByContract(key: string) {
  // A traveller who comes back to a fare after days is still known.
  const kept = keptByContract<{ sentAt: number; mark?: number }>(key, forAWeek);

  const owners = perStore(() => {
    /** By contract, a function that tells whether the owner is the present traveller. */
    const known = new Map<string, () => boolean>();
    return {
      known,
      /** The present traveller has brought it. `text` is what was sent: `compare` knows it by that. */
      note(contract: string, text?: string): void {
        known.set(contract, notePerson());
        kept.keep(contract, { sentAt: Date.now(), mark: text === undefined ? undefined : textHash(text) });
      },
      forget(contract: string): void {
        known.delete(contract);
        kept.keep(contract, null);
      },
      /**
       * Looks up who brought what a fare was opened with. What a guest has brought is anybody's; what was never sent
       * from this phone is so only with `isAnybodys`.
       */
      async find(contract: string, isAnybodys = true): Promise<void> {
        const isKnown = () => (known.get(contract) ?? notFromHere) !== notFromHere;
        if (isKnown()) return;
        const owner = await kept.ownerOf(contract);
        const isHere = (await isOwnHere(owner)) ? notePerson() : () => isOwn(owner);
        if (!isKnown()) known.set(contract, owner || isAnybodys ? isHere : notFromHere);
      },
      /** Another fare takes the place of a lost one, with the same travellers. */
      async takeOver(from: string, to: string, text: string): Promise<void> {
        await this.find(from, false);
        if (known.get(from)?.()) this.note(to, text);
      },
      /** Another phone may have sent something else for the same fare since: that is not the present traveller's. */
      async compare(contract: string, text: string): Promise<void> {
        const [, own] = (await kept.read()).find(([name]) => name === contract) ?? [];
        if (own?.mark !== undefined && own.mark !== textHash(text)) known.set(contract, notFromHere);
      },
      isStrangers: (contract: string): boolean => known.get(contract)?.() === false,
    };
  });
  return Object.assign(owners, { claim: kept.claim });
}
