import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { TaxiMode } from '../../domain/vocabulary/taxi';
import { inQuery } from '../../services/frame/addressValues';
import { Source } from '../../services/frame/requestSources';

export type TaxiListingParams = {
  pickUpName?: string;
  dropOffName?: string;
  mode?: string;
  /** Dates such as "2026-03-10", times such as "02:30 PM". */
  pickUpDate?: string;
  pickUpTime?: string;
  returnDate?: string;
  returnTime?: string;
  pax?: number;
  /** `guid` is the booking's, `pGuid` the traveller's. */
  guid?: string;
  pGuid?: string;
  pickUpLat?: number | string;
  pickUpLong?: number | string;
  dropOffLat?: number | string;
  dropOffLong?: number | string;
  pickUpCode?: string;
  dropOffCode?: string;
  confirmationGuids?: string[];
};

/** The page expects the booking's guid as `pguid` and the traveller's as `personguid`. */
export function taxiListingAddress(ride: TaxiListingParams): string {
  const isRoundTrip = ride.mode === TaxiMode.ROUND_TRIP;
  const values: [key: string, value: unknown][] = [
    ['dropoffname', ride.dropOffName],
    ['mode', ride.mode],
    ['pickupdate', ride.pickUpDate],
    ['pickuptime', ride.pickUpTime],
    ['pax', ride.pax],
    ['pguid', ride.guid],
    ['pickuplat', ride.pickUpLat],
    ['pickuplong', ride.pickUpLong],
    ['dropofflat', ride.dropOffLat],
    ['dropofflong', ride.dropOffLong],
    ['dropoffcode', ride.dropOffCode],
    ['personguid', ride.pGuid],
    ['pickupcode', ride.pickUpCode],
    ['returndate', isRoundTrip && ride.returnDate],
    ['returntime', isRoundTrip && ride.returnTime],
    ['source', Source],
  ];
  const query = values.filter(([, value]) => value).map(([key, value]) => `&${key}=${inQuery(value)}`);
  const first = ride.pickUpName ? `pickupname=${inQuery(ride.pickUpName)}` : '';
  return `${getBaseUrls().VQNAP}/airporttransfer/list?${first}${query.join('')}`;
}
