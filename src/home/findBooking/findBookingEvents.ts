import type { EventRecord } from '../../platform/globals';

const event = (Action: string): EventRecord => ({
  Category: 'myTrips',
  Action,
  Label: '',
  Providers: ['ga', 'qx'],
});

export const myTripsEmailEnteredEvent = event('email_entered');
export const myTripsEmailEnteredItineraryCTAEvent = event('email_entered_itinerary_cta_click');
export const myTripsNoBookingEmailEvent = event('no_bookings_found');
export const myTripsLoginCTAEvent = event('login_cta_click');
export const myTripsListEvent = event('list_shown');
export const myTripsEmailItineraryCTAEvent = event('email_itinerary_cta_click');
export const xrwCardClickEvent = event('card_click');
export const xrwEmptyTripEvent = event('empty_trip');
export const xrwEmptyTripCTAEvent = event('empty_trip_cta_click');
