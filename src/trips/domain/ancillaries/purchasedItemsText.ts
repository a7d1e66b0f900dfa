/*
 * Turns the purchases of the open booking into one phrase. The trip comes from the trips state and
 * the words from the caller, so a purchase without a word is left out.
 */
import { capitalizeString, getCommaAndSeparatedString } from '../../../kit/text/textUtils';
import { isBaggagePurchasedForBooking } from '../baggage/boughtBags';
import { getBooking } from '../booking/getBooking';
import type { MaybeTrip } from '../records/confirmationTrip';
import { hasSeatPurchased } from '../seats/boughtSeats';
import { getConfirmationSelector } from '../state/tripsSelectors';
import { tripsState } from '../state/tripsState';
import type { AncillaryPoint } from './ancillaryPoints';

/**
 * A booking without an invoice counts as having no add-ons.
 */
export function isAddonsPurchasedForBooking(trip?: MaybeTrip, guid?: string | null): boolean {
  const { soldAdditionalServices, bundles } = getBooking(trip, guid).invoice ?? {};
  return Boolean(soldAdditionalServices?.length || bundles?.length);
}

/** Returns the extras bought in addition to the flight of the open booking, such as "Seats, bags and other add-ons". */
export function purchasedItemsText(itemNames: AncillaryPoint['contentMap'] = {}): string {
  const trip = getConfirmationSelector(tripsState());
  const seats = hasSeatPurchased(trip) && itemNames.seats;
  const baggage = isBaggagePurchasedForBooking(trip) && itemNames.baggage;
  // Tests the purchases, not the words. With seats and add-ons bought, the add-ons are named by
  // `otherAddons`; with add-ons alone, by `addons`.
  const hasOthers = hasSeatPurchased(trip) || isBaggagePurchasedForBooking(trip);
  const addons = isAddonsPurchasedForBooking(trip) && (hasOthers ? itemNames.otherAddons : itemNames.addons);
  return capitalizeString(
    getCommaAndSeparatedString([seats, baggage, addons].filter((item): item is string => Boolean(item))),
  );
}
