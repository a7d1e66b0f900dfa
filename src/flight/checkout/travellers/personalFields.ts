import isEqual from 'lodash/isEqual';
import type { Traveler } from '../../store/payment/records';
import { parseDate } from './birthDates';
import { type Airlines, type FormTraveler, getDefaultFormValues } from './formValues';

/** Fields that belong to one person only, whether or not this fare asks for them. */
export const personalFields = [
  'Title',
  'BirthDate',
  'Gender',
  'MembershipId',
  'PassportDetails',
  'KTNDetails',
  'TSARedressNumber',
  'frequentFlyerNumbers',
  'MealPreference',
  'SpecialRequest',
] as const satisfies (keyof FormTraveler)[];

/** Splits names into lower-case words. Any name may be missing from a response. */
const wordsOf = (...names: string[]) => names.join(' ').toLowerCase().split(/\s+/).filter(Boolean);

/**
 * True if at least two of first name, family name and birth date differ. A corrected name, a marriage or swapped names
 * change less. False until both names are typed.
 */
function isDifferentPerson(typedTraveler: FormTraveler, known: FormTraveler): boolean {
  const { FirstName, MiddleName, LastName, BirthDate } = known;
  const knownWords = wordsOf(FirstName, MiddleName, LastName);
  const names = [wordsOf(typedTraveler.FirstName), wordsOf(typedTraveler.LastName)];
  const hasOtherBirthDate =
    Boolean(BirthDate && parseDate(typedTraveler.BirthDate)) && typedTraveler.BirthDate !== BirthDate;
  // While "Rivera" is being typed, "R" already counts as a match.
  const isKnown = (word: string) => knownWords.some((known) => known.startsWith(word));
  const changedNames = names.filter((name) => !name.some(isKnown));
  return names.every(({ length }) => length) && changedNames.length + Number(hasOtherBirthDate) > 1;
}

/**
 * Returns the personal fields left over from a member or saved traveller whose name was overwritten with another
 * person's. Most of them are out of sight: in a collapsed part of the page, or in a passport that this fare does not
 * ask for.
 */
export function staleFields(
  typedTraveler: FormTraveler,
  saved: readonly Traveler[],
  airlines: Airlines,
): (typeof personalFields)[number][] {
  const { BirthDate, MembershipId } = typedTraveler;
  const owner = getDefaultFormValues(saved, null, airlines).travelers.find(
    (one) =>
      isDifferentPerson(typedTraveler, one) &&
      ((BirthDate && one.BirthDate === BirthDate) || (MembershipId && one.MembershipId === MembershipId)),
  );
  return owner ? personalFields.filter((field) => isEqual(typedTraveler[field], owner[field])) : [];
}
