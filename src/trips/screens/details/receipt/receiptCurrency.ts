import { writeAmount } from '../../../../common/prices';
import type { Currency } from '../../../../platform/globals';
import { getBooking } from '../../../domain/booking/getBooking';
import { getDLocalStatusFromConfirmation } from '../../../domain/booking/localCurrency';
import { type BookingCurrency, getDefaultCurrecyForBooking } from '../../../domain/payments/bookingCurrency';
import type { ReceiptLine } from '../../../domain/payments/receiptLines';
import { getChosenCurrency } from '../../../domain/prices/chosenCurrency';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';

export type ReceiptCurrency = {
  booking: BookingCurrency;
  /** In which the receipt is shown: what the traveller chose in the host's app, or in what he was charged. */
  shown: Currency;
};

export function getReceiptCurrency(trip: MaybeTrip, guid?: string): ReceiptCurrency {
  const booking = getDefaultCurrecyForBooking(trip, guid);
  const chosen = getChosenCurrency(trip);
  const shown = getDLocalStatusFromConfirmation(trip, guid) ? booking : chosen;
  return { booking, shown: { code: 'USD', symbol: '$', ratio: 1, ...shown } };
}

export const isCurrencyChanged = ({ booking, shown }: ReceiptCurrency) => shown.code !== booking.code;

/** A line's amount as it is read. A line with a symbol of its own keeps it. */
export function receiptAmount(line: ReceiptLine, currency: ReceiptCurrency): string {
  const { code, symbol, ratio } = isCurrencyChanged(currency) ? currency.shown : currency.booking;
  const value = line.amount * ((line.convertWhenCurrencyChanged ?? true) ? (ratio ?? 1) : 1);
  const money = line.currency
    ? { symbol: line.currency, code: line.currency === '$' ? 'USD' : code }
    : { symbol, code };
  return `${value < 0 ? '-' : ''}${writeAmount(Math.abs(value), money, { groups: 'device' })}`;
}

/** What the notes below a receipt can name of its currencies. */
export function currencyWords(trip: MaybeTrip, guid: string | undefined, { booking }: ReceiptCurrency) {
  const { totalPrice = 0, holdPrice = 0 } = getBooking(trip, guid).invoice ?? {};
  // A subtraction leaves noise far behind the point.
  const total = Number((totalPrice - holdPrice).toFixed(8));
  return {
    display_currency: booking.code,
    display_currency_ratio: booking.ratio,
    default_currency: booking.defaultCurrency,
    default_currency_symbol: booking.defaultCurrencySymbol,
    total_price: total,
    total_price_in_quoted_currency: (total * (booking.ratio ?? 1)).toFixed(2),
  };
}
