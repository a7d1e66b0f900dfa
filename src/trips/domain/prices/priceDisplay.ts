import { amountTexts, type PriceOptions, type PriceParts, splitPrice } from '../../../common/prices';
import type { Currency } from '../../../platform/globals';
import { getBooking } from '../booking/getBooking';
import { getDLocalStatusFromConfirmation } from '../booking/localCurrency';
import { getTransactionGuidFromTrip } from '../booking/transactionGuid';
import { getDLocalCurrencyForBooking } from '../payments/bookingCurrency';
import type { MaybeTrip } from '../records/confirmationTrip';
import { getConfirmationSelector } from '../state/tripsSelectors';
import { tripsState } from '../state/tripsState';
import { getChosenCurrency } from './chosenCurrency';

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

/**
 * An amount of the booking as the traveller reads it, for those who know this order of arguments; `writeAmount` names
 * them. Leave out an argument with `_`. Without conversion the amount
 * stands in the currency of the fallback symbol.
 */
export function getPriceDisplay(
  amount: Amount = 0,
  isWhole = false,
  showsSymbol = true,
  decimals = 2,
  converts = true,
  fallbackSymbol = '$',
  isLocal = false,
  keepsDollar = false,
): string {
  const currency = currentCurrency();
  const value = (Number(amount) || 0) * ((converts && currency?.ratio) || 1);
  const money = { code: currency?.code || 'USD', symbol: (converts && currency?.symbol) || fallbackSymbol };
  const digitOptions: PriceOptions = isLocal
    ? { groups: 'device', decimals: isWhole ? 0 : 2 }
    : { decimals, whole: isWhole ? 'up' : undefined };
  const { before, digits } = amountTexts(Math.abs(value), money, {
    ...digitOptions,
    otherDollars: keepsDollar ? 'symbol' : 'codeBefore',
  });
  return `${value < 0 ? '-' : ''}${showsSymbol ? before : ''}${digits}`;
}

/** The same amount in parts, for cards with small cents. */
export const getDollarAndCents = (amount: Amount = 0): PriceParts => splitPrice(amount, currentCurrency());

export const getConversionRate = (trip?: MaybeTrip, guid?: string | null): number =>
  getBooking(trip, guid).invoice?.currencyRatio || 1;
