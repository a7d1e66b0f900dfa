import { isOwn, notePerson } from '../../common/person';
import { isOwnHere } from '../../common/signIn/presentSession';
import { perStore } from '../store/perStore';
import { keptByContract } from './keptByContract';

/**
 * Whose something is that the service keeps with a contract, such as a code or its travellers, and gives to whoever opens the
 * fare next. It is known after a new start of the app, too.
 */
export function ownersByContract(key: string) {
  const kept = keptByContract<{ sentAt: number }>(key);

  return perStore(() => {
    /** By contract, whether its owner is there. */
    const known = new Map<string, () => boolean>();
    return {
      known,
      /** It is his who is there now. */
      note(contract: string): void {
        known.set(contract, notePerson());
        kept.keep(contract, { sentAt: Date.now() });
      },
      forget(contract: string): void {
        known.delete(contract);
        kept.keep(contract, null);
      },
      /** For what a fare was found with: that of a guest, or of another phone, belongs to whoever finds it. */
      async find(contract: string): Promise<void> {
        if (known.has(contract)) return;
        const owner = await kept.ownerOf(contract);
        const isHere = (await isOwnHere(owner)) ? notePerson() : () => isOwn(owner);
        if (!known.has(contract)) known.set(contract, isHere);
      },
      isStrangers: (contract: string): boolean => known.get(contract)?.() === false,
    };
  });
}
