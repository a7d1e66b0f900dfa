import { writeAmount } from '../../../../common/money/prices';
import type { Currency } from '../../../../platform/globals';
import { getBooking } from '../../../domain/booking/getBooking';
import { getDLocalStatusFromConfirmation } from '../../../domain/booking/localCurrency';
import { getAllTransactions, paidTotal, type ReceiptLine } from '../../../domain/payments/receiptLines';
import { type BookingCurrency, getDefaultCurrecyForBooking } from '../../../domain/prices/bookingCurrency';
import { getChosenCurrency } from '../../../domain/prices/chosenCurrency';
import { sumAsShown } from '../../../domain/prices/priceDisplay';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';

export type ReceiptCurrency = {
  booking: BookingCurrency;
  /** Currency of the receipt: the one that the traveller chose in the host's app, or the one that was charged. */
  shown: Currency;
};

export function getReceiptCurrency(trip: MaybeTrip, guid?: string): ReceiptCurrency {
  const booking = getDefaultCurrecyForBooking(trip, guid);
  const chosen = getChosenCurrency(trip);
  const shown = getDLocalStatusFromConfirmation(trip, guid) ? booking : chosen;
  return { booking, shown: { code: 'USD', symbol: '$', ratio: 1, ...shown } };
}

export const isCurrencyChanged = ({ booking, shown }: ReceiptCurrency) => shown.code !== booking.code;

/** A line with its own currency symbol keeps it. */
export function receiptAmount(line: ReceiptLine, currency: ReceiptCurrency): string {
  const { code, symbol, ratio } = isCurrencyChanged(currency) ? currency.shown : currency.booking;
  const value = line.amount * ((line.convertWhenCurrencyChanged ?? true) ? (ratio ?? 1) : 1);
  const money = line.currency
    ? { symbol: line.currency, code: line.currency === '$' ? 'USD' : code }
    : { symbol, code };
  return `${value < 0 ? '-' : ''}${writeAmount(Math.abs(value), money, { groups: 'device' })}`;
}

/** Returns the lines with a total that matches them as displayed, because each line is rounded by itself. */
export function receiptGroups(
  trip: MaybeTrip,
  guid: string | undefined,
  { ratio }: Currency,
): ReceiptLine[][] {
  const groups = getAllTransactions(trip, guid);
  const amounts = groups.flat().flatMap(({ type, amount }) => (type === 'TITLE' ? [] : [amount]));
  return groups.map((lines) =>
    lines.map((line) =>
      line.type === 'TITLE' ? { ...line, amount: sumAsShown(line.amount, amounts, ratio) } : line,
    ),
  );
}

/**
 * Returns the amount charged to the card, in the currency of the booking. On a receipt in pesos, a bare "$" would be
 * read as pesos, so the currency code is added.
 */
function chargedTotal(trip: MaybeTrip, guid: string | undefined, currency: ReceiptCurrency): string {
  const { booking } = currency;
  const total = receiptGroups(trip, guid, booking).at(-1)?.at(-1);
  if (!total) return '';
  const text = receiptAmount(total, { booking, shown: booking });
  return isCurrencyChanged(currency) && text.startsWith('$') ? `${text} ${booking.code}` : text;
}

/** Returns the values that the notes below a receipt can insert. */
export function getNoteValues(trip: MaybeTrip, guid: string | undefined, currency: ReceiptCurrency) {
  const { booking } = currency;
  const total = paidTotal(getBooking(trip, guid).invoice ?? undefined);
  return {
    display_currency: booking.code,
    display_currency_ratio: booking.ratio,
    default_currency: booking.defaultCurrency,
    default_currency_symbol: booking.defaultCurrencySymbol,
    total_price: total,
    charged_total: chargedTotal(trip, guid, currency),
    total_price_in_quoted_currency: writeAmount(total * (booking.ratio ?? 1), { symbol: '' }),
  };
}
