import type { TripsApp } from '../../../kit/tripsApp';
import { getFlightTripType } from '../../domain/booking/flightSegments';
import { getBooking } from '../../domain/booking/getBooking';
import { getDLocalStatusFromConfirmation } from '../../domain/booking/localCurrency';
import { getTransactionGuidFromConfirmationTrip } from '../../domain/booking/transactionGuid';
import { getFlights } from '../../domain/booking/tripFlights';
import { getDefaultCurrecyForBooking } from '../../domain/prices/bookingCurrency';
import { bookingAmount } from '../../domain/prices/priceDisplay';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import { getConfirmationSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { reloadAllTrips } from '../../services/lists/tripListCalls';
import { callBooking } from '../../services/openBooking/openBookingCalls';
import {
  resetWebViewActiveTab,
  setActiveWebView,
  setRedirectedFromBookingNext,
  setWebViewActiveTab,
} from '../global/globalActions';
import { setModalItem } from '../modals/modalCalls';
import { updateRoute } from '../routing/routingActions';

/** Functions of the Trips app for the component kit. The modules behind a function only run when it is first called. */
export const tripsAppForKit: TripsApp = {
  getBooking: (trip, guid) => getBooking(trip as MaybeTrip, guid),
  getFlights: (trip, guid) => getFlights(trip as MaybeTrip, guid),
  getTransactionGuidFromConfirmationTrip: (trip) => getTransactionGuidFromConfirmationTrip(trip as MaybeTrip),
  getDefaultCurrecyForBooking: (trip, guid) => getDefaultCurrecyForBooking(trip as MaybeTrip, guid),
  getFlightTripType: (tripType) => getFlightTripType(tripType),
  bookingAmount: (amount, style) => bookingAmount(amount, style),
  isDLocalBooking: (guid) => getDLocalStatusFromConfirmation(getConfirmationSelector(tripsState()), guid),

  eventSources() {
    const { FrontBookingReducer, GlobalReducer, RoutingReducer } = tripsState();
    const { fromDeeplink, deepLinkType } = RoutingReducer ?? {};
    return {
      ...GlobalReducer,
      fromDeeplink,
      deepLinkType: deepLinkType ?? undefined,
      frontBooking: FrontBookingReducer?.frontBooking,
    };
  },
  updateRoute: (screen, payload) => dispatchTrips(updateRoute(screen, payload)),
  setActiveWebView: (screen) => dispatchTrips(setActiveWebView(screen)),
  setWebViewActiveTab: (tab) => dispatchTrips(setWebViewActiveTab(tab)),
  openWebView() {
    const opened = tripsState().GlobalReducer?.activeWebview;
    return (lastTab) => {
      const { activeWebview, webViewActiveTab } = tripsState().GlobalReducer ?? {};
      if (lastTab && webViewActiveTab === lastTab) dispatchTrips(resetWebViewActiveTab());
      if (opened && activeWebview === opened) dispatchTrips(setActiveWebView());
    };
  },
  resetWebViewActiveTab: () => dispatchTrips(resetWebViewActiveTab()),
  setRedirectedFromBookingNext: (redirected) => dispatchTrips(setRedirectedFromBookingNext(redirected)),
  setModalItem: (modal, state) => setModalItem(modal, state),
  reloadAllTrips: () => reloadAllTrips(),
  callBooking: (guid) => callBooking(guid),
};
