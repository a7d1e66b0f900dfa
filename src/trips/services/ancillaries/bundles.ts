import { getBooking } from '../../domain/booking/getBooking';
import type { BookingData, MaybeTrip } from '../../domain/records/confirmationTrip';
import type { SoldService } from '../../domain/records/invoice';
import { AdditionalServiceType as code } from '../../domain/vocabulary/additionalServices';
import { PaymentMethodStr } from '../../domain/vocabulary/payments';

/** Names of bundles in an invoice. */
export const BundleIds = {
  LUMIVO_PACK: 'lumivopack',
  LUMIVO_PLUS_PACK: 'lumivopluspack',
  BRASTOW_PACK: 'brastowpack',
  BRASTOW_PLUS_PACK: 'brastowpluspack',
  BRASTOW_PRO_PACK: 'brastowpropack',
  FLEXIBLE_TICKET: 'flexibleticket',
  /** Not used in invoices: a flexible ticket that was sold without the rest of its bundle. */
  FLEXIBLE_TICKET_WITHOUT_FLIGHT_ONDREVO: 'flexibleticketWithoutOndrevo',
  SUPPORT_PACKAGE_PREMIUM: 'supportpremium',
  SUPPORT_PACKAGE_PLATINUM: 'supportplatinum',
} as const;

export const BundleInLineUrlMap = {
  info_blueribbonbags: 'info_blueribbonbags',
  no_additional_agency_fees: 'no_additional_agency_fees',
} as const;

export const isADSInPurchasedList = (booking: BookingData, name: string): SoldService | undefined =>
  booking.invoice?.soldAdditionalServices?.find((sold) => sold.name === name);

export const isBundleInList = (booking: BookingData, id: string): boolean | undefined =>
  booking.invoice?.bundles?.includes(id);

/**
 * Add-ons that each bundle includes, and that are therefore not listed separately. A payment with `AFFIRM` counts as a
 * bundle here.
 */
const contents: readonly [bundle: string, services: number[]][] = [
  [BundleIds.LUMIVO_PACK, [code.Travel_Assist_Classic, code.Flight_Ondrevo]],
  [BundleIds.LUMIVO_PLUS_PACK, [code.Flight_Ondrevo, code.Automated_CheckIn]],
  [BundleIds.BRASTOW_PACK, [code.Blue_Ribbon_Bag]],
  [BundleIds.BRASTOW_PLUS_PACK, [code.Blue_Ribbon_Bag]],
  [BundleIds.BRASTOW_PRO_PACK, [code.Blue_Ribbon_Bag, code.Flexible_Ticket]],
  [BundleIds.FLEXIBLE_TICKET, [code.Flight_Ondrevo]],
  [PaymentMethodStr.AFFIRM, [code.Automated_CheckIn]],
  [BundleIds.FLEXIBLE_TICKET_WITHOUT_FLIGHT_ONDREVO, []],
  [BundleIds.SUPPORT_PACKAGE_PREMIUM, []],
  [BundleIds.SUPPORT_PACKAGE_PLATINUM, []],
];

/** Returns the bundles of a booking, and the codes of the add-ons to hide because a bundle includes them. */
export function checkForBundles(
  trip?: MaybeTrip,
  guid?: string | null,
): { bundles: SoldService[]; addOnsToHide: number[] } {
  const booking = getBooking(trip, guid);
  const isFlexible = isBundleInList(booking, BundleIds.FLEXIBLE_TICKET);
  const isOnCredit = booking.invoice?.paymentDetails?.listOfPayments?.some(
    ({ paymentMethod }) => paymentMethod === PaymentMethodStr.AFFIRM,
  );

  function findBundle(name: string): { bundle?: SoldService } | undefined {
    if (name === PaymentMethodStr.AFFIRM) return isOnCredit ? {} : undefined;
    if (name === BundleIds.FLEXIBLE_TICKET) return isFlexible ? { bundle: { name } } : undefined;
    if (name === BundleIds.FLEXIBLE_TICKET_WITHOUT_FLIGHT_ONDREVO) {
      const isSold = isADSInPurchasedList(booking, BundleIds.FLEXIBLE_TICKET);
      return isSold && !isFlexible ? { bundle: { name } } : undefined;
    }
    const bundle = isADSInPurchasedList(booking, name);
    return bundle && { bundle };
  }

  const foundBundles = contents.flatMap(([name, services]) => {
    const one = findBundle(name);
    return one ? [{ ...one, services }] : [];
  });
  return {
    bundles: foundBundles.flatMap(({ bundle }) => bundle ?? []),
    addOnsToHide: foundBundles.flatMap(({ services }) => services),
  };
}
