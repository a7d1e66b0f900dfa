import { quietly } from '../../../common/reportEvent';
import { logFailure } from '../../../common/safeLog';
import type { FlightThunk } from '../../store';
import { selectMidScreen } from '../../store/bookingMidScreen';
import { listingActionTypes as L } from '../../store/listing/listingActionTypes';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { currentQuery, forgetCheckout } from '../checkoutRoutes';
import { contractName, isOfContract } from '../contractNames';
import { addedProtection, clearAddedProtection } from '../payment/addedProtection';
import { clearCheckoutStorage } from '../payment/checkoutCleanup';
import { isCardDeclined } from '../payment/fetchBookingStatus';
import { updateCardInfo } from '../payment/methodActions';
import { forgetPaidPurchase } from '../payment/sentPurchases';
import { clearPointsCache } from '../price/points/pointsRequests';
import { markTravellersBooked } from '../travellers/rememberedPassengers';
import { sendEventsOnBookingComplete } from './bookingEvents';
import { getCarBookingStatus } from './carStatus';
import type { NextStep } from './handleBookingStatus';
import { pageAfterBooking } from './pageAfterBooking';
import { sendScreenOnBooking } from './pictures/sendScreenOnBooking';
import { isWaitedFor } from './protectionOffer';
import type { StatusAnswer, WaitQuery } from './statusAnswer';

/**
 * Sends the screenshots and analytics events of a booking. Runs only for the first response that confirms the booking.
 */
const reportSuccess =
  (answer: StatusAnswer, query: WaitQuery): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const { PackageTid, BookingNumber = 0, isCcd = false } = answer.Data ?? {};
    try {
      await sendScreenOnBooking(PackageTid || BookingNumber);
      void dispatch(getCarBookingStatus(query));
    } catch (error) {
      logFailure('Failed to send the screenshots of the checkout', error);
    }
    sendEventsOnBookingComplete(answer, state, isCcd);
  };

export const completeBooking =
  (
    answer: StatusAnswer,
    query: WaitQuery,
    { isLatest, notifyInBackground }: NextStep,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const booking = answer.Data ?? {};
    const { BookingNumber, BookingGUID, IsTestBooking } = booking;
    const isDeclined = isCardDeclined(booking);
    globalThis.dataLayer?.push({ isTestBooking: IsTestBooking });
    const declined = { BookingNumber, BookingGUID, IsCcd: isDeclined };
    dispatch({ type: T.UPDATE_BOOKING_CCD_STATUS, payload: declined });
    clearPointsCache();
    dispatch({ type: L.RESET_ALTERNATE_MATRIX, payload: {} });
    quietly(() => globalThis.ChatBotSDK?.EndToEndEvent?.('paymentDone', 'true'));

    if (answer.Message === 'SUCCESS') await dispatch(reportSuccess(answer, query));
    // The card data is no longer needed, whether the card was charged or declined. A card entered for another fare is
    // kept.
    if (isOfContract(query, selectPayment(getState()))) dispatch(updateCardInfo(null));
    if (query.checkgtm || !isLatest()) return;
    const contract = contractName(query.locatorkey, query.cid);
    const { delay, open } = pageAfterBooking(answer, query, {
      isCardDeclined: isDeclined,
      isProtected: !booking.IsInsuranceAdded && addedProtection(getState, contract) !== undefined,
      takesProtection: () => dispatch(clearAddedProtection(contract)) && !booking.IsInsuranceAdded,
      isSkipped: () => selectMidScreen(getState()).isSkipToastShow,
    });
    const end = () => {
      // A traveller who has opened another page, or another booking's wait page, stays there and is notified instead.
      if (!isWaitedFor(getState(), isLatest() ? currentQuery() : query)) return notifyInBackground?.();
      if (!isLatest()) return;
      if (!isDeclined) void clearCheckoutStorage();
      void markTravellersBooked();
      open();
      if (!isDeclined) forgetPaidPurchase(query);
      forgetCheckout(query.locatorkey);
    };
    if (delay) setTimeout(end, delay);
    else end();
  };
