import axios from 'axios';
import { updatePortal } from '../config/startup';
import { createGtmSnippets, gtmSnippets } from './createGtmSnippets';

const myTrips = createGtmSnippets('mytrips');
const page = {
  Param: {} as Record<string, unknown>,
  populateAirSearch: jest.fn(),
  populateAirBook: jest.fn(),
};
const events: unknown[][] = [];

const flight = (from: string, to: string, day: string) => ({
  originAirportCode: from,
  originAirportName: from,
  originCountoryCode: 'US',
  destinationAirportCode: to,
  destinationAirportName: to,
  destinationCountoryCode: `of ${to}`,
  destinationCity: `city of ${to}`,
  flightDate: `2027-03-${day}T00:00:00`,
});
const criteria = (tripType: number, ...flights: ReturnType<typeof flight>[]) => ({
  numTravelers: { adults: 1, seniors: 0, children: 0, lapInfants: 0, seatInfants: 0, NumberofTravelers: 1 },
  tripType,
  seatClass: 4,
  DirectFlight: false,
  PreferredAirlines: null,
  flights,
});
const purchase = {
  Data: {
    ...{ airline: 'DL', origin: 'LAS', dest: 'LAX', numpass: 2, adults: 2, child: 0, seniors: 0 },
    ...{ infantsseat: 0, usdtotalprice: 300, totalPriceWithTax: 300, totalTax: 0, troas: 5 },
    ...{ IsSeatAdded: true, totalseatPrice: 0 },
  },
  priceDetails: { totalInsurancePrice: 100, totalPriceWithDisount: 1000 },
};

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2027, 2, 1, 15) });
  updatePortal(92);
  Object.assign(globalThis, { platform: 'web', location: { search: '' } });
  globalThis.GTMFlight = page;
  globalThis.dataLayer = [];
  globalThis.gaEventTracking = {
    eventAction: (...values) => events.push(values),
    pushEvent: () => {},
    gaTrackPageView: () => {},
    pushPageViewEvent: () => {},
  };
  globalThis.appSettings.displayRatio = '2';
  page.Param = {};
  events.length = 0;
});
afterEach(() => jest.useRealTimers());

test('on a phone, no tag-manager function has any effect', () => {
  globalThis.platform = 'native';
  const request = jest.spyOn(axios, 'post');
  for (const snippets of [gtmSnippets, myTrips]) {
    for (const operation of Object.values(snippets) as ((...values: unknown[]) => void)[]) operation();
  }
  expect(jest.getTimerCount()).toBe(0);
  expect([request.mock.calls, events, globalThis.dataLayer, page.Param]).toEqual([[], [], [], {}]);
});

test('a multi-city search is reported with the destination of its last flight', () => {
  const flights = [flight('LAS', 'LAX', '05'), flight('LAX', 'SFO', '07'), flight('SFO', 'SEA', '09')];
  gtmSnippets.GTMSnippetsListing({ criteria: criteria(4, ...flights), LowestFare: 120 });
  expect(page.Param).toMatchObject({
    TripType: 'MULTICITY',
    Destination: 'SEA',
    DesCountry: 'of SEA',
    DesCity: 'city of LAX',
    DepartureDate: '2027-03-05',
    ReturnDate: '2027-03-09',
    FlightClass: 'Premium Economy',
    listingCheapeastFare: 120,
    PortalId: 92,
  });
  expect(globalThis.dataLayer).toEqual([expect.objectContaining({ numpass: 1, userid: '-1' })]);

  page.Param = {};
  gtmSnippets.GTMSnippetsListing({ criteria: criteria(1, flights[0]!), LowestFare: 0 });
  expect(page.Param).not.toHaveProperty('ReturnDate');
  expect(page.Param).not.toHaveProperty('listingCheapeastFare');
});

test('an unreadable search is not reported, and only the flight pages call the error handler', () => {
  const onError = jest.fn();
  const broken = { criteria: criteria(1, { ...flight('LAS', 'LAX', '05'), flightDate: 'soon' }) };
  gtmSnippets.GTMSnippetsListing(broken, onError);
  myTrips.GTMSnippetsListing(broken, onError);
  jest.runAllTimers();
  expect(onError).toHaveBeenCalledTimes(1);
  expect(globalThis.dataLayer).toEqual([]);
});

test('a purchase is reported with prices as text', () => {
  gtmSnippets.TrackGAEcommEventAir(purchase);
  myTrips.TrackGAEcommEventAir(purchase);
  expect(globalThis.dataLayer).toHaveLength(1);
  jest.runAllTimers();
  expect(globalThis.dataLayer).toEqual([
    expect.objectContaining({
      troas: 5,
      totalPriceWithTax: '300.00',
      usdtotalPriceWithTax: '150.00',
      usdtotalTax: '0.00',
      airProductDetails: [
        { name: 'Flights', id: 'fl-DL', sku: 'FL-DL', price: '150.00', quantity: 2, category: 'LAS-LAX' },
        {
          name: 'Seat Selection',
          id: 'st-DL',
          sku: 'ST-DL',
          price: '0.00',
          quantity: 1,
          category: 'LAS-LAX',
        },
      ],
    }),
    expect.objectContaining({ troas: 79 }),
  ]);
});

test('the event of a purchase without prices is sent only by the flight pages', () => {
  const bare = { Data: { ...purchase.Data, totalTax: undefined } };
  myTrips.TrackGAEcommEventAir(bare);
  jest.runAllTimers();
  expect(events).toEqual([]);
  gtmSnippets.TrackGAEcommEventAir(bare);
  expect(events).toEqual([['ecommEventAir', 'Mobile Web', 'reactEcommEventAir', '', '', '']]);
  expect(globalThis.dataLayer).toEqual([]);
});

test.each([
  ['2027-03-08', 'DepartDate less than 7 days'],
  ['2027-03-09', 'DepartDate greater than 7 days'],
])('a departure on %s is reported as less or more than 7 days ahead', (day, label) => {
  gtmSnippets.TrackEventsForRecommender('Recommender', 'air', new Date(`${day}T06:00:00`));
  expect(events).toEqual([['_trackEvent', 'mWeb React App', 'Recommender', label, '', '']]);
});

test.each([
  [{ IsSucceed: true, Message: 'variation3' }, [{ Call_Flag: 4 }]],
  [{ IsSucceed: true, Message: 'variation4' }, [{ Call_Flag: 1 }]],
  [{ IsSucceed: false, Message: 'variation3' }, []],
])('the response %j to the experiment on customer calls gives the right call flag', async (data, records) => {
  const adapter = jest.fn(async (config) => ({ config, data, status: 200, statusText: '', headers: {} }));
  axios.defaults.adapter = adapter;
  gtmSnippets.BucketForCustomerCallGTM({ sid: 'x', cid: '12', locatorkey: 'k' });
  await jest.advanceTimersByTimeAsync(0);
  expect(adapter.mock.calls[0]![0]).toMatchObject({
    url: '/api/flightbook/BucketForCustomerCall',
    data: '{"sid":null,"XmlID":12,"ContractLocatorKey":"k"}',
  });
  expect(globalThis.dataLayer).toEqual(records);
});
