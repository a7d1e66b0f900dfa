import { formatDate } from '../../../common/dates';
import { getBookings } from '../../domain/booking/getBooking';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import { TaxiMode } from '../../domain/vocabulary/taxi';
import type { Place, TaxiForm, TaxiSearchParams } from './taxiRecords';

const sentDay = (date: Date): string => formatDate(date, 'yyyy-mm-dd');
const sentTime = (date: Date): string => formatDate(date, 'hh:MM TT');

const nameOf = (place: Place | null) => place?.place_name || place?.SubText;
const latitudeOf = (place: Place | null) => place?.center?.[1] ?? place?.Latitude;
const longitudeOf = (place: Place | null) => place?.center?.[0] ?? place?.Longitude;

type Booking = { guid?: string; pGuid?: string | number | null; confirmationTrip?: MaybeTrip };

/** What the list of taxis is asked for. */
export function taxiSearchOf(
  { sides, moments, mode, travelers }: TaxiForm,
  { guid, pGuid, confirmationTrip }: Booking,
): TaxiSearchParams {
  const { activeLocation: from } = sides.pickUp;
  const { activeLocation: to } = sides.dropOff;
  return {
    guid,
    pickUpName: nameOf(from),
    dropOffName: nameOf(to),
    mode,
    pickUpDate: sentDay(moments.pickUpDate.active),
    pickUpTime: sentTime(moments.pickUpTime.active),
    pax: travelers,
    pGuid,
    pickUpLat: latitudeOf(from),
    pickUpLong: longitudeOf(from),
    dropOffLat: latitudeOf(to),
    dropOffLong: longitudeOf(to),
    dropOffCode: sides.dropOff.code,
    pickUpCode: sides.pickUp.code,
    returnDate: sentDay(moments.returnDate.active),
    returnTime: sentTime(moments.returnTime.active),
    // What was booked before: the ride is whatever comes on top.
    confirmationGuids: getBookings(confirmationTrip).map(
      ({ data }) => data?.transaction?.transactionGUID ?? '',
    ),
  };
}

/** The day and the time are picked one by one, and each may be changed afterwards. */
export function isReturnTooEarly({ mode, moments }: TaxiForm): boolean {
  if (mode !== TaxiMode.ROUND_TRIP || !moments.returnDate.text) return false;
  const { pickUpDate, pickUpTime, returnDate, returnTime } = moments;
  const stamp = (day: Date, time: Date) => `${sentDay(day)} ${formatDate(time, 'HH:MM')}`;
  return stamp(returnDate.active, returnTime.active) <= stamp(pickUpDate.active, pickUpTime.active);
}

/** The airport's own side fills itself. */
export function isTaxiSearchReady(taxi: TaxiForm): boolean {
  const { airportId, sides, moments, ...form } = taxi;
  const { text, activeLocation } = airportId === 1 ? sides.dropOff : sides.pickUp;
  const hasPlace = airportId === undefined || Boolean(text?.trim() && activeLocation);
  const hasReturn =
    form.mode !== TaxiMode.ROUND_TRIP || (Boolean(moments.returnDate.text) && !isReturnTooEarly(taxi));
  return hasPlace && hasReturn && !form.travelerError && Boolean(Number(form.travelers));
}
