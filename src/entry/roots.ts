import type { ComponentType } from 'react';
import { App } from '../flight/app/App';
import { EmailItinerary, GetUserDetails, MyBookings } from '../flight/app/FindBooking';
import { HomeSearch } from '../flight/app/HomeSearch';
import { HomeWebPage } from '../flight/app/HomeWebPage';
import { HomeTripCard } from '../home/tripCard/HomeTripCard';
import { App as TripsApp } from '../trips/shell/app/TripsRoot';

/** The name under which the host registers the script layer, and the name that it displays. */
export const appIdentity = { name: 'digital', displayName: 'Zentaro' };

/** The components that a host can mount, by name. A root's code is loaded when it is first mounted. */
export const roots: Readonly<Record<string, () => ComponentType>> = {
  App: () => App,
  Widget: () => HomeSearch,
  ExternalScreen: () => HomeWebPage,
  Trips: () => TripsApp,
  UpcomingTripCard: () => HomeTripCard,
  XRWGetUserDetails: () => GetUserDetails,
  XRWEmailItineraryScreen: () => EmailItinerary,
  XRWMyBookingsScreen: () => MyBookings,
};
