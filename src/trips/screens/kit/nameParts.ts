import { toCamelCase } from '../../../common/text/toCamelCase';
import { removeExtraSpace } from '../../../kit/text/textUtils';
import type { TravellerEntry } from '../../domain/travellers/passengerLists';

type NameParts = { firstName: string; middleName: string; lastName: string };

/** Joins the parts of a person's name and corrects their capitals, as in "Mary-Jane O'Neil". */
export const writeName = (...parts: (string | null | undefined)[]): string =>
  toCamelCase(removeExtraSpace(parts.filter(Boolean).join(' ')));

/** Splits the name of a hotel guest into first, middle and last name. Ignores any words after the third. */
function partsOfGuest(name = ''): Partial<NameParts> {
  const words = removeExtraSpace(name).split(' ').filter(Boolean);
  const [firstName, second, third] = words;
  return words.length > 2
    ? { firstName, middleName: second, lastName: third }
    : { firstName, lastName: second };
}

export function getNameParts(person: TravellerEntry, placeholder = ''): NameParts {
  const guest = partsOfGuest(person.roomGuestName);
  const part = (name: keyof NameParts) => writeName(person[name] || guest[name]) || placeholder;
  return { firstName: part('firstName'), middleName: part('middleName'), lastName: part('lastName') };
}
