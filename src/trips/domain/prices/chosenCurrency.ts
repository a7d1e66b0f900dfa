import { rateBetween } from '../../../common/currencyRates';
import { shownCurrency } from '../../../common/shownCurrency';
import { DEFAULT_CURRENCY, MAIN_PORTAL } from '../../../common/tables/portals';
import type { Currency } from '../../../platform/globals';
import { getPortalFromConfirmationTrip } from '../booking/bookingPortal';
import { getBooking } from '../booking/getBooking';
import type { MaybeTrip } from '../records/confirmationTrip';
import { getCurrencySymbol, getDefaultCurrecyForBooking } from './bookingCurrency';

const currencyOfPortal = (portal = MAIN_PORTAL): string => DEFAULT_CURRENCY[portal] ?? 'USD';

/** What the booking's own amounts count in. One that names no portal is of the open one. */
const ownCurrency = (trip?: MaybeTrip): string =>
  currencyOfPortal(getPortalFromConfirmationTrip(trip) ?? globalThis.PORTAL_ID);

const currencyAlone = (code: string): Currency => ({
  code,
  symbol: getCurrencySymbol(code) || '$',
  ratio: 1,
});

/**
 * The currency that prices are shown in, with its ratio to the booking's amounts. In the currency that it was sold in,
 * a booking keeps the ratio of that day, as its receipt does. The host counts from the currency of the portal that is
 * open, and a booking of another portal from that one's: without a rate between the two it stays in the currency that it
 * was sold in.
 */
export function getChosenCurrency(trip?: MaybeTrip): Partial<Currency> | null | undefined {
  const chosen = shownCurrency();
  if (!chosen) return chosen;
  const sold = getBooking(trip).invoice ? getDefaultCurrecyForBooking(trip) : undefined;
  if (sold?.code === chosen.code) return { ...chosen, ratio: sold?.ratio };
  const host = currencyOfPortal(globalThis.PORTAL_ID);
  const own = ownCurrency(trip);
  if (own === host) return chosen;
  const rate = rateBetween(own, host);
  return rate ? { ...chosen, ratio: (chosen.ratio || 1) * rate } : (sold ?? currencyAlone(own));
}

/**
 * An amount that a service counts in US dollars for every site, in what the booking's own amounts count in. Nothing while the
 * rate between the two is not known.
 */
export function dollarsForBooking(dollars: number, trip?: MaybeTrip): number | undefined {
  const rate = rateBetween('USD', ownCurrency(trip));
  return rate && dollars * rate;
}
