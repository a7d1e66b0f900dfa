import { shownCurrency } from '../../../common/shownCurrency';
import { DEFAULT_CURRENCY, MAIN_PORTAL } from '../../../common/tables/portals';
import type { Currency } from '../../../platform/globals';
import { getPortalFromConfirmationTrip } from '../booking/bookingPortal';
import { getBooking } from '../booking/getBooking';
import type { MaybeTrip } from '../records/confirmationTrip';
import { getDefaultCurrecyForBooking } from './bookingCurrency';

const currencyOfPortal = (portal = MAIN_PORTAL): string => DEFAULT_CURRENCY[portal] ?? 'USD';

/** What a portal counts in, against the currency from which the host's list counts. */
const ratioOfPortal = (portal?: number): number | undefined =>
  globalThis.appSettings?.currencies?.find(({ code }) => code === currencyOfPortal(portal))?.ratio;

/**
 * The currency that the traveller chose in the host's app, with its ratio to the booking's amounts. In the currency that
 * it was sold in, a booking keeps the ratio of that day, as its receipt does. The host counts from the currency of the
 * portal that is open, and a booking of another portal from that one's: without a rate between the two it stays in the
 * currency that it was sold in.
 */
export function getChosenCurrency(trip?: MaybeTrip): Partial<Currency> | null | undefined {
  const chosen = shownCurrency();
  if (!chosen) return chosen;
  const sold = getBooking(trip).invoice && getDefaultCurrecyForBooking(trip);
  if (sold?.code === chosen.code) return { ...chosen, ratio: sold?.ratio };
  const portal = getPortalFromConfirmationTrip(trip) ?? globalThis.PORTAL_ID;
  if (currencyOfPortal(portal) === currencyOfPortal(globalThis.PORTAL_ID)) return chosen;
  const host = ratioOfPortal(globalThis.PORTAL_ID);
  const booking = ratioOfPortal(portal);
  if (!host || !booking) return sold || chosen;
  return { ...chosen, ratio: ((chosen.ratio || 1) * host) / booking };
}

/**
 * An amount that a service counts in US dollars for every site, in what the booking's own amounts count in. Nothing while the
 * rate between the two is not known.
 */
export function dollarsForBooking(dollars: number, trip?: MaybeTrip): number | undefined {
  const portal = getPortalFromConfirmationTrip(trip);
  if (currencyOfPortal(portal) === 'USD') return dollars;
  const booking = ratioOfPortal(portal);
  const main = ratioOfPortal(MAIN_PORTAL);
  return booking && main ? (dollars * booking) / main : undefined;
}
