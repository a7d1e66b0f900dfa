/*
 * Answers requests for the page that a booking leads to. A confirmation page whose guid belongs to
 * a known trip lists the itinerary and links to the trip; anything else gets a plain page with the
 * booking's number and total. Both pages also carry links and messages for trying out the app's
 * reactions, built from the same guid.
 */
import { forTesting, type PageAction, standInPage, titleOf } from '../html';
import type { Reply, ServiceRequest, ServiceState } from '../router';
import { tripOfGuid, withAdded } from '../trips/bookings';
import { itineraryLines } from '../trips/itinerary';
import { textsFor } from '../trips/texts';
import { bookings } from './bookings';
import { signedInPerson } from './member';

/** Every message and link with which such a page can control the app, so that each can be tried out. */
const actionsOf = (guid: string): PageAction[] => [
  {
    label: 'Open the baggage fees',
    message: { msg: 'open', url: '/info/baggage-fees', title: 'Baggage fees' },
  },
  { label: 'The card was declined', message: 'ccd:true' },
  { label: 'Open a link', message: { type: 'OPEN_LINK', data: '/info/terms' } },
  { label: 'To hotels and cars', href: `/tripnext/?guid=${guid}` },
  { label: 'Change the trip', href: `/changemytrip?guid=${guid}` },
  { label: 'Search for hotels', href: '/trip/hotels' },
];

export function bookingPage(request: ServiceRequest, state: ServiceState): Reply {
  const { path, query } = request;
  const guid = query.guid ?? '';
  const testActions = forTesting(actionsOf(guid));
  // An unknown guid also ends in the plain page, because no trip is found for it.
  const trip = path.startsWith('/confirmationnext') ? tripOfGuid(guid, request, state) : undefined;
  if (trip) {
    const texts = textsFor(request);
    // For guests the host opens the page that finds a booking by e-mail address.
    const label = signedInPerson(request, state) ? texts.toTrip : texts.findTrip;
    const toTrip = { label, href: `/tripnext/${trip.guid}` };
    const lines = withAdded(trip, state).flatMap((one) => itineraryLines(one, texts));
    return standInPage(texts.booked, lines, [toTrip], testActions);
  }
  // The guid is compared without regard to case, since it comes from the URL.
  const booking = [...bookings(state).values()].find(
    ({ BookingGUID }) => BookingGUID.toLowerCase() === guid.toLowerCase(),
  );
  // Empty parts are dropped, so a trailing slash does not matter: `/a/b/` gives `b`.
  const title = titleOf(path.split('/').filter(Boolean).at(-1));
  const text = booking ? `Booking ${booking.BookingNumber} · ${booking.total.toFixed(2)}` : `Booking ${guid}`;
  const toConfirmation = { label: 'To the confirmation', href: `/confirmationnext?guid=${guid}` };
  return standInPage(title, text, [toConfirmation], testActions);
}
