import { logFailure } from '../../../common/safeLog';
import type { FlightThunk } from '../../store';
import { selectMidScreen } from '../../store/bookingMidScreen';
import { listingActionTypes as L } from '../../store/listing/listingActionTypes';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { currentQuery, forgetCheckout } from '../checkoutRoutes';
import { contractName, isOfContract } from '../contractNames';
import { addedProtection, takeProtection } from '../payment/addedProtection';
import { isCardDeclined } from '../payment/fetchBookingStatus';
import { putAwayCheckout } from '../payment/leftovers';
import { updateCardInfo } from '../payment/methodActions';
import { forgetPaid } from '../payment/sentPurchases';
import { forgetPoints } from '../price/points/pointsRequests';
import { noteTravellersBooked } from '../travellers/rememberedPassengers';
import { sendEventsOnBookingComplete } from './bookingEvents';
import { getCarBookingStatus } from './carStatus';
import type { NextStep } from './handleBookingStatus';
import { pageAfterBooking } from './pageAfterBooking';
import { sendScreenOnBooking } from './pictures/sendScreenOnBooking';
import { isWaitedFor } from './protectionOffer';
import type { StatusAnswer, WaitQuery } from './statusAnswer';

/** Once only, with the first answer that tells of the booking. */
const reportSuccess =
  (answer: StatusAnswer, query: WaitQuery): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const { PackageTid, BookingNumber = 0, isCcd = false } = answer.Data ?? {};
    try {
      await sendScreenOnBooking(PackageTid || BookingNumber);
      void dispatch(getCarBookingStatus(query));
    } catch (error) {
      logFailure('The pictures of the checkout were not filed', error);
    }
    sendEventsOnBookingComplete(answer, state, isCcd);
  };

export const completeBooking =
  (answer: StatusAnswer, query: WaitQuery, { isLatest, tellAside }: NextStep): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const booking = answer.Data ?? {};
    const { BookingNumber, BookingGUID, IsTestBooking } = booking;
    const isDeclined = isCardDeclined(booking);
    globalThis.dataLayer?.push({ isTestBooking: IsTestBooking });
    const declined = { BookingNumber, BookingGUID, IsCcd: isDeclined };
    dispatch({ type: T.UPDATE_BOOKING_CCD_STATUS, payload: declined });
    forgetPoints();
    dispatch({ type: L.RESET_ALTERNATE_MATRIX, payload: {} });
    globalThis.ChatBotSDK?.EndToEndEvent?.('paymentDone', 'true');

    if (answer.Message === 'SUCCESS') await dispatch(reportSuccess(answer, query));
    // Paid or declined, the card is not needed any more, on whichever page the traveller is. A card typed for another
    // fare stays.
    if (isOfContract(query, selectPayment(getState()))) dispatch(updateCardInfo(null));
    if (query.checkgtm || !isLatest()) return;
    const contract = contractName(query.locatorkey, query.cid);
    const { delay, open } = pageAfterBooking(answer, query, {
      isCardDeclined: isDeclined,
      isProtected: !booking.IsInsuranceAdded && addedProtection(getState, contract) !== undefined,
      takesProtection: () => dispatch(takeProtection(contract)) && !booking.IsInsuranceAdded,
      isSkipped: () => selectMidScreen(getState()).isSkipToastShow,
    });
    const end = () => {
      // Whoever has opened another page meanwhile, or the wait of another booking, stays there, and is told.
      if (!isWaitedFor(getState(), isLatest() ? currentQuery() : query)) return tellAside?.();
      if (!isLatest()) return;
      if (!isDeclined) void putAwayCheckout();
      void noteTravellersBooked();
      open();
      if (!isDeclined) forgetPaid(query);
      forgetCheckout(query.locatorkey);
    };
    if (delay) setTimeout(end, delay);
    else end();
  };
