import isEqual from 'lodash/isEqual';
import type { Traveler } from '../../store/payment/records';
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

const wordsOf = ({ FirstName, MiddleName, LastName }: FormTraveler) =>
  `${FirstName} ${MiddleName} ${LastName}`.toLowerCase().split(/\s+/);

/** A corrected name, a new family name and names in the other order leave a word as it was. */
const isRenamed = (now: FormTraveler, known: FormTraveler) =>
  Boolean(now.FirstName && now.LastName) &&
  !wordsOf(known).some((word) => word && wordsOf(now).includes(word));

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
      isRenamed(now, one) &&
      ((BirthDate && one.BirthDate === BirthDate) || (MembershipId && one.MembershipId === MembershipId)),
  );
  return owner ? personal.filter((field) => isEqual(now[field], owner[field])) : [];
}
