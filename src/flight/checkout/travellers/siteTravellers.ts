import { formatDate } from '../../../common/dates';
import { parseDate } from './birthDates';
import { type Airlines, type FormTraveler, flyerDetails, getFrequentFlyerNumber } from './formValues';

/** The same party without names and dates; the contact and the passports stay. No page of the app asks for it. */
export const emptyTravelers = (typed: readonly FormTraveler[] | null | undefined, airlines: Airlines) =>
  (typed ?? []).map((traveler) => ({
    Type: traveler.Type,
    Title: '',
    FirstName: '',
    MiddleName: '',
    LastName: '',
    BirthDate: '',
    Gender: '',
    MealPreference: '',
    Email: traveler.Email,
    IsDealAlert: traveler.IsDealAlert,
    PassportDetails: traveler.PassportDetails ?? null,
    FrequentFlyerDetails: {
      ...flyerDetails(traveler),
      frequentFlyerNumbers: getFrequentFlyerNumber(airlines, traveler.frequentFlyerNumbers ?? undefined),
    },
  }));

export function convertDateFormat(
  text: string | null | undefined,
  order?: string,
  mask?: string,
): Date | string | null {
  const date = parseDate(text, order);
  return date && mask ? formatDate(date, mask) : date;
}
