import { type PageAction, standInPage, titleOf } from '../html';
import type { Reply, ServiceRequest, ServiceState } from '../router';
import { tripOfGuid } from '../trips/bookings';
import { itineraryLines } from '../trips/itinerary';
import { textsFor } from '../trips/texts';
import { bookings } from './bookings';

/** Everything that such a page can say to the app, so that each of its answers can be tried. */
const actionsOf = (guid: string): PageAction[] => [
  {
    label: 'Open the baggage fees',
    message: { msg: 'open', url: '/info/baggage-fees', title: 'Baggage fees' },
  },
  { label: 'The card was declined', message: 'ccd:true' },
  { label: 'Open a link', message: { type: 'OPEN_LINK', data: '/info/terms' } },
  { label: 'To the confirmation', href: `/confirmationnext?guid=${guid}` },
  { label: 'To hotels and cars', href: `/tripnext/?guid=${guid}` },
  { label: 'Change the trip', href: `/changemytrip?guid=${guid}` },
  { label: 'Search for hotels', href: '/trip/hotels' },
];

/** A page of the site that a booking leads to. The confirmation says what was booked. */
export function bookingPage(request: ServiceRequest, state: ServiceState): Reply {
  const { path, query } = request;
  const guid = query.guid ?? '';
  const trip = path.startsWith('/confirmationnext') ? tripOfGuid(guid, request, state) : undefined;
  if (trip) {
    const texts = textsFor(request);
    const toTrip = { label: 'To my trip', href: `/tripnext/${trip.guid}` };
    return standInPage(texts.booked, itineraryLines(trip, texts), [toTrip, ...actionsOf(guid)]);
  }
  const booking = [...bookings(state).values()].find(
    ({ BookingGUID }) => BookingGUID.toLowerCase() === guid.toLowerCase(),
  );
  const title = titleOf(path.split('/').filter(Boolean).at(-1));
  const text = booking ? `Booking ${booking.BookingNumber} · ${booking.total.toFixed(2)}` : `Booking ${guid}`;
  return standInPage(title, text, actionsOf(guid));
}
