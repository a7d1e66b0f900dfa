import { amountTexts, type PriceOptions, type PriceParts, splitPrice } from '../../../common/money/prices';
import type { Currency } from '../../../platform/globals';
import { getBooking } from '../booking/getBooking';
import { getDLocalStatusFromConfirmation } from '../booking/localCurrency';
import { getTransactionGuidFromTrip } from '../booking/transactionGuid';
import type { MaybeTrip } from '../records/confirmationTrip';
import { getConfirmationSelector } from '../state/tripsSelectors';
import { tripsState } from '../state/tripsState';
import { getDLocalCurrencyForBooking } from './bookingCurrency';
import { dollarsForBooking, getChosenCurrency } from './chosenCurrency';

export { considerCurrencyCodeAsSymbol } from '../../../common/money/prices';

type Amount = number | string | null;

/**
 * Returns the local currency in which the open booking was charged, or the one that the traveller chose in the host's
 * app.
 */
function currentCurrency(): Partial<Currency> | null | undefined {
  const trip = getConfirmationSelector(tripsState());
  const guid = getTransactionGuidFromTrip(trip);
  return getDLocalStatusFromConfirmation(trip, guid)
    ? getDLocalCurrencyForBooking(trip, guid)
    : getChosenCurrency(trip);
}

/** Format of an amount. By default, converted to the current currency, with symbol and two decimals. */
type AmountStyle = {
  /** Rounds up to whole units. With `usesDeviceFormat`, rounds to the nearest one. */
  isRounded?: boolean;
  showsSymbol?: boolean;
  decimals?: number;
  /** Converts the amount to the current currency. If false, the amount is in the currency of `fallbackSymbol`. */
  converts?: boolean;
  fallbackSymbol?: string;
  /** Groups the digits in the format of the device. */
  usesDeviceFormat?: boolean;
  /** Keeps the "$" even if the currency is the dollar of another country. */
  keepsDollar?: boolean;
};

export function bookingAmount(
  amount: Amount = 0,
  {
    isRounded = false,
    showsSymbol = true,
    decimals = 2,
    converts = true,
    fallbackSymbol = '$',
    usesDeviceFormat = false,
    keepsDollar = false,
  }: AmountStyle = {},
): string {
  const currency = currentCurrency();
  const value = (Number(amount) || 0) * ((converts && currency?.ratio) || 1);
  // An amount that is fixed in US dollars does not take the code of the current currency.
  const code = (keepsDollar && !converts ? '' : currency?.code) || 'USD';
  const money = { code, symbol: (converts && currency?.symbol) || fallbackSymbol };
  const digitOptions: PriceOptions = usesDeviceFormat
    ? { groups: 'device', decimals: isRounded ? 0 : 2 }
    : { decimals, whole: isRounded ? 'up' : undefined };
  const { before, units, cents, after } = amountTexts(Math.abs(value), money, {
    ...digitOptions,
    otherDollars: keepsDollar ? 'symbol' : 'codeBefore',
  });
  const digits = `${value < 0 ? '-' : ''}${showsSymbol ? before : ''}${units}${cents}`;
  return showsSymbol ? digits + after : digits;
}

/** Like `bookingAmount`, for callers that pass the options one by one. Undefined skips an option. */
export const getPriceDisplay = (
  amount?: Amount,
  isRounded?: boolean,
  showsSymbol?: boolean,
  decimals?: number,
  converts?: boolean,
  fallbackSymbol?: string,
  usesDeviceFormat?: boolean,
  keepsDollar?: boolean,
): string =>
  bookingAmount(amount, {
    isRounded,
    showsSymbol,
    decimals,
    converts,
    fallbackSymbol,
    usesDeviceFormat,
    keepsDollar,
  });

/**
 * Returns a total that matches the sum of its lines as the traveller sees them, each rounded on its own. The result is
 * not converted yet, so that it can be formatted like any other amount. If the lines do not add up to `total`, returns
 * `total` unchanged.
 */
export function sumAsShown(total: number, lines: readonly (Amount | undefined)[], ratio?: number): number {
  const rate = ratio ?? (currentCurrency()?.ratio || 1);
  const amounts = lines.map((amount) => Number(amount) || 0);
  const isSum = Math.abs(amounts.reduce((sum, amount) => sum + amount, -total)) < 0.005;
  return isSum ? amounts.reduce((sum, amount) => sum + Number((amount * rate).toFixed(2)), 0) / rate : total;
}

/** Returns an amount in the current currency in parts, for cards that show small cents. */
export const getDollarAndCents = (amount: Amount = 0): PriceParts => splitPrice(amount, currentCurrency());

/** Like `getDollarAndCents`, for an amount in US dollars. Without an exchange rate, the amount stays in "USD". */
export function getDollarPrice(dollars: number, trip?: MaybeTrip): PriceParts {
  const amount = dollarsForBooking(dollars, trip);
  return amount === undefined
    ? splitPrice(dollars, { code: 'USD', symbol: 'USD ' })
    : getDollarAndCents(amount);
}

export const getConversionRate = (trip?: MaybeTrip, guid?: string | null): number =>
  getBooking(trip, guid).invoice?.currencyRatio || 1;
