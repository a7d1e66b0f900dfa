/*
 * Renders simple pages in place of the web screens of the site and serves the host's home card.
 * Most pages share one pattern: check the address, find the booking for the title, display the
 * query and offer actions. An action may carry a change, which reaches changeTrip through the POST
 * route and yields the guid to continue with. Searches are chains of pages: flows holds their
 * order, searchPage links to the next one under /shop, and the /shop route recovers the step from
 * the address.
 */
import { bookingPage } from '../bookings/bookingPage';
import { signedInPerson } from '../bookings/member';
import { escapeHtml, type PageAction, standInPage, titleOf } from '../html';
import { type Reply, route, type ServiceRequest, type ServiceState } from '../router';
import { kindOf, spanOf, tripOfGuid, tripsOf } from '../trips/bookings';
import { type Change, changeTrip } from '../trips/changes';
import { checkAddress } from '../trips/checkAddress';
import { homeCard } from '../trips/homeCard';
import { textsFor } from '../trips/texts';

// Requests that only the stand-ins make: the host, for the card on its home screen, and the pages that change a
// booking.

route('GET', '/hostapi/trip', (request, state) => {
  const person = signedInPerson(request, state);
  const upcoming = person ? tripsOf(person.Email, request, state) : [];
  // Takes the earliest upcoming trip, leaving out those whose row names a portal. Without any, or
  // without a signed-in person, next is undefined and the answer is null.
  const [next] = upcoming
    .filter((trip) => kindOf(trip) === 'Upcoming' && !trip.row.portal)
    .sort((a, b) => spanOf(a).from.localeCompare(spanOf(b).from));
  return next ? homeCard(next, textsFor(request)) : null;
});
route<Change & { guid?: string }>('POST', '/hostapi/trip', (request, state) => {
  const { body, complain } = request;
  const trip = tripOfGuid(body.guid, request, state);
  if (!trip) complain(`there is no booking "${body.guid}"`);
  // Returns the guid that results from the change, which may differ from the one sent, as the
  // exchange in the chat expects. An unknown guid comes back as it was.
  return { guid: trip ? changeTrip(trip, body, state) : body.guid };
});

/**
 * The guid comes from the query unless a caller passes it, as pages do that receive it in the path
 * or under another name. A page opened without a guid is no reason to complain, but a guid that
 * matches no booking is.
 */
function bookingTitle(request: ServiceRequest, state: ServiceState, guid = request.query.guid): string {
  const trip = guid ? tripOfGuid(guid, request, state) : undefined;
  if (guid && !trip) request.complain(`there is no booking "${guid}"`);
  return trip ? `Booking ${trip.number}` : 'No booking';
}

const queryLines = ({ query }: ServiceRequest) =>
  Object.entries(query).flatMap(([name, value]) => (value ? [`${name}: ${value}`] : []));

// The chat

const chatIntent = (label: string, message = '', what?: Change['what']) => ({ label, message, what });
/**
 * An entry with a third argument first changes the booking and then sends its event, with "{guid}"
 * replaced by the guid that the change returned. Entries without one only send the event.
 */
const intents = [
  chatIntent('Customer In Queue'),
  chatIntent('Agent Joined'),
  chatIntent('Agent Left'),
  chatIntent('New Messages', 'Hello, this is Mia. How can I help?'),
  chatIntent('Modification'),
  chatIntent('Cancellation'),
  chatIntent('Sched change'),
  chatIntent('CCD'),
  chatIntent('Minimize Chat To End'),
  chatIntent('CancellationStatus', 'Completed', 'cancel'),
  chatIntent('NewExchangeGuid', '{guid}', 'exchange'),
  chatIntent('CustomerAcceptedOptionsAtChatbot_event', '', 'acceptChange'),
  chatIntent('BookingCancelledAtChatbot_event', '', 'cancel'),
];

/**
 * Sends the event that the app listens for. Only the event's own properties reach the app, so `data` is assigned
 * directly.
 */
const chatScript = `
function tell(name, message) {
  var event = new Event('selfserveEventListener');
  event.data = { IntentName: name, message: message };
  window.dispatchEvent(event);
}
function show(event) {
  var data = event.detail || event.data;
  if (data) document.getElementById('told').textContent = typeof data === 'string' ? data : JSON.stringify(data);
}
['message', 'triggerIntent', 'endChat'].forEach(function (name) { window.addEventListener(name, show); });
document.querySelectorAll('[data-intent]').forEach(function (button) {
  button.onclick = function () {
    var intent = button.dataset.intent, message = button.dataset.said;
    if (!button.dataset.what) return tell(intent, message);
    changeTrip(button.dataset.what, function (guid) { tell(intent, message.replace('{guid}', guid)); });
  };
});`;

