import { isOwn, rememberPerson } from '../../common/person';
import { isOwnHere } from '../../common/signIn/presentSession';
import { textHash } from '../../common/textHash';
import { perStore } from '../store/perStore';
import { isWithinWeek, keptByContract } from './keptByContract';

const notFromHere = () => false;

/**
 * Records which traveller sent the data that the service keeps with a contract, such as a promo code or the travellers.
 * The service returns that data to anyone who opens the fare. These records keep other travellers from seeing or using
 * it, even after an app restart.
 */
export function ownersByContract(key: string) {
  // Kept for a week, so that a traveller who returns to the fare days later is still known as the owner.
  const kept = keptByContract<{ sentAt: number; mark?: number }>(key, isWithinWeek);

  const owners = perStore(() => {
    /** For each contract, a function that returns whether its owner is the current traveller. */
    const known = new Map<string, () => boolean>();
    return {
      known,
      /** Records the current traveller as the owner. `text` is the data that was sent, which `compare` checks later. */
      note(contract: string, text?: string): void {
        known.set(contract, rememberPerson());
        kept.keep(contract, { sentAt: Date.now(), mark: text === undefined ? undefined : textHash(text) });
      },
      forget(contract: string): void {
        known.delete(contract);
        kept.keep(contract, null);
      },
      /**
       * Looks up who sent the data that a fare was loaded with. A guest's data belongs to everyone. Data that was never
       * sent from this phone does so only if `isAnybodys` is set.
       */
      async find(contract: string, isAnybodys = true): Promise<void> {
        const isKnown = () => (known.get(contract) ?? notFromHere) !== notFromHere;
        if (isKnown()) return;
        const owner = await kept.ownerOf(contract);
        const isSameTraveller = (await isOwnHere(owner)) ? rememberPerson() : () => isOwn(owner);
        if (!isKnown()) known.set(contract, owner || isAnybodys ? isSameTraveller : notFromHere);
      },
      /** Transfers the ownership to a fare that replaces a lost one, with the same travellers. */
      async takeOver(from: string, to: string, text: string): Promise<void> {
        await this.find(from, false);
        if (known.get(from)?.()) this.note(to, text);
      },
      /**
       * Checks that the data is still what this phone sent. Otherwise another phone has replaced it since, and it no
       * longer belongs to the current traveller.
       */
      async compare(contract: string, text: string): Promise<void> {
        const [, own] = (await kept.read()).find(([name]) => name === contract) ?? [];
        if (own?.mark !== undefined && own.mark !== textHash(text)) known.set(contract, notFromHere);
      },
      isStrangers: (contract: string): boolean => known.get(contract)?.() === false,
    };
  });
  return Object.assign(owners, { claim: kept.claim });
}
