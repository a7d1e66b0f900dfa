/*
 * Saves, lists and deletes the deals on a visitor's wishlist through HTTP calls to a profile
 * service. Requests carry the same identifying headers, and outcomes go to the host log under the
 * "explore" category. A deal is cut down to a fixed set of fields before it is sent, and the same
 * shape is expected back when the list is read. Saving and listing turn failures into a rejection
 * without details, whereas deleting passes a failed request on to its caller.
 */
import { describeFailure } from '../../common/safeLog';
import { readCookieNow } from '../../common/storage/deviceCookies';
import { readVisitorGuid } from '../../common/visitorGuid';
import { widgetAddress } from '../../data/widgetAddresses';
import { get, post, remove } from '../client/widgetClient';
import { logToHost } from '../utils/hostLog';
import type { NormalizedDeal } from './normalizeDeal';

/**
 * The type of a stored entry is derived from this list, so a field added here is both sent and
 * typed.
 */
const savedFields = [
  'destCityName',
  'destCountryCode',
  'destCountryName',
  'destCityCode',
  'destStateCode',
  'originCityCode',
  'fromDate',
  'toDate',
  'imageUrl',
  'tripType',
] as const;

export type WishlistEntry = { Data: Pick<NormalizedDeal, (typeof savedFields)[number]>; expiry: string };

const report = (Action: string, Values: object) => logToHost('explore', Action, Values);

const address = (version: 'v1' | 'v2') =>
  `${widgetAddress('mainSite')}/profiles/PublicApi/${version}/PersonNote/WishList`;

/**
 * Built anew for each request, because the cookie, the visitor's GUID and the settings can change
 * while the app runs.
 */
const profileHeaders = () => ({
  'X-DomainId': globalThis.torvikSetting?.ProfileSettings?.DomainId,
  'X-Debug': 'true',
  'X-AID': readCookieNow('uid') ?? undefined,
  'X-PersonGuid': readVisitorGuid() ?? '',
});

/**
 * Throws a RangeError if `fromDate` is not a valid date, so callers need to run it where they
 * handle errors.
 */
function entryOf(deal: NormalizedDeal): WishlistEntry {
  const Data = Object.fromEntries(savedFields.map((field) => [field, deal[field]])) as WishlistEntry['Data'];
  // A deal can be booked until its trip begins.
  return { Data, expiry: new Date(deal.fromDate).toISOString() };
}

/** Rejects if the deal was not saved. */
export async function setWishlistDeals(deal: NormalizedDeal): Promise<unknown> {
  // Declared outside the try block so that the failure report can include it. It is still
  // undefined there if building the entry threw.
  let payload: { SubscriptionData: WishlistEntry[] } | undefined;
  try {
    payload = { SubscriptionData: [entryOf(deal)] };
    const answer = await post<unknown>(address('v1'), payload, { headers: profileHeaders() });
    if (answer?.data) {
      report('wishlist_postapi_success', { code: answer.data, payload });
      return answer.data;
    }
    report('wishlist_postapi_no_response', { Data: answer?.data, payload });
  } catch (error) {
    report('wishlist_postapi_failure', { error: describeFailure(error), payload });
  }
  // Reached after an empty answer as well as after an error, both of which have been reported by
  // then.
  return Promise.reject();
}

/** Rejects with null when there are no deals or the request fails. */
export async function getWishlistDeals(): Promise<WishlistEntry[]> {
  try {
    const answer = await get<{ SubscriptionData: WishlistEntry[] }[]>(
      `${address('v2')}/?category_=wishlist&take_=10`,
      {
        headers: { 'Content-Type': 'application/json', ...profileHeaders() },
        data: { testProp: 'data props required to preserve content-type in request header' },
      },
    );
    if (answer?.data) {
      // An empty array has no first element, so this line throws and the catch block leads to the
      // same null rejection.
      const { SubscriptionData } = answer.data[0]!;
      report('wishlist_getapi_success', { data: answer.data[0] });
      return SubscriptionData;
    }
    report('wishlist_getapi_no_deals', { data: answer?.data });
  } catch (error) {
    report('wishlist_getapi_failure', { error: describeFailure(error) });
  }
  return Promise.reject(null);
}

export async function deleteWishlistDeals(wishlistId: string): Promise<unknown> {
  const answer = await remove<unknown>(
    address('v1'),
    { NoteCategory: 'wishlist', WishListId: wishlistId },
    { headers: profileHeaders() },
  );
  // Covers only a missing answer. There is no try block here, so an error from the request reaches
  // the caller unchanged.
  if (!answer) return Promise.reject(null);
  report('wishlist_deleteapi_success', { data: answer.data });
  return answer.data;
}
