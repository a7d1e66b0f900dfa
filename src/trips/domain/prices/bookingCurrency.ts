import type { Currency } from '../../../platform/globals';
import { getBooking } from '../booking/getBooking';
import { getDLocalCurrencyFromConfirmation, getDLocalStatusFromInvoice } from '../booking/localCurrency';
import type { MaybeTrip } from '../records/confirmationTrip';
import { getCurrencyRatiosSelector } from '../state/tripsSelectors';
import { tripsState } from '../state/tripsState';

/** Used if the host provides no currencies. */
const SYMBOLS = new Map([
  ['USD', '$'],
  ['CAD', 'C$'],
  ['GBP', '£'],
  ['EUR', '€'],
  ['AUD', 'A$'],
  ['MXN', 'MXN $'],
  ['INR', '₹'],
  ['COP', '$'],
]);

export function getCurrencySymbol(code?: string): string | undefined {
  const currencies: unknown = globalThis.appSettings?.currencies ?? undefined;
  if (currencies === undefined) return SYMBOLS.get(code ?? '');
  return Array.isArray(currencies)
    ? (currencies as Currency[]).find((currency) => currency.code === code)?.symbol
    : undefined;
}

export type BookingCurrency = Currency & {
  isQuotedCurrencyDifferent: boolean;
  /** Code of the host's default currency. */
  defaultCurrency?: string;
  defaultCurrencySymbol?: string;
};

/** Returns the currency in which the booking is shown, with its ratio to the booking's amounts. */
export function getDefaultCurrecyForBooking(trip?: MaybeTrip, guid?: string | null): BookingCurrency {
  const { invoice } = getBooking(trip, guid);
  const { displayCurrency, displayCurrencyRate } = invoice?.transactionCulture ?? {};
  const isDLocal = getDLocalStatusFromInvoice(invoice);
  const code = displayCurrency || invoice?.currency || invoice?.currencyCodeAtBooking || 'USD';
  const { DefaultCurrency, DefaultCurrencySymbol } = globalThis.appSettings ?? {};
  return {
    code,
    ratio: isDLocal ? 1 : displayCurrencyRate || invoice?.currencyRatio || 1,
    symbol: getCurrencySymbol(code) || '$',
    isQuotedCurrencyDifferent: !isDLocal && Boolean(displayCurrencyRate) && displayCurrencyRate !== 1,
    defaultCurrency: DefaultCurrency,
    defaultCurrencySymbol: DefaultCurrencySymbol,
  };
}

/** Returns the local currency in which the booking was charged. Undefined until the store has the currencies. */
export function getDLocalCurrencyForBooking(trip?: MaybeTrip, guid?: string | null): Currency | undefined {
  const charged = getDLocalCurrencyFromConfirmation(trip, guid);
  return charged
    ? getCurrencyRatiosSelector(tripsState())?.find((currency) => currency.code === charged)
    : undefined;
}