route('GET', '/chatbot', (request, state) => {
  const { query, hasCase } = request;
  const guid = query.guid ?? '';
  checkAddress(request, 'chse');
  const buttons = intents.map(({ label, message, what }) => {
    // In this case the button reports "Failure" and carries no change, so the booking stays as it
    // was.
    const fails = label === 'CancellationStatus' && hasCase('cancelFails');
    // The script sends the event at once if this is empty, which also covers a chat opened without
    // a guid. The JSON has to be escaped, because its quotes would otherwise end the attribute.
    const change = what && guid && !fails ? escapeHtml(JSON.stringify({ guid, what })) : '';
    const text = escapeHtml(fails ? 'Failure' : message);
    return `<button type="button" data-intent="${label}" data-said="${text}" data-what="${change}">${label}</button>`;
  });
  const links: PageAction[] = [
    { label: 'Pay with a new card', href: `/ccdv1/?guid=${guid}` },
    { label: 'To my trip', href: `/tripnext/${guid}` },
  ];
  return standInPage(
    `Chat · ${bookingTitle(request, state)}`,
    queryLines(request),
    links,
    `<div class="header">Our chat</div><div class="widget"><p id="told"></p>${buttons.join('')}` +
      `<button type="button" id="endChat">End the chat</button></div><script>${chatScript}</script>`,
  );
});

route('GET', '/ccdv1', (request, state) => {
  const { guid = '' } = request.query;
  checkAddress(request);
  // Both actions lead to the same page, but only the first changes the booking on the way.
  const href = `/confirmationnext?guid=${guid}`;
  return standInPage(
    bookingTitle(request, state),
    'Your bank declined the card of this booking. Pay with another one to keep it.',
    [
      { label: 'Pay with a new card', href, change: { guid, what: 'card' } },
      { label: 'Later', href },
    ],
  );
});

// Taxis, hotels and cars for a trip

/** Converts "05:30 PM" to "17:30:00". */
function clockOf(text = ''): string {
  // AM or PM may be missing: "9:05" then keeps its hour and becomes "09:05:00". Text that does not
  // match at all becomes "00:00:00".
  const [, hour = '0', minutes = '00', half] = /^(\d+):(\d\d) ?([AP]M)?$/i.exec(text) ?? [];
  // The remainder turns 12 into 0 before PM adds 12, so "12:15 AM" becomes "00:15:00" and "12:15
  // PM" becomes "12:15:00".
  const hours = (Number(hour) % 12) + (half?.toUpperCase() === 'PM' ? 12 : 0);
  return `${String(half ? hours : hour).padStart(2, '0')}:${minutes}:00`;
}

route('GET', '/vqnap/airporttransfer/list', (request, state) => {
  const { query, complain } = request;
  checkAddress(request, 'source');
  const { pguid = '', pickupname, dropoffname, pickupdate = '', pickuptime, returndate, returntime } = query;
  for (const [name, value] of Object.entries(query)) {
    // Finds values that were missing in the app and turned into words when the address was put
    // together.
    if (/^(undefined|null|NaN)$/.test(value)) complain(`${name} is "${value}"`);
  }
  const at = `${pickupdate}T${clockOf(pickuptime)}`;
  // Comparing as text works because clockOf pads the hour and the dates are expected with the year
  // first: "2030-05-04T09:00:00" sorts before "2030-05-04T17:30:00". A ride without a return date
  // skips the check.
  if (returndate && `${returndate}T${clockOf(returntime)}` < at) complain('the return is before the pick-up');
  // A missing, zero or non-numeric pax leaves the number of passengers undefined.
  const ride = { from: pickupname, to: dropoffname, at, passengers: Number(query.pax) || undefined };
  return standInPage(bookingTitle(request, state, pguid), queryLines(request), [
    { label: 'Book', href: `/tripnext/${pguid}`, change: { guid: pguid, what: 'taxi', ride } },
  ]);
});

