import type { Traveler } from '../../store/payment/records';
import { knownDate } from './birthDates';
import { withPlainNames } from './formValues';

const isChosen = (code: string | undefined) => Boolean(code) && code !== 'Select';

/**
 * True if no traveller was entered in this place. An e-mail address alone does not count, because it belongs to the
 * booking.
 */
export function isBlankTraveler(one: Traveler): boolean {
  const { FirstName, MiddleName, LastName, PassportDetails, FrequentFlyerDetails: flyer } = one;
  const { KTNDetails, frequentFlyerNumbers, TSARedressNumber } = flyer ?? {};
  const entries = [
    ...[FirstName, MiddleName, LastName, knownDate(one.BirthDate), Number(one.Gender), TSARedressNumber],
    ...Object.values({ ...PassportDetails, ...KTNDetails }),
    ...(frequentFlyerNumbers ?? []).map((entry) => entry?.FrequentFlyerNumber),
    ...[flyer?.MealPreference, flyer?.SpecialRequest].map(isChosen),
  ];
  return !entries.some(Boolean);
}

/** Returns the first and last name as the ticket shows them, whether typed or from a profile. */
export function fullName(one: Pick<Traveler, 'FirstName' | 'MiddleName' | 'LastName'>): string {
  const { FirstName, LastName } = withPlainNames(one);
  return `${FirstName?.trim()} ${LastName?.trim()}`;
}

/**
 * Fills empty places of the party from a profile. Entered travellers stay unchanged, because they could not fly with
 * another person's birth date or passport.
 */
export function fillBlankTravelers(
  party: readonly Traveler[],
  profileTravelers: readonly (Traveler | null)[],
): Traveler[] {
  const entered = party.filter((one) => !isBlankTraveler(one)).map(fullName);
  return party.map((one, index) => {
    const member = profileTravelers[index];
    if (!member || member.Type !== one.Type || !isBlankTraveler(one) || isBlankTraveler(member)) return one;
    if (entered.includes(fullName(member))) return one;
    return { ...member, Email: one.Email || member.Email, IsDealAlert: one.IsDealAlert };
  });
}
