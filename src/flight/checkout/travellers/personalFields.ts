import isEqual from 'lodash/isEqual';
import type { Traveler } from '../../store/payment/records';
import { parseDate } from './birthDates';
import { type Airlines, type FormTraveler, getDefaultFormValues } from './formValues';

/** Fields that belong to one person only, whether or not this fare asks for them. */
export const personal = [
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
 * change less.
 */
function isSomebodyElse(now: FormTraveler, known: FormTraveler): boolean {
  const { FirstName, MiddleName, LastName, BirthDate } = known;
  const words = wordsOf(FirstName, MiddleName, LastName);
  const names = [wordsOf(now.FirstName), wordsOf(now.LastName)];
  const isOtherDate = Boolean(BirthDate && parseDate(now.BirthDate)) && now.BirthDate !== BirthDate;
  // While "Rivera" is being typed, "R" already counts as a match.
  const isKnown = (word: string) => words.some((known) => known.startsWith(word));
  const others = names.filter((name) => !name.some(isKnown));
  return names.every(({ length }) => length) && others.length + Number(isOtherDate) > 1;
}

/**
 * Returns the personal fields left over from a member or saved traveller whose name was overwritten with another
 * person's. Most of them are out of sight: in a collapsed part of the page, or in a passport that this fare does not
 * ask for.
 */
export function staleFields(
  now: FormTraveler,
  saved: readonly Traveler[],
  airlines: Airlines,
): (typeof personal)[number][] {
  const { BirthDate, MembershipId } = now;
  const owner = getDefaultFormValues(saved, null, airlines).travelers.find(
    (one) =>
      isSomebodyElse(now, one) &&
      ((BirthDate && one.BirthDate === BirthDate) || (MembershipId && one.MembershipId === MembershipId)),
  );
  return owner ? personal.filter((field) => isEqual(now[field], owner[field])) : [];
}
