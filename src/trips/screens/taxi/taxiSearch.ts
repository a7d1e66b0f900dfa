import { writeWallClock } from '../../../common/time/wallClock';
import { getBookings } from '../../domain/booking/getBooking';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { MomentState, Place, TaxiForm, TaxiSearchParams } from './taxiRecords';

const sentDay = ({ clock }: MomentState): string => writeWallClock(clock, 'yyyy-mm-dd');
const sentTime = ({ clock }: MomentState): string => writeWallClock(clock, 'hh:MM TT');

const nameOf = (place: Place | null) => place?.place_name || place?.SubText;
const latitudeOf = (place: Place | null) => place?.center?.[1] ?? place?.Latitude;
const longitudeOf = (place: Place | null) => place?.center?.[0] ?? place?.Longitude;

type Booking = { guid?: string; pGuid?: string | number | null; confirmationTrip?: MaybeTrip };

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
    pickUpDate: sentDay(moments.pickUpDate),
    pickUpTime: sentTime(moments.pickUpTime),
    pax: travelers,
    pGuid,
    pickUpLat: latitudeOf(from),
    pickUpLong: longitudeOf(from),
    dropOffLat: latitudeOf(to),
    dropOffLong: longitudeOf(to),
    dropOffCode: sides.dropOff.code,
    pickUpCode: sides.pickUp.code,
    returnDate: sentDay(moments.returnDate),
    returnTime: sentTime(moments.returnTime),
    // Bookings that exist before the ride is booked. A new one must be the ride.
    confirmationGuids: getBookings(confirmationTrip).map(
      ({ data }) => data?.transaction?.transactionGUID ?? '',
    ),
  };
}