/** The pages of each search in the order of a booking. */
const flows = {
  hotel: [
    '/hotel/listing',
    '/vqnap/hotels?x=1',
    '/secure.booking?step=guest',
    '/secure.booking',
    '/hotel/confirmation',
  ],
  car: ['/cars/list/', '/cars/payment/', '/cars/confirmation'],
  package: ['/rooms', '/flights', '/cars', '/payment', '/midscreen', '/confirmation'],
};

/** Actions that any page of the site may offer beside its own purpose. The app must handle each of them. */
const commonActions: PageAction[] = [
  { label: 'Sign in', message: { msg: 'open_signin' } },
  { label: 'Help', href: '//content.zentaro.example/info/help' },
  { label: 'Home', href: '/' },
];
/**
 * The title changes three seconds after the script runs, so an app that reads it only once keeps
 * the old one.
 */
const pageQuirks =
  '<a href="/info/terms" target="_blank">Terms in a new window</a>' +
  "<script>setTimeout(function(){document.title='Still here · '+document.title},3000)</script>";

/**
 * The step -1 stands for the search itself, so Next leads to the first page of the flow. For a
 * car, step 0 is titled as page 1 and leads to "/shop/cars/payment/". The last step has no
 * successor and offers only the common actions.
 */
function searchPage(request: ServiceRequest, kind: keyof typeof flows, step = -1): Reply {
  checkAddress(request);
  const next = flows[kind][step + 1];
  const title = step < 0 ? `Search: ${kind}` : `${titleOf(kind)}, page ${step + 1}`;
  const actions = next ? [{ label: 'Next', href: `/shop${next}` }, ...commonActions] : commonActions;
  return standInPage(title, queryLines(request), actions, pageQuirks);
}

const kindOfPackage = ({ query }: ServiceRequest) => (query.pkgtype ? 'package' : undefined);

route('GET', '/remotesearch', (request, state) => {
  const { t, flow, guid = '', SelectedCar: car } = request.query;
  // The order of these tests matters: t wins over pkgtype, so a request with both t=h and a
  // package type opens the hotel search.
  if (t === 'h') return searchPage(request, 'hotel');
  if (t === 'c') return searchPage(request, 'car');
  if (kindOfPackage(request)) return searchPage(request, 'package');
  // Whatever is left goes to the booking page, except for tripattach, which adds to an existing
  // booking. There, a flow of "car" books a car, and a missing or different flow books a hotel.
  if (t !== 'tripattach') return bookingPage(request, state);
  checkAddress(request, 'source');
  const head = '<header>The site’s own header</header><div class="headNavSpace">&nbsp;</div>';
  return standInPage(
    bookingTitle(request, state),
    queryLines(request),
    [
      { label: 'Open outside', message: { msg: 'open' } },
      {
        label: 'Book',
        href: `/tripnext/${guid}`,
        change: { guid, what: flow === 'car' ? 'car' : 'hotel', car },
      },
    ],
    head,
  );
});
route('GET', '/vacationpackages', (request) => searchPage(request, 'package'));
route('GET', '/vacationpackages/*', (request) => searchPage(request, 'package'));

route('GET', '/shop/*', (request) => {
  // The query is put back after the prefix is removed, because two steps of the hotel flow differ
  // only in it: "/secure.booking?step=guest" comes before "/secure.booking".
  const address = `${request.path.replace(/^\/shop/i, '')}${request.search && `?${request.search}`}`;
  for (const kind of Object.keys(flows) as (keyof typeof flows)[]) {
    // The whole address has to match, including its case and query, so one additional parameter
    // leads to "No such page". The first kind that contains the address wins, so an address should
    // appear in only one flow.
    const step = flows[kind].indexOf(address);
    if (step >= 0) return searchPage(request, kind, step);
  }
  return standInPage('No such page', address, commonActions);
});

// Pages that only display what they were opened with

route('GET', '/tripnext/:guid', (request, state) =>
  standInPage(bookingTitle(request, state, request.params.guid), 'The app shows this trip itself.'),
);
for (const path of [
  '/travel/*',
  '/tarnveil/*',
  '/explore/:from/:to',
  '/vqnap/*',
  '/customersupport',
  '/flights/*',
]) {
  route('GET', path, (request) => {
    // Empty parts are dropped, so a slash at the end does not matter: "/travel/rome/" takes its
    // title from "rome".
    const name = request.path.split('/').filter(Boolean).at(-1);
    return standInPage(titleOf(name), [request.path, ...queryLines(request)]);
  });
}
