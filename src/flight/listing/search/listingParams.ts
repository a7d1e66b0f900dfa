import { getKeyValQueryString } from '../../../common/queryString';
import { airStorage } from '../../config/airStorage';
import { getSearchKey } from '../../webcommon/searchKey';
import type { ListingParams, ListingRequest } from '../listingData';

declare global {
  /** "v5" shows each way of a round trip apart. */
  var CompactUI: string | undefined;
}

/** A service's number, which comes as text too; 0 for none. */
export const wholeId = (value: unknown): number => Number.parseInt(String(value), 10) || 0;

export function getListingParams(
  query: string,
  isRecommended = false,
  sid?: number | string | null,
): ListingParams {
  const values = getKeyValQueryString(query);
  return {
    sid: wholeId(sid || values.sid),
    isRecommended,
    issoldout: values.issoldout || values.ispostsoldout || false,
    showInternalDetails:
      values.ab === 'showinternaldetail_1' || Boolean(globalThis.DEBUG_OPTIONS?.showinternaldetails),
    searchKey: getSearchKey(query),
  };
}

/** Whether a flag of an address is set: links write it in capitals too. */
export const isTrue = (flag: string | undefined): boolean => flag?.toLowerCase() === 'true';

/** The address tells of a fare that sold out, so the list is not to stand where that fare stood. */
export function comesFromSoldOut(query: string): boolean {
  const { issoldout, ispostsoldout } = getKeyValQueryString(query);
  return isTrue(issoldout) || isTrue(ispostsoldout);
}

/** In the compact layout the service is told which way is on show. */
async function setBoundType({ boundType }: ListingParams): Promise<Partial<ListingRequest>> {
  if (globalThis.CompactUI !== 'v5') return {};
  const [departure, priceChange] = await Promise.all(
    ['DepartureSelected', 'flightPriceChange'].map((key) => airStorage.getDataFromSessionStorage(key)),
  );
  return {
    boundType: String(departure) === 'true' || boundType ? 2 : 0,
    ...(String(priceChange) === 'true' && { disableEachway: true }),
  };
}

export const listingRequest = async (
  params: ListingParams,
  isImp: boolean,
  locCount: number,
): Promise<ListingRequest> => ({
  sid: wholeId(params.sid),
  issoldout: Boolean(params.issoldout),
  isrecommended: Boolean(params.isRecommended),
  cntKey: params.cntKey,
  isImp,
  locCount,
  ...(await setBoundType(params)),
});
