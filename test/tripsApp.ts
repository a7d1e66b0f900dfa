/*
 * Gives the code under test a Trips app that notes commands instead of carrying them out. Each
 * note is an array such as ['updateRoute', ...arguments], in the order of the calls, and lookups
 * return fixed values.
 */
import { provideTripsApp, type TripsApp } from '../src/kit/tripsApp';

/** A Trips app that writes down what it is asked to do. It knows no booking unless told otherwise. */
export function noteTripsApp(known: Partial<TripsApp> = {}) {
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
    // Opening a web view is not noted. It returns a function that does nothing, since callers get
    // a function back.
    openWebView: () => () => {},
    setRedirectedFromBookingNext: noted('setRedirectedFromBookingNext'),
    setModalItem: noted('setModalItem'),
    reloadAllTrips: noted('reloadAllTrips'),
    callBooking: noted('callBooking'),
    ...known,
  });
  // This is the live list, so calls made later show up in it as well.
  return calls;
}
