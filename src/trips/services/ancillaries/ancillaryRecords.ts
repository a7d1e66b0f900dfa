import { getBooking } from '../../domain/booking/getBooking';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { OptionalService } from '../../domain/records/tripAddProducts';

type Item = { id?: number };

const recordOf = (records: readonly OptionalService[] | null | undefined, code?: number) =>
  records?.find(({ ServiceTypeCode }) => ServiceTypeCode === code);

export const getAncillaryDetailsFromCode = (
  records?: readonly OptionalService[] | null,
  code?: number,
): OptionalService => recordOf(records, code) ?? {};

/** Adds the fields of the matching offers to the items. An item's own fields take precedence. */
export const getAllAncillaryDetails = <Line extends Item>(
  items: readonly Line[] | null = [],
  records: readonly OptionalService[] | null = [],
): (OptionalService & Line)[] =>
  (items ?? []).map((item) => ({ ...getAncillaryDetailsFromCode(records, item.id), ...item }));

/** Returns the price lines exactly as received, because the purchase sends them back. */
export const getBookingPriceDetails = (
  records?: readonly OptionalService[] | null,
  items: readonly Item[] = [],
): unknown[] => items.map(({ id }) => recordOf(records, id)?.BookingPriceDetails);

export function getOptionalServiceListFromConfirmationTrip(
  guid?: string | null,
  trip?: MaybeTrip,
): readonly unknown[] {
  const { additionalServicesRequest, additionalServices } = getBooking(trip, guid);
  return additionalServicesRequest?.optionalServiceList ?? additionalServices?.optionalServices ?? [];
}
