import { getParsedData } from '../../../common/storage/parsedData';
import { getBooking } from '../booking/getBooking';
import type { BookingData, MaybeTrip } from '../records/confirmationTrip';
import type { OptionalService, TripAddBundle, TripAddProduct } from '../records/tripAddProducts';
import { AdditionalServiceType } from '../vocabulary/additionalServices';

export const getTripAddCategoryDetails = (offer?: TripAddBundle | null, category?: string): TripAddProduct =>
  offer?.Products?.find(({ ProductCategory }) => ProductCategory === category) ?? {};

/** Returns the names of products that are bought together, joined with " + ". */
export const getTripAddLineItem = (products?: readonly TripAddProduct[] | null): string =>
  (products ?? [])
    .map(({ productName, ProductName }) => productName || ProductName)
    .filter(Boolean)
    .join(' + ');

/**
 * Splits a description into its sentences, without markup and full stops. A point within a number does not end a
 * sentence.
 */
export const getFormattedPointsForTripAdd = (description?: unknown): string[] =>
  (typeof description === 'string' ? description : '').replace(/<[^>]+>/g, '').split(/(?<!\d)\.|\.(?!\d)/);

/** Returns the label of the link to a product's terms. */
export function getTripAddTermsAndCondition(category = '', fallback = ''): string {
  const text = globalThis.iLn.SelfServeResources?.TripAddTermsAndCondition;
  const terms = getParsedData<Record<string, string | undefined> | null>(text, {});
  return terms?.[category] || fallback;
}

export const getPurchasedTripAddDetails = (
  trip?: MaybeTrip,
  guid?: string | null,
): NonNullable<BookingData['tripAddInfo']> => getBooking(trip, guid).tripAddInfo ?? {};

export const checkIfPurchasedTripAddExtrasToShow = (services?: readonly OptionalService[] | null): boolean =>
  Boolean(
    services?.some(
      ({ ServiceTypeCode, Selected, TotalAmount = 0 }) =>
        ServiceTypeCode === AdditionalServiceType.Trip_Add && Selected && TotalAmount > 0,
    ),
  );
