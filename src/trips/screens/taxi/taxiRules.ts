import dayjs, { type Dayjs } from 'dayjs';
import { readDate } from '../../../common/dates';

/** Early enough to be at the airport two hours before the flight. */
export const getPickUpDateTimeBeforeDeparture = (departure?: string | Date): Dayjs =>
  dayjs(readDate(departure)).subtract(4, 'hour');

/** Time for passport and bags. */
export const getPickUpDateTimeAfterArrival = (arrival?: string | Date): Dayjs =>
  dayjs(readDate(arrival)).add(30, 'minute');

const MOST_TRAVELLERS = 10;

/** What is wrong with a typed number of travellers. */
export function travelerValidator(text?: string | null): string | null {
  if (!text?.trim()) return null;
  const texts = globalThis.iLn.SelfServeResources;
  if (Number.isNaN(Number(text))) return texts.AirportTaxiTravelersFieldNaNError;
  if (text.includes(' ')) return texts.AirportTaxiTravelersFieldWhiteSpaceError;
  if (text.includes('.')) return texts.AirportTaxiTravelersFieldDecimalValueError;
  // biome-ignore lint/correctness/useParseIntRadix: it also reads "0x4", as the check for a number does
  const count = Number.parseInt(text);
  return count >= 1 && count <= MOST_TRAVELLERS ? null : texts.AirportTaxiTravelersFieldErrorMessage;
}
