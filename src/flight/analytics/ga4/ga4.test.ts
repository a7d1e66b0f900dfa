import type { Criteria, CriteriaFlight } from '../../store/types';
import {
  gaAddToCart,
  gaBeginCheckout,
  gaPurchase,
  gaTrackStep,
  gaViewItemDetails,
  gaViewItemList,
  type PaymentAnswer,
  setPaymentMethodGA,
} from '.';
import type { BookingStatusAnswer } from './items';
import {
  getHashTid,
  getLeadDays,
  getOndCode,
  setFamilyType,
  setFlightResult,
  setIntDom,
  setRoute,
} from './labels';

const flight = (from: string, to: string, fromCountry = 'US', toCountry = 'US') =>
  ({
    originAirportCode: from,
    originCity: `${from} city`,
    originCountoryCode: fromCountry,
    destinationAirportCode: to,
    destinationCity: `${to} city`,
    destinationCountoryCode: toCountry,
    flightDate: '2024-03-15T11:00',
  }) as CriteriaFlight;
const people = { adults: 0, seniors: 0, children: 0, lapInfants: 0, seatInfants: 0 };
type People = Partial<typeof people>;
const criteria = (given: Partial<Criteria> = {}, counts: People = { adults: 2 }) =>
  ({
    tripType: 2,
    seatClass: 1,
    flights: [flight('LAS', 'LAX')],
    numTravelers: {
      ...people,
      ...counts,
      Total: Object.values(counts).reduce((sum, count) => sum + count, 0),
    },
    PreferredAirlines: null,
    ...given,
  }) as Criteria;

let sent: [name: string, parameters: Record<string, unknown>][];
beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2024, 2, 1, 12), doNotFake: ['nextTick', 'queueMicrotask'] });
  sent = [];
  globalThis.__VQ_GA_SESSION__ = {};
  globalThis.__VQ_GA_ATTRIBUTES__ = {};
  globalThis.readCookie = async () => '61';
  globalThis.NativeUtility = {
    logGA4Event: (name, parameters) => void sent.push([name, parameters]),
  } as Partial<typeof NativeUtility> as typeof NativeUtility;
});
afterEach(() => jest.useRealTimers());

test.each<[People, string]>([
  [{ adults: 1 }, 'Solo'],
  [{ adults: 2 }, 'Couple'],
  [{ adults: 3 }, 'Small Group'],
  [{ adults: 5 }, 'Large Group'],
  [{ adults: 1, lapInfants: 1 }, 'Family'],
  [{ seniors: 2 }, 'Senior'],
  [{}, ''],
])('the party %j is reported as "%s"', (counts, label) =>
  expect(setFamilyType(criteria({}, counts))).toBe(label),
);

test.each([
  ['US', 'US', 'US-US'],
  ['US', 'CA', 'US-NA'],
  ['CA', 'US', 'US-NA'],
  ['MX', 'US', 'US-INT'],
  ['CA', 'MX', 'INT-INT'],
])('a trip from %s to %s is reported as %s', (from, to, label) => expect(getOndCode(from, to)).toBe(label));

test.each([
  [-3, '0-7'],
  [8, '8-15'],
  [30.5, '16-30'],
  [31, '30-60'],
  [61, '60+'],
])('a departure %d days ahead is reported as "%s"', (days, label) => {
  expect(getLeadDays(new Date(Date.now() + days * 86_400_000).toISOString())).toBe(label);
});

test('a search is reported with the right labels for region, route and results', () => {
  const abroad = criteria({ isInternationalSearch: true });
  expect(setIntDom(criteria())).toBe('Domestic');
  expect(setIntDom(abroad)).toBe('NonUS');
  globalThis.__VQ_GA_SESSION__ = { OriginCountry: 'MX', DestinationCountry: 'US' };
  expect(setIntDom(abroad)).toBe('DestUS');

  globalThis.torvikSetting.ApplicationSettings.AirLinesRoutes = '{"DL":"JFK-BOS","B6":"LAS-LAX"}';
  expect(setRoute(criteria({ flights: [flight('LAS', 'LAX'), flight('JFK', 'BOS')] }))).toBe('DL-JB');
  expect(setRoute(criteria({ flights: [flight('LAX', 'LAS')] }))).toBe('');

  const stops = (Code: string) => ({ DefaultFlightFilter: { NewStops: [{ Code }] } });
  expect(['0', '2', '3'].map((code) => setFlightResult(stops(code)))).toEqual([
    'Direct flights',
    'One stop flights',
    '2+ stop flights',
  ]);
  expect(setFlightResult({ ...stops('0'), SearchError: 'SearchErrorNoFlightMessage' })).toBe('No flights');
  expect([getHashTid('abc'), getHashTid('123456789')]).toEqual([96354, -1867378635]);
});

const fare: PaymentAnswer = {
  Airlines: ['DL', 'B6'],
  PriceDetails: { totalPriceWithDisount: 300 },
  EnabledOptionalServices: ['Seat', 'Lounge'],
  UpsellSelectedContractDetails: {},
  ContractDetail: {
    IsAlternateDate: true,
    PriceDetails: { MaxAllowedRedeemAmount: 5 },
    trips: [
      {
        ListOfFlight: [
          { departDate: '2024-03-15T08:00:00', arrivalDate: '2024-03-15T09:00:00' },
          { departDate: '2024-03-15T23:00:00', arrivalDate: '2024-03-16T01:00:00' },
        ],
      },
    ],
  },
};

