import { logFailure } from '../../../common/safeLog';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { flightBookApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import type { CardInfo } from '../../store/payment/records';
import { currentQuery } from '../checkoutRoutes';
import { requireConnection } from '../payment/agreedTotal';
import { closeQuestion } from '../payment/leftovers';
import { sendOnce } from '../payment/presentPurchase';
import { noteStanding, noteUnanswered } from '../payment/sentBookings';
import { noteAccepted } from '../payment/sentPurchases';
import { setLoadingClassLoader } from '../paymentActions';
import { readHotel, readServices } from '../price/purchases';
import { getBookingMidscreenData } from './askForStatus';
import { followLeft } from './followBooking';
import { isWaitedFor } from './protectionOffer';

/** The traveller accepts a changed price (0), or books in spite of a similar booking (3). */
export const rebook =
  (type: number, cardDetails: CardInfo | null = null): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    logEvent({ ...analyticsEvents.bookingPriceChange, Label: 'accepted' });
    const { locatorkey, cid, postpricechange } = currentQuery();
    const isSent = await sendOnce(getState, async () => {
      if (!(await dispatch(requireConnection()))) return false;
      dispatch(closeQuestion());
      await dispatch(noteAccepted());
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
      // The traveller may leave now and open the same flights again: they are being booked.
      dispatch(noteUnanswered({ locatorkey, cid }, true));
      // Whatever comes of it, the wait tells: it goes on, or asks the same question again.
      try {
        await (await flightBookApi()).post('/rebook', body);
        dispatch(noteStanding({ locatorkey, cid }, 'unknown'));
      } catch (error) {
        logFailure('The new booking was not answered', error);
        dispatch(noteUnanswered({ locatorkey, cid }, true));
      }
      return true;
    });
    if (!isSent) return;
    const isStillHere = [currentQuery(), { locatorkey, cid }].every((one) => isWaitedFor(getState(), one));
    if (isStillHere) return dispatch(getBookingMidscreenData());
    // A traveller who has gone on, as to another fare or the wait of another booking, stays there. A press on its button was
    // kept waiting by this one.
    dispatch(setLoadingClassLoader(false));
    void dispatch(followLeft({ locatorkey, cid }));
  };
