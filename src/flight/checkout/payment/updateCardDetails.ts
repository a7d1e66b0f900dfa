import { analyticsEvents } from '../../analytics/flightEvents';
import { addAttribute, logEvent, logGA4Event } from '../../analytics/logEvent';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import { cardInfoApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { selectMidScreen } from '../../store/bookingMidScreen';
import { selectDeclinedCardBooking } from '../../store/ccdUpdateCard';
import { tellBookError } from '../bookError';
import { currentQuery, forgetCheckout, openPage, redirectToLocation } from '../checkoutRoutes';
import { setLoadingClassLoader } from '../paymentActions';
import { putAwayCheckout } from '../putAwayCheckout';
import type { BookRequest } from './bookRequest';

type CardAnswer = string | { data?: unknown; Data?: unknown } | null;

const REFUSALS = 'ccdapistatuscount';
/** The book error after a card that could not be put in the place of a declined one. */
export const CARD_NOT_CHANGED = 'CARD_NOT_CHANGED';
/** The bank's confirmation takes a moment to reach the page that follows. */
const PAUSE_MS = 5000;

const isAccepted = (answer: CardAnswer): boolean =>
  answer === 'OK' || (typeof answer === 'object' && (answer?.data === 'OK' || answer?.Data === 'OK'));

const pause = () => new Promise((resolve) => setTimeout(resolve, PAUSE_MS));

/** Of a card that is refused twice the confirmation page takes care. */
async function countRefusal(): Promise<void> {
  if ((await getDataFromSessionStorage(REFUSALS)) !== '1') {
    await saveInSessionStorage(REFUSALS, '1');
    return;
  }
  const { guid } = currentQuery();
  if (!guid) return;
  await saveInSessionStorage(REFUSALS, null);
  redirectToLocation(`/confirmationnext?guid=${guid}`);
}

/** Gives a booking whose card was declined another card. */
export const updateCardDetails =
  ({ xmlid, contractLocatorKey, paymentDetails }: BookRequest): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { BookingNumber, BookingGUID } = selectDeclinedCardBooking(getState());
    const isForced = Boolean(globalThis.DEBUG_OPTIONS?.forceccdsuccess);
    const body = {
      xmlId: xmlid,
      contractLocatorKey,
      bookingNumber: BookingNumber,
      guid: BookingGUID,
      paymentDetails,
      forceUpdateCcdSuccess: isForced,
    };
    let answer: CardAnswer;
    try {
      const options = { timeout: 60_000, handlesSessionEnd: true };
      answer = (await cardInfoApi().post<CardAnswer>('updateCardDetails', body, options)).data;
    } catch {
      answer = null;
    }
    if (isForced || isAccepted(answer)) {
      addAttribute('ccdapistatus', 'success');
      logEvent(analyticsEvents.ccdCardUpdateSuccessNative);
      logGA4Event('ccd', 'card_update_success');
      await putAwayCheckout();
      await pause();
      const { isInsuranceBookingNextSelected: isProtected } = selectMidScreen(getState());
      openPage('/air/bookingnext', `guid=${BookingGUID}${isProtected ? '&isInsuranceSelected=true' : ''}`);
      forgetCheckout(contractLocatorKey);
      return;
    }
    addAttribute('ccdapistatus', answer ? 'failure' : 'exception');
    if (answer) await countRefusal();
    dispatch(tellBookError(CARD_NOT_CHANGED));
    dispatch(setLoadingClassLoader(false));
  };
