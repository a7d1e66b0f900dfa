/*
 * Installs a Trips app whose lookups give fixed, mostly empty answers and whose commands are
 * written to a list, each as its name followed by its arguments. The returned list keeps growing,
 * so a test can read it after later calls.
 */
import { provideTripsApp, type TripsApp } from '../src/kit/tripsApp';

/**
 * Provides a Trips app that only records its calls. There are no bookings, unless `known` contains functions that
 * return some.
 */
export function mockTripsApp(known: Partial<TripsApp> = {}) {
  const calls: unknown[][] = [];
  const record =
    (name: string) =>
    (...values: unknown[]) =>
      void calls.push([name, ...values]);
  // `known` is spread last, so its functions replace the defaults. A command replaced this way is
  // no longer recorded.
  provideTripsApp({
    getBooking: () => ({}),
    getFlights: () => [],
    getTransactionGuidFromConfirmationTrip: () => '',
    getDefaultCurrecyForBooking: () => ({}),
    getFlightTripType: () => 'Unknown',
    bookingAmount: (amount) => String(amount),
    isDLocalBooking: () => false,
    eventSources: () => ({}),
    updateRoute: record('updateRoute'),
    setActiveWebView: record('setActiveWebView'),
    setWebViewActiveTab: record('setWebViewActiveTab'),
    resetWebViewActiveTab: record('resetWebViewActiveTab'),
    openWebView: () => () => {},
    setRedirectedFromBookingNext: record('setRedirectedFromBookingNext'),
    setModalItem: record('setModalItem'),
    reloadAllTrips: record('reloadAllTrips'),
    callBooking: record('callBooking'),
    ...known,
  });
  return calls;
}
