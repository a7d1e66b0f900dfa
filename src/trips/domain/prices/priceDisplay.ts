import { type PriceParts, splitPrice } from '../../../common/dollarAndCents';
import type { Currency } from '../../../platform/globals';
import { getBooking } from '../booking/getBooking';
import { getDLocalStatusFromConfirmation } from '../booking/localCurrency';
import { getTransactionGuidFromTrip } from '../booking/transactionGuid';
import { getDLocalCurrencyForBooking } from '../payments/bookingCurrency';
import type { MaybeTrip } from '../records/confirmationTrip';
import { getConfirmationSelector } from '../state/tripsSelectors';
import { tripsState } from '../state/tripsState';

export { considerCurrencyCodeAsSymbol } from '../../../common/dollarAndCents';

type Amount = number | string | null;

/** The local currency in which the open booking was charged, or the one that the traveller chose in the host's app. */
function currentCurrency(): Partial<Currency> | null | undefined {
  const trip = getConfirmationSelector(tripsState());
  const guid = getTransactionGuidFromTrip(trip);
  return getDLocalStatusFromConfirmation(trip, guid)
    ? getDLocalCurrencyForBooking(trip, guid)
    : globalThis.selfServeParentReducers?.globalSettingsReducer?.selectedCurrency;
}

function numberText(value: number, isWhole: boolean, decimals: number, isLocal: boolean): string {
  if (isLocal) {
    const digits = isWhole ? 0 : 2;
    return value.toLocaleString(undefined, { minimumFractionDigits: digits, maximumFractionDigits: digits });
  }
  // Rounded up only once the noise of the multiplication is gone: 50 at 1.1 is 55, not 56.
  return isWhole ? String(Math.ceil(Number(value.toFixed(6)))) : value.toFixed(decimals);
}

/**
 * An amount of the booking as the traveller reads it. Leave out an argument with `_`. Without conversion the amount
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
  const code = currency?.code || 'USD';
  let symbol = (converts && currency?.symbol) || fallbackSymbol;
  if (symbol === '$' && code !== 'USD' && !keepsDollar) symbol = `${code} `;
  const text = numberText(Math.abs(value), isWhole, decimals, isLocal);
  return `${value < 0 ? '-' : ''}${showsSymbol ? symbol : ''}${text}`;
}

/** The same amount in parts, for cards with small cents. */
export const getDollarAndCents = (amount: Amount = 0): PriceParts => splitPrice(amount, currentCurrency());

export const getConversionRate = (trip?: MaybeTrip, guid?: string | null): number =>
  getBooking(trip, guid).invoice?.currencyRatio || 1;
