import { provideTripsApp, type TripsApp } from '../src/kit/tripsApp';

/**
 * Provides a Trips app that only records its calls. There are no bookings, unless `known` contains functions that
 * return some.
 */
export function mockTripsApp(known: Partial<TripsApp> = {}) {
  const calls: unknown[][] = [];
  const noted =
    (name: string) =>
    (...values: unknown[]) =>
      void calls.push([name, ...values]);
  provideTripsApp({
    getBooking: () => ({}),
    getFlights: () => [],
    getTransactionGuidFromConfirmationTrip: () => '',
    getDefaultCurrecyForBooking: () => ({}),
    getFlightTripType: () => 'Unknown',
    bookingAmount: (amount) => String(amount),
    isDLocalBooking: () => false,
    eventSources: () => ({}),
    updateRoute: noted('updateRoute'),
    setActiveWebView: noted('setActiveWebView'),
    setWebViewActiveTab: noted('setWebViewActiveTab'),
    resetWebViewActiveTab: noted('resetWebViewActiveTab'),
    openWebView: () => () => {},
    setRedirectedFromBookingNext: noted('setRedirectedFromBookingNext'),
    setModalItem: noted('setModalItem'),
    reloadAllTrips: noted('reloadAllTrips'),
    callBooking: noted('callBooking'),
    ...known,
  });
  return calls;
}
