import { askExperiment } from '../../../common/askExperiment';
import { SPANISH_PORTAL } from '../../../common/tables/portals';
import { confirmationApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import type { BookingNextData } from '../../store/bookingNext';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { currentQuery, redirectToLocation } from '../checkoutRoutes';

const isOn = async (experiment: string) => (await askExperiment(experiment, 'false')) === 'true';

/**
 * Loads the booking for the page that sells further extras for it. Resolves to false if the page's address names no
 * booking, or one that the service does not know. In the second case, the confirmation page opens instead.
 */
export const getBookingData =
  (): FlightThunk<Promise<false | { status: true; loadSeatmapSDK: boolean; loadBaggageSDK: boolean }>> =>
  async (dispatch) => {
    const { guid } = currentQuery();
    if (!guid) return false;
    const { data } = await confirmationApi().post<BookingNextData | null>('/GetConfirmationData', undefined, {
      timeout: 60_000,
      showLoader: true,
      headers: { bookingGuid: guid },
    });
    if (!data) {
      const site = globalThis.PORTAL_ID === SPANISH_PORTAL ? '/es-us' : '';
      redirectToLocation(`${site}/confirmationnext/?guid=${guid}`);
      return false;
    }
    const isInApp = 'ReactNativeWebView' in globalThis;
    const sdkSwitches = {
      loadSeatmapSDK: await isOn('load_seatmap_sdk_on_confirmation'),
      loadBaggageSDK: (await isOn('load_baggage_sdk_on_confirmation')) && !isInApp,
    };
    const { BookedOn: bookedon, BookingNumber: bookingNumber, IsNewCardPayment } = data;
    const bookingNextData = { ...data, isNewCardBooking: Boolean(IsNewCardPayment) };
    dispatch({
      type: T.UPDATE_BOOKINGNEXT_DATA,
      payload: { ...sdkSwitches, bookingNextData, guid, bookedon, bookingNumber },
    });
    return { status: true, ...sdkSwitches };
  };
