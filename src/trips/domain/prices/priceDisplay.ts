import { amountTexts, type PriceOptions, type PriceParts, splitPrice } from '../../../common/prices';
import type { Currency } from '../../../platform/globals';
import { getBooking } from '../booking/getBooking';
import { getDLocalStatusFromConfirmation } from '../booking/localCurrency';
import { getTransactionGuidFromTrip } from '../booking/transactionGuid';
import type { MaybeTrip } from '../records/confirmationTrip';
import { getConfirmationSelector } from '../state/tripsSelectors';
import { tripsState } from '../state/tripsState';
import { getDLocalCurrencyForBooking } from './bookingCurrency';
import { dollarsForBooking, getChosenCurrency } from './chosenCurrency';

export { considerCurrencyCodeAsSymbol } from '../../../common/prices';

type Amount = number | string | null;

/** The local currency in which the open booking was charged, or the one that the traveller chose in the host's app. */
function currentCurrency(): Partial<Currency> | null | undefined {
  const trip = getConfirmationSelector(tripsState());
  const guid = getTransactionGuidFromTrip(trip);
  return getDLocalStatusFromConfirmation(trip, guid)
    ? getDLocalCurrencyForBooking(trip, guid)
    : getChosenCurrency(trip);
}

/** How an amount is written; without any of it, converted into the current currency, with its sign and two decimals. */
type AmountStyle = {
  /** Rounded up to whole units. */
  isWhole?: boolean;
  showsSymbol?: boolean;
  decimals?: number;
  /** Otherwise the amount stands in the currency of the fallback symbol. */
  converts?: boolean;
  fallbackSymbol?: string;
  /** Its digits stand in groups, as the device writes them. */
  isLocal?: boolean;
  /** A "$" stays, also where the currency is the dollar of another country. */
  keepsDollar?: boolean;
};

/** An amount of the booking as the traveller reads it. */
export function bookingAmount(
  amount: Amount = 0,
  {
    isWhole = false,
    showsSymbol = true,
    decimals = 2,
    converts = true,
    fallbackSymbol = '$',
    isLocal = false,
    keepsDollar = false,
  }: AmountStyle = {},
): string {
  const currency = currentCurrency();
  const value = (Number(amount) || 0) * ((converts && currency?.ratio) || 1);
  // An amount that is fixed in dollars is none of the currency's.
  const code = (keepsDollar && !converts ? '' : currency?.code) || 'USD';
  const money = { code, symbol: (converts && currency?.symbol) || fallbackSymbol };
  const digitOptions: PriceOptions = isLocal
    ? { groups: 'device', decimals: isWhole ? 0 : 2 }
    : { decimals, whole: isWhole ? 'up' : undefined };
  const { before, units, cents, after } = amountTexts(Math.abs(value), money, {
    ...digitOptions,
    otherDollars: keepsDollar ? 'symbol' : 'codeBefore',
  });
  const digits = `${value < 0 ? '-' : ''}${showsSymbol ? before : ''}${units}${cents}`;
  return showsSymbol ? digits + after : digits;
}

/** The same for those who know this order of values; `_` leaves one out. */
export const getPriceDisplay = (
  amount?: Amount,
  isWhole?: boolean,
  showsSymbol?: boolean,
  decimals?: number,
  converts?: boolean,
  fallbackSymbol?: string,
  isLocal?: boolean,
  keepsDollar?: boolean,
): string =>
  bookingAmount(amount, { isWhole, showsSymbol, decimals, converts, fallbackSymbol, isLocal, keepsDollar });

/**
 * A total as it adds up for whoever reads its lines: each of them is rounded by itself. It comes back unconverted, to be
 * written like any amount. Lines that do not make the total leave it as it is.
 */
export function sumAsShown(total: number, lines: readonly (Amount | undefined)[], ratio?: number): number {
  const rate = ratio ?? (currentCurrency()?.ratio || 1);
  const amounts = lines.map((amount) => Number(amount) || 0);
  const isSum = Math.abs(amounts.reduce((sum, amount) => sum + amount, -total)) < 0.005;
  return isSum ? amounts.reduce((sum, amount) => sum + Number((amount * rate).toFixed(2)), 0) / rate : total;
}

/** The same amount in parts, for cards with small cents. */
export const getDollarAndCents = (amount: Amount = 0): PriceParts => splitPrice(amount, currentCurrency());

/** The same for an amount in US dollars. Without a rate it stays in them, written as "USD". */
export function getDollarPrice(dollars: number, trip?: MaybeTrip): PriceParts {
  const amount = dollarsForBooking(dollars, trip);
  return amount === undefined
    ? splitPrice(dollars, { code: 'USD', symbol: 'USD ' })
    : getDollarAndCents(amount);
}

export const getConversionRate = (trip?: MaybeTrip, guid?: string | null): number =>
  getBooking(trip, guid).invoice?.currencyRatio || 1;
