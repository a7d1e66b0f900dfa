import isEqual from 'lodash/isEqual';
import type { Traveler } from '../../store/payment/records';
import { parseDate } from './birthDates';
import { type Airlines, type FormTraveler, getDefaultFormValues } from './formValues';

/** What belongs to one person alone, whether this fare asks for it or not. */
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

/** A service may leave out any name. */
const wordsOf = (...names: string[]) => names.join(' ').toLowerCase().split(/\s+/).filter(Boolean);

/**
 * Somebody else has at least two of these: another first name, another family name, another birth date. A corrected name, a
 * marriage and names in the other order leave more as it was.
 */
function isSomebodyElse(now: FormTraveler, known: FormTraveler): boolean {
  const { FirstName, MiddleName, LastName, BirthDate } = known;
  const words = wordsOf(FirstName, MiddleName, LastName);
  const names = [wordsOf(now.FirstName), wordsOf(now.LastName)];
  const isOtherDate = Boolean(BirthDate && parseDate(now.BirthDate)) && now.BirthDate !== BirthDate;
  // Letter by letter "R" is still on its way to "Rivera".
  const isKnown = (word: string) => words.some((known) => known.startsWith(word));
  const others = names.filter((name) => !name.some(isKnown));
  return names.every(({ length }) => length) && others.length + Number(isOtherDate) > 1;
}

/**
 * What still stands there of a member or saved traveller over whom somebody else was typed. Most of it is out of sight: a folded
 * part of the page, or a passport that this fare doesn't ask for.
 */
export function strangersPapers(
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
