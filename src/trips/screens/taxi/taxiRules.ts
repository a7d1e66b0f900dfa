import { addToDate } from '../../../common/dates';
import { readWallClock } from '../../../common/wallClock';

const later = (time: string | undefined, minutes: number): Date | undefined => {
  const clock = readWallClock(time);
  clock?.setUTCMinutes(clock.getUTCMinutes() + minutes);
  return clock;
};

/** Early enough to be at the airport two hours before the flight, on the airport's clock. */
export const getPickUpDateTimeBeforeDeparture = (departure?: string) => later(departure, -4 * 60);

/** Time for passport and bags, on the airport's clock. */
export const getPickUpDateTimeAfterArrival = (arrival?: string) => later(arrival, 30);

/**
 * A time of the airport's clock as this phone's pickers take it: one date for the day, one for the time of day. In a
 * night when the phone's clocks skip that hour, the day before has it.
 */
export function onPhone(clock: Date): { day: Date; time: Date } {
  const day = new Date(
    clock.getUTCFullYear(),
    clock.getUTCMonth(),
    clock.getUTCDate(),
    clock.getUTCHours(),
    clock.getUTCMinutes(),
  );
  if (day.getHours() === clock.getUTCHours()) return { day, time: day };
  const time = addToDate(day, -1, 'day');
  time.setHours(clock.getUTCHours());
  return { day, time };
}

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
