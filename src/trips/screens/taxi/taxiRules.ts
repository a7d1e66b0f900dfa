import { timeAtAirport } from '../../../common/airportClock';
import { addToDate, startOfDay } from '../../../common/dates';
import { readWallClock, writeWallClock } from '../../../common/wallClock';
import { TaxiMode } from '../../domain/vocabulary/taxi';
import type { PickerMode } from '../kit/DateTimePicker';
import type { Moment, TaxiForm } from './taxiRecords';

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
 * A time of the airport's clock as this phone's pickers take it now, wherever the phone is: one date for the day, one
 * for the time of day. In a night when the phone's clocks skip that hour, the day before has it.
 */
export function onPhone(clock: Date): Record<PickerMode, Date> {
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

/** Of each moment the part that its field shows and its picker asks for. */
export const pickedPart: Readonly<Record<Moment, PickerMode>> = {
  pickUpDate: 'date',
  pickUpTime: 'time',
  returnDate: 'date',
  returnTime: 'time',
};

/** The first day that can be picked: today, as it is at the airport. */
export const firstPickUpDay = (airport?: string): Date =>
  startOfDay(new Date(`${timeAtAirport(airport).slice(0, 10)}T12:00`));

export const firstReturnDay = ({ moments }: TaxiForm): Date =>
  startOfDay(onPhone(moments.pickUpDate.clock).date);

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

const stamp = (day: Date, time: Date): string =>
  `${writeWallClock(day, 'yyyy-mm-dd')}T${writeWallClock(time, 'HH:MM')}`;

/** What of the pick-up is over at the airport, its day or the hour: the form may stand open since yesterday. */
export function pastPickUp(
  { moments: { pickUpDate, pickUpTime } }: TaxiForm,
  airport?: string,
): Moment | undefined {
  const now = timeAtAirport(airport);
  const chosen = stamp(pickUpDate.clock, pickUpTime.clock);
  if (!pickUpTime.isChosen || chosen >= now) return undefined;
  return chosen.slice(0, 10) < now.slice(0, 10) ? 'pickUpDate' : 'pickUpTime';
}

/** The day and the time are picked one by one, and each may be changed afterwards. */
export function isReturnTooEarly({ mode, moments }: TaxiForm): boolean {
  if (mode !== TaxiMode.ROUND_TRIP || !moments.returnDate.isChosen) return false;
  const { pickUpDate, pickUpTime, returnDate, returnTime } = moments;
  return stamp(returnDate.clock, returnTime.clock) <= stamp(pickUpDate.clock, pickUpTime.clock);
}

/** The airport's own side fills itself. */
export function isTaxiSearchReady(taxi: TaxiForm): boolean {
  const { airportId, sides, moments, ...form } = taxi;
  const { text, activeLocation } = airportId === 1 ? sides.dropOff : sides.pickUp;
  const hasPlace = airportId === undefined || Boolean(text?.trim() && activeLocation);
  const hasReturn =
    form.mode !== TaxiMode.ROUND_TRIP || (Boolean(moments.returnDate.isChosen) && !isReturnTooEarly(taxi));
  return hasPlace && hasReturn && !form.travelerError && Boolean(Number(form.travelers));
}
