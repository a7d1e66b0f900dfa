import { writeAmount } from '../../../common/prices';
import type { Currency } from '../../../platform/globals';
import { getDLocalStatusFromConfirmation } from '../../domain/booking/localCurrency';
import {
  getDefaultCurrecyForBooking,
  getDLocalCurrencyForBooking,
} from '../../domain/payments/bookingCurrency';
import { getPriceDisplay } from '../../domain/prices/priceDisplay';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';

/** A purchase's total in the currency that the traveller sees everywhere, and in the one that he is charged in. */
export function chargedAmounts(trip: MaybeTrip, guid: string | undefined, totalPrice: number) {
  const booking = getDefaultCurrecyForBooking(trip, guid);
  const isDLocal = getDLocalStatusFromConfirmation(trip, guid);
  const chosen: Partial<Currency> | null | undefined = isDLocal
    ? getDLocalCurrencyForBooking(trip, guid)
    : globalThis.selfServeParentReducers?.globalSettingsReducer?.selectedCurrency;
  const charge = writeAmount(totalPrice * (booking.ratio ?? 1), booking);
  const isOther = Boolean(chosen) && chosen?.code !== booking.code;
  const shown = chosen ? getPriceDisplay(totalPrice) : charge;
  return {
    isDLocal,
    /** The sum of a local currency is not known before its rate is. */
    isKnown: !isDLocal || Boolean(chosen),
    code: chosen?.code || booking.code,
    total: shown,
    chargeCode: booking.code,
    /** One sheet names one sum, unless there are two currencies. */
    charge: isOther && !isDLocal ? charge : shown,
    isOther: isOther && !isDLocal,
  };
}
