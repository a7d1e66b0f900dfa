import { toCamelCase } from '../../../common/toCamelCase';
import { removeExtraSpace } from '../../../kit/text/textUtils';
import type { TravellerEntry } from '../../domain/travellers/passengerLists';

type NameParts = { firstName: string; middleName: string; lastName: string };

/** A person's name as one reads it, whatever capitals the service gave it: "Mary-Jane O'Neil". */
export const writeName = (...parts: (string | null | undefined)[]): string =>
  toCamelCase(removeExtraSpace(parts.filter(Boolean).join(' ')));

/** The words of a room's guest as first, middle and last name; what is beyond the third word is left out. */
function partsOfGuest(name = ''): Partial<NameParts> {
  const words = removeExtraSpace(name).split(' ').filter(Boolean);
  const [firstName, second, third] = words;
  return words.length > 2
    ? { firstName, middleName: second, lastName: third }
    : { firstName, lastName: second };
}

/** A traveller's name, or that of a room's guest, part by part. */
export function getNameParts(person: TravellerEntry, placeholder = ''): NameParts {
  const guest = partsOfGuest(person.roomGuestName);
  const part = (name: keyof NameParts) => writeName(person[name] || guest[name]) || placeholder;
  return { firstName: part('firstName'), middleName: part('middleName'), lastName: part('lastName') };
}
