import { bookingPage } from '../bookings/bookingPage';
import { airlines } from '../data/airlines';
import { seatColumns } from '../data/seatColumns';
import { standInPage, titleOf } from '../html';
import { plainText, Reply, route } from '../router';

// Requests of the checkout to other services than its own.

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

// The list of hotels is always empty, since no screen can select one.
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

// The site's pages that follow a booking.

const bookingPages = [
  '/air/bookingnext',
  '/air/ccd',
  '/confirmationnext',
  '/confirmation',
  '/tripnext',
  '/changemytrip',
  '/managemytrip',
  '/trip/hotels',
];
for (const path of bookingPages) route('GET', path, bookingPage);

route('GET', '/n/portals/air/apps/self_serve/seat_columns.json', () => seatColumns);
route('GET', '/n/common/fonts/fonts.css', () => new Reply('', 200, { 'content-type': 'text/css' }));
for (const path of ['/air/farerules', '/n/Portals/air/apps/*', '/n/Portals/air/dynamic_deals/*']) {
  route('GET', path, (request) => standInPage(titleOf(request.path.split('/').filter(Boolean).at(-1))));
}

route('GET', '/bank/verify', () =>
  standInPage('Your bank', 'Your bank has confirmed the payment. Go back to the app to finish.'),
);
