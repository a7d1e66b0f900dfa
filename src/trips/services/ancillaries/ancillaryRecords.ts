import { getBooking } from '../../domain/booking/getBooking';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { OptionalService } from '../../domain/records/tripAddProducts';

type Item = { id?: number };

const recordOf = (records: readonly OptionalService[] | null | undefined, code?: number) =>
  records?.find(({ ServiceTypeCode }) => ServiceTypeCode === code);

/** What the service offers under a code; an empty record when it does not. */
export const getAncillaryDetailsFromCode = (
  records?: readonly OptionalService[] | null,
  code?: number,
): OptionalService => recordOf(records, code) ?? {};

/** The items with what their offers say; an item's own fields win. */
export const getAllAncillaryDetails = <Line extends Item>(
  items: readonly Line[] | null = [],
  records: readonly OptionalService[] | null = [],
): (OptionalService & Line)[] =>
  (items ?? []).map((item) => ({ ...getAncillaryDetailsFromCode(records, item.id), ...item }));

/** The price lines as the service gave them, which the purchase hands back. */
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
