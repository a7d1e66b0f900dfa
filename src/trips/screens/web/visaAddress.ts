import { getAffiliateId, getUrls } from '../../../kit/addresses/siteAddresses';
import { inPath } from '../../services/frame/addressValues';

/** A partner's page: which documents the holder of a passport needs at a destination. Both are codes of countries. */
export const visaAddress = (passportIssuingCountry?: string, destinationCountry?: string): string =>
  `${getUrls().SHERPA}/explore/${inPath(passportIssuingCountry)}/${inPath(destinationCountry)}` +
  `?affiliateId=${getAffiliateId()}&language=en-US`;
