import { getParsedData } from '../../../common/parsedData';
import { getBooking } from '../booking/getBooking';
import type { BookingData, MaybeTrip } from '../records/confirmationTrip';
import type { OptionalService, TripAddBundle, TripAddProduct } from '../records/tripAddProducts';
import { AdditionalServiceType } from '../vocabulary/additionalServices';

/** The product that the offer has of a category, or an empty record. */
export const getTripAddCategoryDetails = (offer?: TripAddBundle | null, category?: string): TripAddProduct =>
  offer?.Products?.find(({ ProductCategory }) => ProductCategory === category) ?? {};

/** The names of products that are bought together. */
export const getTripAddLineItem = (products?: readonly TripAddProduct[] | null): string =>
  (products ?? [])
    .map(({ productName, ProductName }) => productName || ProductName)
    .filter(Boolean)
    .join(' + ');

/** The sentences of a description, without markup and without their full stops. A stop within a number ends nothing. */
export const getFormattedPointsForTripAdd = (description?: unknown): string[] =>
  (typeof description === 'string' ? description : '').replace(/<[^>]+>/g, '').split(/(?<!\d)\.|\.(?!\d)/);

/** What the link to a product's terms is called. */
export function getTripAddTermsAndCondition(category = '', fallback = ''): string {
  const text = globalThis.iLn.SelfServeResources?.TripAddTermsAndCondition;
  const terms = getParsedData<Record<string, string | undefined> | null>(text, {});
  return terms?.[category] || fallback;
}

/** The extras that were bought for the booking. */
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
