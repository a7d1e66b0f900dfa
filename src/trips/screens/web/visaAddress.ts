import { getAffiliateId, getUrls } from '../../../kit/addresses/siteAddresses';
import { getSherpaPassengerDetails } from '../../domain/booking/travellers';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import { inPath } from '../../services/frame/addressValues';

/** A partner's page: which documents the holder of a passport needs at a destination. Both are codes of countries. */
export const visaAddress = (passportIssuingCountry?: string, destinationCountry?: string): string =>
  `${getUrls().SHERPA}/explore/${inPath(passportIssuingCountry)}/${inPath(destinationCountry)}` +
  `?affiliateId=${getAffiliateId()}&language=en-US`;

/** The same for somebody with the first traveller's passport. */
export function visaAddressOf(guid?: string, trip?: MaybeTrip, destinationCountry?: string): string {
  const [first] = getSherpaPassengerDetails(guid, trip) as { passportIssuingCountry?: string }[];
  return visaAddress(first?.passportIssuingCountry, destinationCountry);
}
