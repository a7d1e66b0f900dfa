import { rateBetween } from '../../../common/money/currencyRates';
import { shownCurrency } from '../../../common/money/shownCurrency';
import { DEFAULT_CURRENCY, MAIN_PORTAL } from '../../../common/tables/portals';
import type { Currency } from '../../../platform/globals';
import { getPortalFromConfirmationTrip } from '../booking/bookingPortal';
import { getBooking } from '../booking/getBooking';
import type { MaybeTrip } from '../records/confirmationTrip';
import { getCurrencySymbol, getDefaultCurrecyForBooking } from './bookingCurrency';

const currencyOfPortal = (portal = MAIN_PORTAL): string => DEFAULT_CURRENCY[portal] ?? 'USD';

/** Returns the currency of the booking's own amounts. A booking without a portal belongs to the open one. */
const currencyOfTrip = (trip?: MaybeTrip): string =>
  currencyOfPortal(getPortalFromConfirmationTrip(trip) ?? globalThis.PORTAL_ID);

const currencyFromCode = (code: string): Currency => ({
  code,
  symbol: getCurrencySymbol(code) || '$',
  ratio: 1,
});

/**
 * Returns the currency in which prices are shown, with its ratio to the booking's amounts. If the booking was sold in
 * that currency, the ratio of the day of sale applies, as on the receipt. The host's ratios are based on the currency
 * of the open portal, so a booking of another portal needs the rate between both portals' currencies. Without that
 * rate, prices stay in the currency in which the booking was sold.
 */
export function getChosenCurrency(trip?: MaybeTrip): Partial<Currency> | null | undefined {
  const chosen = shownCurrency();
  if (!chosen) return chosen;
  const sold = getBooking(trip).invoice ? getDefaultCurrecyForBooking(trip) : undefined;
  if (sold?.code === chosen.code) return { ...chosen, ratio: sold?.ratio };
  const host = currencyOfPortal(globalThis.PORTAL_ID);
  const tripCurrency = currencyOfTrip(trip);
  if (tripCurrency === host) return chosen;
  const rate = rateBetween(tripCurrency, host);
  return rate ? { ...chosen, ratio: (chosen.ratio || 1) * rate } : (sold ?? currencyFromCode(tripCurrency));
}

/**
 * Converts an amount that a service sends in US dollars, whatever the portal, to the currency of the booking's own
 * amounts. Undefined while the exchange rate is unknown.
 */
export function dollarsForBooking(dollars: number, trip?: MaybeTrip): number | undefined {
  const rate = rateBetween('USD', currencyOfTrip(trip));
  return rate && dollars * rate;
}
