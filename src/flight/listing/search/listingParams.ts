import { getKeyValQueryString } from '../../../common/links/queryString';
import { airStorage } from '../../config/airStorage';
import { getSearchKey } from '../../webcommon/searchKey';
import type { ListingParams, ListingRequest } from '../listingData';

declare global {
  /** "v5" lists the outbound and return flights of a round trip separately. */
  var CompactUI: string | undefined;
}

/** Services may send an id as text. Returns 0 if there is none. */
export const parseId = (value: unknown): number => Number.parseInt(String(value), 10) || 0;

export function getListingParams(
  query: string,
  isRecommended = false,
  sid?: number | string | null,
): ListingParams {
  const values = getKeyValQueryString(query);
  return {
    sid: parseId(sid || values.sid),
    isRecommended,
    issoldout: values.issoldout || values.ispostsoldout || false,
    showInternalDetails:
      values.ab === 'showinternaldetail_1' || Boolean(globalThis.DEBUG_OPTIONS?.showinternaldetails),
    searchKey: getSearchKey(query),
  };
}

/** Links also write flags in capitals. */
export const isTrue = (flag: string | undefined): boolean => flag?.toLowerCase() === 'true';

/** True if the URL says that a fare has sold out. The list then does not scroll back to the position of that fare. */
export function comesFromSoldOut(query: string): boolean {
  const { issoldout, ispostsoldout } = getKeyValQueryString(query);
  return isTrue(issoldout) || isTrue(ispostsoldout);
}

/** Adds which flight of a round trip is shown. The service needs this in the compact layout only. */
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
  sid: parseId(params.sid),
  issoldout: Boolean(params.issoldout),
  isrecommended: Boolean(params.isRecommended),
  cntKey: params.cntKey,
  isImp,
  locCount,
  ...(await setBoundType(params)),
});
