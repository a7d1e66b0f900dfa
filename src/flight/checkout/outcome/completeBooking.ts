import { logFailure } from '../../../common/safeLog';
import { alertDialog } from '../../../platform/alertDialog';
import type { FlightThunk } from '../../store';
import { type BookingMidScreenData, selectMidScreen } from '../../store/bookingMidScreen';
import { listingActionTypes as L } from '../../store/listing/listingActionTypes';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { forgetCheckout, openPage, redirectToLocation } from '../checkoutRoutes';
import { updateCardInfo } from '../payment/methodActions';
import { forgetPoints } from '../price/points/pointsRequests';
import { putAwayCheckout } from '../putAwayCheckout';
import { sendEventsOnBookingComplete } from './bookingEvents';
import { getCarBookingStatus } from './carStatus';
import type { NextStep } from './handleBookingStatus';
import { sendScreenOnBooking } from './pictures/sendScreenOnBooking';
import type { StatusAnswer, WaitQuery } from './statusAnswer';

const SOON_MS = 1;
/** Leaves the traveller the time to read what the wait says. */
const READING_MS = 5000;

const ownPages = ['confirmation', 'bookingnext', 'crosssell'];

type Ending = { delay: number; open: () => void };

/** No page can show a booking without its id. */
function tellOfBooking(): void {
  openPage('/');
  alertDialog('', globalThis.iLn.PaymentResources.BookedWithoutPage);
}

/** The page that follows a booking, and when. */
function endingOf(
  { Data, RedirectURL }: StatusAnswer,
  { locatorkey, cid }: WaitQuery,
  { isCardDeclined, choice }: { isCardDeclined: boolean; choice: () => BookingMidScreenData },
): Ending {
  const { BookingGUID: guid, BookingNumber, ...booking } = Data ?? {};
  if (!guid) return { delay: 0, open: tellOfBooking };
  const openNext = () => {
    const { isInsuranceBookingNextSelected, isSkipToastShow } = choice();
    const flags = `&isInsuranceSelected=${isInsuranceBookingNextSelected}&isSkipSelected=${isSkipToastShow}`;
    openPage('/air/bookingnext', `guid=${guid}${flags}`);
  };
  if (booking.bookingNextAffirmShow || booking.bookingNextAppleShow || booking.bookingNextVenmoShow) {
    return { delay: SOON_MS, open: openNext };
  }
  if (isCardDeclined) {
    const query = `guid=${guid}&bookingNumber=${BookingNumber}&locatorKey=${locatorkey}&cid=${cid}`;
    return {
      delay: isDeclinedNatively(Data) ? SOON_MS : READING_MS,
      open: () => openPage('/air/ccdpayment', query),
    };
  }
  // The next page alone can sell the protection that was added during the wait.
  if (choice().isInsuranceBookingNextSelected) return { delay: SOON_MS, open: openNext };
  const confirmation = `/confirmationnext?guid=${guid}`;
  const follow = (address: string) => ({ delay: 0, open: () => redirectToLocation(address, ownPages) });
  if (booking.isFraudReviewBooking) return follow(confirmation);
  if (booking.bookingNextShow) return { delay: READING_MS, open: openNext };
  return follow(RedirectURL?.includes('crosssell') ? RedirectURL : confirmation);
}

const isDeclinedNatively = (booking: StatusAnswer['Data']): boolean =>
  booking?.isCcdNative === true &&
  Boolean(globalThis.torvikSetting.VersionSettings?.Codes?.includes('ff_ccd'));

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
  (answer: StatusAnswer, query: WaitQuery, { isLatest }: NextStep): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const booking = answer.Data ?? {};
    const { BookingNumber, BookingGUID, IsTestBooking, isCcd = false } = booking;
    globalThis.dataLayer?.push({ isTestBooking: IsTestBooking });
    const declined = { BookingNumber, BookingGUID, IsCcd: isCcd };
    dispatch({ type: T.UPDATE_BOOKING_CCD_STATUS, payload: declined });
    forgetPoints();
    dispatch({ type: L.RESET_ALTERNATE_MATRIX, payload: {} });
    globalThis.ChatBotSDK?.EndToEndEvent?.('paymentDone', 'true');

    if (answer.Message === 'SUCCESS') await dispatch(reportSuccess(answer, query));
    if (query.checkgtm || !isLatest()) return;
    const isCardDeclined = isCcd || isDeclinedNatively(booking);
    const choice = () => selectMidScreen(getState());
    const { delay, open } = endingOf(answer, query, { isCardDeclined, choice });
    const end = () => {
      if (!isLatest()) return;
      // The form for another card must not offer the one that was declined.
      if (isCardDeclined) dispatch(updateCardInfo(null));
      else void putAwayCheckout();
      open();
      forgetCheckout(query.locatorkey);
    };
    if (delay) setTimeout(end, delay);
    else end();
  };
