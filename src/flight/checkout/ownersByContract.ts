import { isOwn, rememberPerson } from '../../common/person';
import { isOwnHere } from '../../common/signIn/presentSession';
import { textHash } from '../../common/text/textHash';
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
  const storedOwners = keptByContract<{ sentAt: number; mark?: number }>(key, isWithinWeek);

  const owners = perStore(() => {
    /** For each contract, a function that returns whether its owner is the current traveller. */
    const known = new Map<string, () => boolean>();
    return {
      known,
      /** Records the current traveller as the owner. `text` is the data that was sent, which `compare` checks later. */
      note(contract: string, text?: string): void {
        known.set(contract, rememberPerson());
        storedOwners.keep(contract, {
          sentAt: Date.now(),
          mark: text === undefined ? undefined : textHash(text),
        });
      },
      forget(contract: string): void {
        known.delete(contract);
        storedOwners.keep(contract, null);
      },
      /**
       * Looks up who sent the data that a fare was loaded with. Everyone may use a guest's data. Data that was never
       * sent from this phone may be used only if `isAnybodys` is set.
       */
      async find(contract: string, isAnybodys = true): Promise<void> {
        const isKnown = () => (known.get(contract) ?? notFromHere) !== notFromHere;
        if (isKnown()) return;
        const owner = await storedOwners.ownerOf(contract);
        const isSameTraveller = (await isOwnHere(owner)) ? rememberPerson() : () => isOwn(owner);
        if (!isKnown()) known.set(contract, owner || isAnybodys ? isSameTraveller : notFromHere);
      },
      /** Transfers the ownership to a fare that replaces a sold-out one, with the same travellers. */
      async takeOver(from: string, to: string, text: string): Promise<void> {
        await this.find(from, false);
        if (known.get(from)?.()) this.note(to, text);
      },
      /**
       * Checks that the data is still what this phone sent. Otherwise another phone has replaced it since, and it no
       * longer belongs to the current traveller.
       */
      async compare(contract: string, text: string): Promise<void> {
        const [, entry] = (await storedOwners.read()).find(([name]) => name === contract) ?? [];
        if (entry?.mark !== undefined && entry.mark !== textHash(text)) known.set(contract, notFromHere);
      },
      isStrangers: (contract: string): boolean => known.get(contract)?.() === false,
    };
  });
  return Object.assign(owners, { claim: storedOwners.claim });
}
