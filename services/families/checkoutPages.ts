import { bookings } from '../bookings/bookings';
import { airlines } from '../data/airlines';
import { type PageAction, standInPage, titleOf } from '../html';
import { plainText, Reply, route, type ServiceRequest, type ServiceState } from '../router';

// What the checkout asks beside its own services.

const welcome = {
  code: 'WELCOME20',
  amount: 20,
  type: 'welcome',
  content: [
    {
      'en-us': {
        text: 'Save 20 on your first flight',
        infoText: 'Save ## ## today',
        learnMore: 'For flights booked in the app.',
        thanksmessage: 'Your code is copied.',
        offerExpires: 'Ends soon',
      },
    },
  ],
  showUMNRCode: false,
  showGroupCode: false,
};
route('POST', '/promocodeapi/promocode', ({ hasCase }) =>
  hasCase('noPromoCode') ? new Reply(null, 204) : welcome,
);

// No screen can choose a hotel, so there is never one to choose from.
route('POST', '/inpath/api/ValidateAvailability', () => true);
route('POST', '/inpath/api/Availability', () => ({
  Data: { Packages: [], SearchDetails: { SearchKey: '' } },
}));

route('POST', '/affiliatetrackingapi/api/affiliatetracking/getaffiliates', () => ({
  TollFreeNumber: '1-888-555-0173',
}));

const comforts = ['Standard legroom', 'more legroom', 'legroom for everyone'];
route('GET', '/prod/amenities', ({ query }) =>
  Object.fromEntries(
    (query.ids ?? '')
      .split(',')
      .filter(Boolean)
      .map((id) => [id, { seatType: comforts[id.length % comforts.length] }]),
  ),
);

route('GET', '/api/Quorvel/2.0/GetAirLineName/:codes', ({ params }) => ({
  Airlines: params.codes!.split(',').map((CodeID) => ({
    CodeID,
    CodeName: airlines[CodeID.toUpperCase()]?.name ?? CodeID,
  })),
}));

const places = [
  {
    id: 'standin-1',
    number: '2200',
    street: 'Ocean Avenue',
    city: 'Santa Monica',
    state: 'CA',
    zip: '90405',
  },
  { id: 'standin-2', number: '41', street: 'Harbor Street', city: 'Boston', state: 'MA', zip: '02110' },
];
route('GET', '/maps/api/place/autocomplete/json', ({ hasCase }) => ({
  status: hasCase('noPlaces') ? 'ZERO_RESULTS' : 'OK',
  predictions: (hasCase('noPlaces') ? [] : places).map(({ id, number, street, city, state }) => ({
    place_id: id,
    description: `${number} ${street}, ${city}, ${state}, USA`,
  })),
}));
route('GET', '/maps/api/place/details/json', ({ query }) => {
  const { number, street, city, state, zip } = places.find(({ id }) => id === query.placeid) ?? places[0]!;
  const part = (type: string, long_name: string) => ({ types: [type], long_name, short_name: long_name });
  const address_components = [
    part('street_number', number),
    part('route', street),
    part('locality', city),
    part('administrative_area_level_1', state),
    part('postal_code', zip),
  ];
  return { status: 'OK', result: { address_components } };
});

route('POST', '/api/capturescreen/savescreenblob', (_, state) => plainText(`screen-${state.nextNumber()}`));
route('POST', '/api/capturescreen/savescreenhtml', () => ({}));

// The pages of the site that a booking leads to.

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

function bookingPage({ path, query }: ServiceRequest, state: ServiceState): Reply {
  const guid = query.guid ?? '';
  const booking = [...bookings(state).values()].find(
    ({ BookingGUID }) => BookingGUID.toLowerCase() === guid.toLowerCase(),
  );
  const title = titleOf(path.split('/').filter(Boolean).at(-1));
  const text = booking ? `Booking ${booking.BookingNumber} · ${booking.total.toFixed(2)}` : `Booking ${guid}`;
  return standInPage(title, text, actionsOf(guid));
}
const bookingPages = [
  '/air/bookingnext',
  '/air/ccd',
  '/confirmationnext',
  '/confirmation',
  '/remotesearch',
  '/tripnext',
  '/changemytrip',
  '/managemytrip',
  '/trip/hotels',
];
for (const path of bookingPages) route('GET', path, bookingPage);

for (const path of [
  '/air/farerules',
  '/n/Portals/air/apps/*',
  '/n/Portals/air/dynamic_deals/*',
  '/chatbot',
]) {
  route('GET', path, (request) => standInPage(titleOf(request.path.split('/').filter(Boolean).at(-1))));
}

route('GET', '/bank/verify', () =>
  standInPage('Your bank', 'Your bank has confirmed the payment. Go back to the app to finish.'),
);
