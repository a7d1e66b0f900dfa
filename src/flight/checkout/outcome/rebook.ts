import { logFailure } from '../../../common/safeLog';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { flightBookApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import type { CardInfo } from '../../store/payment/records';
import { currentQuery } from '../checkoutRoutes';
import { requireConnection } from '../payment/agreedTotal';
import { closeQuestion } from '../payment/checkoutCleanup';
import { runOneAttempt } from '../payment/purchaseState';
import { recordBookingStatus, recordUnanswered } from '../payment/sentBookings';
import { recordAcceptedPurchase } from '../payment/sentPurchases';
import { setLoadingClassLoader } from '../paymentActions';
import { readHotel, readServices } from '../price/purchases';
import { followBookingInBackground } from './followBooking';
import { getBookingMidscreenData } from './pollBookingStatus';
import { isWaitedFor } from './protectionOffer';

/**
 * Continues a booking after the traveller has accepted a changed price (type 0), or wants to book despite a similar
 * booking (type 3).
 */
export const rebook =
  (type: number, cardDetails: CardInfo | null = null): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    logEvent({ ...analyticsEvents.bookingPriceChange, Label: 'accepted' });
    const { locatorkey, cid, postpricechange } = currentQuery();
    const isSent = await runOneAttempt(getState, async () => {
      if (!(await dispatch(requireConnection()))) return false;
      dispatch(closeQuestion());
      await dispatch(recordAcceptedPurchase());
      const [services, hotel] = await Promise.all([readServices(getState()), readHotel(getState())]);
      const body = {
        ContractLocatorKey: locatorkey,
        XmlID: Number.parseInt(String(cid), 10),
        isAccepted_: true,
        reBookType_: type,
        isAccepted: true,
        reBookType: type,
        cardDetails,
        refundOrderId: services.sent.refundOrderId,
        selectedAncillaryList: services.sent.selectedAncillaryList,
        conversationKey: hotel.sent.conversationKey,
        crossSellItemKey: hotel.sent.crossSellItemKey,
        ForcePostPriceChange: postpricechange || globalThis.DEBUG_OPTIONS?.postpricechange || false,
      };
      // The traveller may leave now and open the same flights again, so they are recorded as being booked.
      dispatch(recordUnanswered({ locatorkey, cid }, true));
      // The wait page handles either result: it continues, or asks the same question again.
      try {
        await (await flightBookApi()).post('/rebook', body);
        dispatch(recordBookingStatus({ locatorkey, cid }, 'unknown'));
      } catch (error) {
        logFailure('No valid answer to the rebooking request', error);
        dispatch(recordUnanswered({ locatorkey, cid }, true));
      }
      return true;
    });
    if (!isSent) return;
    const isStillHere = [currentQuery(), { locatorkey, cid }].every((one) => isWaitedFor(getState(), one));
    if (isStillHere) return dispatch(getBookingMidscreenData());
    // A traveller who has opened another fare, or another booking's wait page, stays there. This request blocked the
    // book button on that page, which is released here.
    dispatch(setLoadingClassLoader(false));
    void dispatch(followBookingInBackground({ locatorkey, cid }));
  };
