import { formatDate } from '../../../common/time/dates';
import { parseDate } from './birthDates';
import { type Airlines, type FormTraveler, flyerDetails, getFrequentFlyerNumber } from './formValues';

/**
 * Returns the same party without names, birth dates and genders, but with contact and passport details. No page of the
 * app uses this.
 */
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
