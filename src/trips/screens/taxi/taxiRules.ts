import { timeAtAirport } from '../../../common/time/airportClock';
import { addToDate, startOfDay } from '../../../common/time/dates';
import { readWallClock, writeWallClock } from '../../../common/time/wallClock';
import { TaxiMode } from '../../domain/vocabulary/taxi';
import type { PickerMode } from '../kit/DateTimePicker';
import type { Moment, TaxiForm } from './taxiRecords';

const shiftTime = (time: string | undefined, minutes: number): Date | undefined => {
  const clock = readWallClock(time);
  clock?.setUTCMinutes(clock.getUTCMinutes() + minutes);
  return clock;
};

/**
 * Returns the pick-up time four hours before a flight, to be at the airport two hours early. Uses the airport's clock.
 */
export const getPickUpDateTimeBeforeDeparture = (departure?: string) => shiftTime(departure, -4 * 60);

/**
 * Returns the pick-up time 30 minutes after landing, which leaves time for passport control and bags. Uses the
 * airport's clock.
 */
export const getPickUpDateTimeAfterArrival = (arrival?: string) => shiftTime(arrival, 30);

/**
 * Converts a time on the airport's clock to values for this phone's pickers, wherever the phone is: one date for the
 * day, and one for the time of day. If daylight saving time skips that hour on the phone, the time is set on the day
 * before.
 */
export function toPickerDates(clock: Date): Record<PickerMode, Date> {
  const day = new Date(
    clock.getUTCFullYear(),
    clock.getUTCMonth(),
    clock.getUTCDate(),
    clock.getUTCHours(),
    clock.getUTCMinutes(),
  );
  if (day.getHours() === clock.getUTCHours()) return { date: day, time: day };
  const time = addToDate(day, -1, 'day');
  time.setHours(clock.getUTCHours());
  return { date: day, time };
}

export const pickerModes: Readonly<Record<Moment, PickerMode>> = {
  pickUpDate: 'date',
  pickUpTime: 'time',
  returnDate: 'date',
  returnTime: 'time',
};

/** Returns the first day that can be picked: today at the airport. */
export const firstPickUpDay = (airport?: string): Date =>
  startOfDay(new Date(`${timeAtAirport(airport).slice(0, 10)}T12:00`));

export const firstReturnDay = ({ moments }: TaxiForm): Date =>
  startOfDay(toPickerDates(moments.pickUpDate.clock).date);

const MAX_TRAVELLERS = 10;

/** Returns the error for a typed number of travellers, or null if the number is valid or missing. */
export function travelerValidator(text?: string | null): string | null {
  if (!text?.trim()) return null;
  const texts = globalThis.iLn.SelfServeResources;
  if (Number.isNaN(Number(text))) return texts.AirportTaxiTravelersFieldNaNError;
  if (text.includes(' ')) return texts.AirportTaxiTravelersFieldWhiteSpaceError;
  if (text.includes('.')) return texts.AirportTaxiTravelersFieldDecimalValueError;
  // biome-ignore lint/correctness/useParseIntRadix: must also accept "0x4", like the check for a number above
  const count = Number.parseInt(text);
  return count >= 1 && count <= MAX_TRAVELLERS ? null : texts.AirportTaxiTravelersFieldErrorMessage;
}

const stamp = (day: Date, time: Date): string =>
  `${writeWallClock(day, 'yyyy-mm-dd')}T${writeWallClock(time, 'HH:MM')}`;

/**
 * Returns which part of the pick-up, the day or the time, is already in the past at the airport. The form may have been
 * open since yesterday.
 */
export function pastPickUp(
  { moments: { pickUpDate, pickUpTime } }: TaxiForm,
  airport?: string,
): Moment | undefined {
  const now = timeAtAirport(airport);
  const chosen = stamp(pickUpDate.clock, pickUpTime.clock);
  if (!pickUpTime.isChosen || chosen >= now) return undefined;
  return chosen.slice(0, 10) < now.slice(0, 10) ? 'pickUpDate' : 'pickUpTime';
}

/**
 * Returns whether the return is not later than the pick-up. This can happen because the day and the time are picked
 * separately, and each can be changed later.
 */
export function isReturnTooEarly({ mode, moments }: TaxiForm): boolean {
  if (mode !== TaxiMode.ROUND_TRIP || !moments.returnDate.isChosen) return false;
  const { pickUpDate, pickUpTime, returnDate, returnTime } = moments;
  return stamp(returnDate.clock, returnTime.clock) <= stamp(pickUpDate.clock, pickUpTime.clock);
}

/**
 * Returns whether the form is complete. Only the side without the airport is checked, because the other one is filled
 * in automatically.
 */
export function isTaxiSearchReady(taxi: TaxiForm): boolean {
  const { airportId, sides, moments, ...form } = taxi;
  const { text, activeLocation } = airportId === 1 ? sides.dropOff : sides.pickUp;
  const hasPlace = airportId === undefined || Boolean(text?.trim() && activeLocation);
  const hasReturn =
    form.mode !== TaxiMode.ROUND_TRIP || (Boolean(moments.returnDate.isChosen) && !isReturnTooEarly(taxi));
  return hasPlace && hasReturn && !form.travelerError && Boolean(Number(form.travelers));
}
