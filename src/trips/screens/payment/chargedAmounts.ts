import { writeAmount } from '../../../common/money/prices';
import type { Currency } from '../../../platform/globals';
import { getDLocalStatusFromConfirmation } from '../../domain/booking/localCurrency';
import {
  getDefaultCurrecyForBooking,
  getDLocalCurrencyForBooking,
} from '../../domain/prices/bookingCurrency';
import { getChosenCurrency } from '../../domain/prices/chosenCurrency';
import { getPriceDisplay } from '../../domain/prices/priceDisplay';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';

/** Currency of the prices if the host names none. */
const BASE: Partial<Currency> = { code: 'USD', ratio: 1 };

/**
 * Returns the total of a purchase in two currencies: the one in which the traveller sees all prices, where the total is
 * the sum of the lines above it, and the one that is charged.
 */
export function chargedAmounts(
  trip: MaybeTrip,
  guid: string | undefined,
  totalPrice: number,
  totalAsShown = totalPrice,
) {
  const booking = getDefaultCurrecyForBooking(trip, guid);
  const isDLocal = getDLocalStatusFromConfirmation(trip, guid);
  const shownCurrency = isDLocal
    ? getDLocalCurrencyForBooking(trip, guid)
    : (getChosenCurrency(trip) ?? BASE);
  const isOther = !isDLocal && shownCurrency?.code !== booking.code;
  const total = getPriceDisplay(totalAsShown);
  return {
    isDLocal,
    /** False for a local currency whose exchange rate is not loaded yet. */
    isKnown: Boolean(shownCurrency),
    code: shownCurrency?.code || booking.code,
    total,
    chargeCode: booking.code,
    /** Same as `total` unless the currencies differ, so that one sheet never shows two amounts in one currency. */
    charge: isOther ? writeAmount(totalPrice * (booking.ratio ?? 1), booking) : total,
    isOther,
  };
}
