import { writeAmount } from '../../../common/prices';
import type { Currency } from '../../../platform/globals';
import { getDLocalStatusFromConfirmation } from '../../domain/booking/localCurrency';
import {
  getDefaultCurrecyForBooking,
  getDLocalCurrencyForBooking,
} from '../../domain/prices/bookingCurrency';
import { getChosenCurrency } from '../../domain/prices/chosenCurrency';
import { getPriceDisplay } from '../../domain/prices/priceDisplay';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';

/** What prices are shown in for a host that names no currency. */
const BASE: Partial<Currency> = { code: 'USD', ratio: 1 };

/**
 * A purchase's total in the currency that the traveller sees everywhere, where it is the sum of the lines above it, and in
 * the one that he is charged in.
 */
export function chargedAmounts(
  trip: MaybeTrip,
  guid: string | undefined,
  totalPrice: number,
  totalAsShown = totalPrice,
) {
  const booking = getDefaultCurrecyForBooking(trip, guid);
  const isDLocal = getDLocalStatusFromConfirmation(trip, guid);
  const shown = isDLocal ? getDLocalCurrencyForBooking(trip, guid) : (getChosenCurrency(trip) ?? BASE);
  const isOther = !isDLocal && shown?.code !== booking.code;
  const total = getPriceDisplay(totalAsShown);
  return {
    isDLocal,
    /** The sum in a local currency is not known before its rate is. */
    isKnown: Boolean(shown),
    code: shown?.code || booking.code,
    total,
    chargeCode: booking.code,
    /** One sheet names one sum, unless there are two currencies. */
    charge: isOther ? writeAmount(totalPrice * (booking.ratio ?? 1), booking) : total,
    isOther,
  };
}