test('a multi-city search reports the last airport and the city of the first destination', async () => {
  const flights = [flight('LAS', 'LAX'), flight('LAX', 'YVR', 'US', 'CA')];
  await gaViewItemList({
    criteria: criteria({ tripType: 4, flights }),
    TabList: [{ Title: 'Recommended', MinPrice: 99.5 }],
    contracts: [{ trips: [{ isNearByOrigin: true, isNearByDestination: true }] }],
  });
  expect(globalThis.__VQ_GA_SESSION__).toMatchObject({ Destination: 'YVR', DesCountry: 'CA' });
  expect(sent).toEqual([
    [
      'view_item_list',
      expect.objectContaining({
        product_type: 'FLIGHT',
        ond_domestic: 'US-NA',
        trip_type: 'MULTICITY',
        destination: 'LAX city',
        lead_days: 14,
        lead_weeks: '2',
        recommended_price: '99.50',
        nearby_airport: 'Org - Nearby Airport',
        propensity_score: '61',
        items: [
          { item_name: 'Flights', item_variant: 'ECONOMY', category: 'LAS city-LAX city', quantity: 1 },
        ],
      }),
    ],
  ]);

  // The next response has neither a recommended price nor fares, so the previous values remain.
  await gaViewItemList({ criteria: criteria(), TabList: [{ Title: 'Recommended', MinPrice: 0 }] });
  expect(sent[1]![1]).toMatchObject({
    recommended_price: '99.50',
    nearby_airport: 'Org - Nearby Airport',
    trip_type: 'ROUNDTRIP',
  });
  await gaViewItemList({});
  expect(sent).toHaveLength(2);
});

test('each step from the verified fare to the purchase is reported', async () => {
  await gaViewItemDetails(criteria(), fare);
  gaTrackStep('book');
  gaTrackStep('recommendedpayment');
  gaAddToCart(true, 'Baggage');
  gaAddToCart(false, 'PellmoraService');
  await gaBeginCheckout('paypal');
  setPaymentMethodGA('paypal');

  const fareLine = { item_id: 'fl-DL,B6', price: 150, category: 'LAS city-LAX city' };
  expect(sent.map(([name]) => name)).toEqual([
    'view_item',
    'add_to_cart',
    'remove_from_cart',
    'begin_checkout',
  ]);
  expect(sent[0]![1]).toMatchObject({
    price: 150,
    is_redeem: true,
    travel_start_date: '03/15/2024',
    travel_end_date: '03/16/2024',
    additional_services: 'Seat,Lounge',
    items: [fareLine, { item_id: 'st-DL,B6', category: 'LAS-LAX' }, { item_id: 'uc-DL,B6', price: 150 }],
  });
  expect(sent[1]![1]).toMatchObject({
    checkout_step: 'checkout_step_book_4',
    items: [{ item_name: 'Baggage' }],
  });
  expect(sent[2]![1]).toMatchObject({ items: [] });
  expect(sent[3]![1]).toMatchObject({ payment_type: 'paypal', items: [fareLine] });

  globalThis.appSettings.displayRatio = '2';
  const booking = {
    BookingNumber: 123456789,
    origin: 'LAS',
    dest: 'LAX',
    airline: 'DL',
    cabin: 'Economy',
    usdtotalprice: 100,
    numpass: 3,
    depdate: '2024-03-15',
    IsSeatAdded: true,
    totalseatPrice: 0,
    IsInsuranceAdded: true,
    usdtotalinsuranceprice: 10,
    isPriceDropAssistanceAdded: true,
    totalPriceDropAssistPrice: 9,
  } as BookingStatusAnswer;
  gaPurchase({ Data: booking, priceDetails: { flightPrice: { promoDiscount: -5 } } });
  gaPurchase({ Data: { ...booking, IsBaggageAdded: true } });
  const [first, second] = sent.slice(4).map(([, parameters]) => parameters);
  expect(first).toMatchObject({
    transaction_id: -1867378635,
    payment_type: 'paypal',
    lead_group: '8-15',
    discount: -5,
    items: [
      { item_id: 'fl-DL', price: 33.33, quantity: 3 },
      { item_id: 'st-DL', price: 0, quantity: 1 },
      { item_id: 'in-DL', price: 3.33, quantity: 3 },
      { item_id: 'pd-DL', price: 4.5, quantity: 1 },
    ],
  });
  expect(first).not.toHaveProperty('coupon');
  expect(second).not.toHaveProperty('items');

  // The exchange rate between this currency and the dollar is unknown.
  const selectedCurrency = { code: 'MXN', symbol: 'MX$', ratio: 1 };
  Object.assign(globalThis.appSettings, { DefaultCurrency: 'MXN', selectedCurrency, displayRatio: '1' });
  gaPurchase({ Data: booking });
  expect(sent.at(-1)![1]).not.toHaveProperty('items');
  gaPurchase({ Data: { ...booking, isPriceDropAssistanceAdded: false } });
  expect(sent.at(-1)![1]).toMatchObject({ items: [{ price: 33.33 }, { price: 0 }, { price: 3.33 }] });
});
