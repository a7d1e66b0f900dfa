import { DEFAULT_CURRENCY, MAIN_PORTAL } from '../../../common/tables/portals';
import type { Currency } from '../../../platform/globals';
import { getPortalFromConfirmationTrip } from '../booking/bookingPortal';
import { getBooking } from '../booking/getBooking';
import type { MaybeTrip } from '../records/confirmationTrip';
import { getDefaultCurrecyForBooking } from './bookingCurrency';

/** What a portal counts in, against the currency from which the host's list counts. */
const ratioOfPortal = (portal?: number): number | undefined =>
  globalThis.appSettings?.currencies?.find(({ code }) => code === DEFAULT_CURRENCY[portal ?? 0])?.ratio;

/**
 * The currency that the traveller chose in the host's app, with its ratio to the booking's amounts. In the currency that
 * it was sold in, a booking keeps the ratio of that day, as its receipt does. The host counts from the currency of the
 * portal that is open, and a booking of another portal from that one's.
 */
export function getChosenCurrency(trip?: MaybeTrip): Partial<Currency> | null | undefined {
  const chosen = globalThis.selfServeParentReducers?.globalSettingsReducer?.selectedCurrency;
  if (!chosen) return chosen;
  const sold = getBooking(trip).invoice && getDefaultCurrecyForBooking(trip);
  if (sold?.code === chosen.code) return { ...chosen, ratio: sold?.ratio };
  const host = ratioOfPortal(globalThis.PORTAL_ID);
  const booking = ratioOfPortal(getPortalFromConfirmationTrip(trip));
  if (!host || !booking || host === booking) return chosen;
  return { ...chosen, ratio: ((chosen.ratio || 1) * host) / booking };
}

/** An amount that a service counts in US dollars for every site, in what the booking's own amounts count in. */
export function dollarsForBooking(dollars: number, trip?: MaybeTrip): number {
  const booking = ratioOfPortal(getPortalFromConfirmationTrip(trip));
  const main = ratioOfPortal(MAIN_PORTAL);
  return booking && main ? (dollars * booking) / main : dollars;
}
