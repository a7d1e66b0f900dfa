import { getAffiliateId, getUrls } from '../../../kit/addresses/siteAddresses';
import { getSherpaPassengerDetails } from '../../domain/booking/travellers';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import { inPath } from '../../services/frame/addressValues';

/** Returns the address of a partner's page about required travel documents. Both parameters are country codes. */
export const visaAddress = (passportIssuingCountry?: string, destinationCountry?: string): string =>
  `${getUrls().SHERPA}/explore/${inPath(passportIssuingCountry)}/${inPath(destinationCountry)}` +
  `?affiliateId=${getAffiliateId()}&language=en-US`;

/** Returns the same address for the first traveller's passport. */
export function visaAddressForTrip(guid?: string, trip?: MaybeTrip, destinationCountry?: string): string {
  const [first] = getSherpaPassengerDetails(guid, trip) as { passportIssuingCountry?: string }[];
  return visaAddress(first?.passportIssuingCountry, destinationCountry);
}
