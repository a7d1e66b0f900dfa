import { fireEvent, render, screen, within } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import type { Contract as ContractRecord, Criteria } from '../../store/types';
import { listingStore } from '../listing.fixture';
import { bannerPlaces, referralUrl } from './bannerPlaces';
import { Contract } from './Contract';
import { connection, fare, flight, returnTrip, trip } from './contract.fixture';
import type { ContractProps } from './contractProps';
import { HtmlResource } from './HtmlResource';

const texts = globalThis.iLn.ListingResources;
const draw = (element: ReactElement) => render(<Provider store={listingStore()}>{element}</Provider>);

/** Returns all text on the screen, in order. */
function read(): string {
  const words = (node: unknown): string => {
    if (node === null || node === undefined) return '';
    if (typeof node === 'string') return node;
    if (Array.isArray(node)) return node.map(words).join('');
    const { type, children } = node as { type: string; children: unknown };
    return type === 'Text' ? words(children) : `${words(children)}|`;
  };
  return words(screen.toJSON());
}

const card = (contract: ContractRecord, page: ContractProps = {}) =>
  draw(<Contract tripType={2} defaultOpaqueType={2} contract={contract} {...page} />);

test.each([
  ['A <b>x <u>y</u> z</b> B', 'A |x <u>y| z</b> B'],
  ['One <b>two</b> three<br>four<br />five', 'One |two| three\nfour\nfive'],
  ['<b>over<br/>two lines</b>', '<b>over\ntwo lines</b>'],
  ['an <i>italic</i> and a <b class="x">styled</b> word', 'an | and a | word'],
  ['Text <li>one</li> around <li><b>two</b></li> items', ' • one| • two'],
  ['<li>never closed', ''],
])('the markup of a text is rendered correctly: %s', (content, shown) => {
  render(<HtmlResource content={content} dotListView />);
  const pieces = screen
    .UNSAFE_queryAllByType('Text' as never)
    .flatMap(({ children }) => children.filter((child) => typeof child === 'string').join('') || []);
  // A list item's bullet comes before its first words.
  expect(pieces.join('|').replace(/ • \|/g, ' • ')).toBe(shown);
});

test.each([
  ['times on the same day', 2, '2025-03-04T09:05:00Z', '2025-03-04T17:30:00Z', ['09:05 am', '05:30 pm']],
  [
    'an arrival on the next day',
    2,
    '2025-03-04T19:05:00Z',
    '2025-03-05T03:30:00Z',
    ['07:05 pm', '03:30 am', 'Wed, Mar 05'],
  ],
  [
    "a time that the phone's time zone skips",
    2,
    '2025-03-09T02:30:00',
    '2025-03-09T03:30:00',
    ['02:30 am', '03:30 am'],
  ],
  ['dates without times', 3, '2025-03-04T19:05:00Z', '2025-03-05T03:30:00Z', ['Tue, Mar 04', 'Wed, Mar 05']],
  [
    'a time window during the day',
    4,
    '2025-03-04T13:30:00',
    '2025-03-04T20:00:00',
    ['9 am - 5 pm', texts.SameDayUpper],
  ],
  [
    'a time window in the evening',
    4,
    '2025-03-04T20:00:00',
    '2025-03-06T01:00:00',
    ['4 pm - 11:59 pm', texts.NextDayUpper],
  ],
  [
    'a time window at night',
    4,
    '2025-03-04T04:59:00',
    '2025-03-04T09:00:00',
    ['12 am - 8 am', texts.SameDayUpper],
  ],
  ['invalid dates', 2, 'soon', 'Invalid date', ['', '']],
])(
  'a fare card shows departure and arrival correctly: %s',
  (_, OpaqueType, departDate, arrivalDate, shown) => {
    const flights = [flight({ departDate, arrivalDate })];
    card(fare({ OpaqueType, trips: [trip({ ListOfFlight: flights })] }), {
      defaultOpaqueType: 4,
      tripType: 1,
    });
    expect(read()).toContain(`|${shown[0]}LAX|`);
    expect(read()).toContain(`|${shown[1]}JFK${shown[2] ?? ''}|`);
  },
);

test('a super-saver fare hides its airline and its exact times', () => {
  const hidden = trip({ airlineCode: 'gen', stops: 2, travelTime: '9h 0m' });
  card(fare({ OpaqueType: 4, trips: [hidden, returnTrip({ airlineCode: 'gen' })] }));
  expect(read()).toContain(`${texts.Departs} ${texts.Between} 3 pm - 11 pm`);
  expect(read()).toContain('Approximately 9h (0-2 Stops)');
  expect(read()).toContain(`${texts.Returns} ${texts.Between} 5 am - 1 pm`);
  expect(read()).toContain('(0-1 Stop)');
  expect(read()).not.toMatch(/American|07:05/);
});

test('a fare that hides its times still shows its stops in the details', () => {
  card(fare({ OpaqueType: 3, trips: [connection] }), { isPayment: true, isCapture: true });
  expect(read()).toContain(`|1 ${texts.Stop}|`);
});

test('a super-saver fare with exact times shows the date of an arrival on a later day', () => {
  const flights = [flight({ departDate: '2025-03-04T19:05:00Z', arrivalDate: '2025-03-05T03:30:00Z' })];
  card(fare({ OpaqueType: 2, trips: [trip({ ListOfFlight: flights })] }), { defaultOpaqueType: 1 });
  expect(read()).toContain('03:30 am Wed, Mar 05');
});

test.each([
  ['a regular fare', 2, { totalPriceWithDisount: 99 }],
  ['a fare that hides its times', 4, { totalPriceWithDisount: 99 }],
  ['a fare with a hidden price', 2, { hidePrice: true }],
  ['a fare whose price is not a number', 2, { totalPriceWithDisount: 'soon' as never }],
])('the checkout shows the date of each direction: %s', (_, OpaqueType, page) => {
  const leaving = (departDate: string) => ({ ListOfFlight: [flight({ departDate })] });
  const trips = [trip(leaving('2025-03-04T19:05:00')), returnTrip(leaving('2025-03-11T09:05:00'))];
  card(fare({ OpaqueType, trips }), { isPayment: true, ...page });
  expect(read()).toMatch(/Depart {2}- Tue, Mar 04.*Return {2}- Tue, Mar 11/s);
  expect(read()).not.toContain('NaN');
});

test('a trip names each operating airline once, and says if there are other airlines', () => {
  const operated = (FlightNumber: string, OperatedByText?: string) =>
    flight({ FlightNumber, OperatedBy: 'skywest', OperatedByText, AirlineCode: 'DL' });
  const flights = [operated('1', 'by skywest'), operated('2', 'by skywest'), operated('3')];
  card(fare({ trips: [trip({ ListOfFlight: flights, stops: 2 })] }), { tripType: 1 });
  expect(read().match(/skywest/g)).toHaveLength(1);
  expect(read()).toContain(`(${texts.withOthers})`);
  expect(read()).toContain('2 stops');
});

test('in the results, a tap chooses the whole fare, and a checkbox chooses only one direction', () => {
  const selectContract = jest.fn();
  const onEachWayTap = jest.fn();
  const contract = fare();
  const page = { selectContract, onEachWayTap, cntIndex: 2 };
  card(contract, page);
  const choice = { contract, cntIndex: 2, isRecommended: undefined, isRecommendedAll: undefined };
  fireEvent.press(screen.getByTestId('contract-press'));
  fireEvent.press(screen.getByTestId('currency-component'));
  expect(selectContract.mock.calls).toEqual([[choice], [choice]]);
  fireEvent.press(screen.getAllByLabelText('select')[1]!);
  expect(onEachWayTap).toHaveBeenCalledWith(1);
  expect(screen.queryByTestId('tripDetailsComponent')).toBeNull();

  // Once one direction is chosen, the checkbox takes the fare that completes the trip.
  screen.unmount();
  card(contract, { ...page, isEachWaySelected: true });
  fireEvent.press(screen.getAllByLabelText('select')[0]!);
  expect(selectContract).toHaveBeenCalledTimes(3);
  expect(read()).toContain(texts.Roundtrip);
});

test('the checkout remembers whether the details are open', () => {
  const page = { isPayment: true, cntKey: '12-K1', totalPriceWithDisount: 99 };
  const isOpen = () => screen.queryByTestId('tripDetailsComponent') !== null;
  const onScroll = jest.fn();
  card(fare(), { ...page, handleFlightDetailsScroll: onScroll });
  expect(isOpen()).toBe(false);
  fireEvent.press(screen.getByText(texts.FlightDetails));
  expect(isOpen()).toBe(true);
  expect(onScroll).toHaveBeenCalledWith(true);
  screen.unmount();
  card(fare(), page);
  expect(isOpen()).toBe(true);
  fireEvent.press(screen.getAllByText(texts.CloseFlightDetails).at(-1)!);
  screen.unmount();
  card(fare(), page);
  expect(isOpen()).toBe(false);

  // A fare that hides its times has no details to open.
  screen.unmount();
  card(fare({ OpaqueType: 4 }), { ...page, isCapture: true });
  expect(isOpen()).toBe(false);
  expect(read()).toContain(texts.LearnMore);
});

const upgrade = { IsUpgradable: true, IsFirstFlightUpgradable: true, SimiliarContractsList: [] };
const points = {
  isRedeemSubscribed: true,
  redemptionPointData: {},
  getRedeemablePoints: () => ({ savingAmount: 0 }),
};
test.each<[string, Partial<ContractRecord>, ContractProps, string | null]>([
  ['an upgrade of the outbound flight', upgrade, {}, texts.DepartureUpgrade],
  ['an upgrade of both flights', { ...upgrade, IsLastFlightUpgradable: true }, {}, texts.UpgradeAvailable],
  ['no outbound upgrade for a one-way trip', { ...upgrade, trips: [trip()] }, {}, null],
  ['no upgrade without a list of similar fares', { ...upgrade, SimiliarContractsList: undefined }, {}, null],
  ['no upgrade after one direction was chosen', upgrade, { isEachWaySelected: true }, null],
  ["that points can't pay for the fare", {}, points, texts.RewardsPointsNotApplicable],
  ['that the fare is a special deal', { OpaqueType: 3 }, {}, `${texts.SpecialDeal} `],
  ['only the flight details in the checkout', { OpaqueType: 3 }, { isPayment: true }, texts.FlightDetails],
])('the footer of a fare card shows %s', (_, contract, page, shown) => {
  card(fare(contract), page);
  const offers = [texts.DepartureUpgrade, texts.UpgradeAvailable, texts.RewardsPointsNotApplicable];
  const all = [...offers, `${texts.SpecialDeal} `, texts.FlightDetails];
  expect(all.filter((text) => screen.queryByText(text, { normalizer: String }))).toEqual(
    shown ? [shown] : [],
  );
});

test('banners appear below the fare cards that settings and response name', () => {
  const settings = globalThis.torvikSetting;
  const { VersionSettings, NativeSettings } = settings;
  const places = (banner: keyof typeof bannerPlaces, page: ContractProps = {}) =>
    Array.from({ length: 12 }, (_, cntIndex) => cntIndex).filter((cntIndex) =>
      bannerPlaces[banner]({ cntIndex, ...page }),
    );
  try {
    settings.NativeSettings = { ...NativeSettings, DynamicPromoIndex: 4 };
    const use = (Codes: unknown) => Object.assign(settings, { VersionSettings: { Codes } });
    use('listing_signup_promo##flexifare_banner##pricematch@3');
    expect(places('PromoCodeSignup', { flexiBannerIndex: 0 })).toEqual([2]);
    expect(places('PromoCodeSignup', { flexiBannerIndex: -1 })).toEqual([1]);
    expect(places('PromoCodeSignup', { userDetails: {} })).toEqual([]);
    expect(places('DovrelBanner')).toEqual([3]);
    expect(places('DovrelBanner', { selectedTrip: fare() })).toEqual([]);
    const flexiTabExist = { Title: '', Value: 'flexifare', MinPrice: 9 };
    const offer = { flexiBannerIndex: 5, flexiTabExist, selectedTab: 'all' };
    expect(places('AltNearbyBanner', offer)).toEqual([5]);
    expect(places('AltNearbyBanner', { ...offer, selectedTab: 'flexifare' })).toEqual([]);
    expect(places('AppPromoListingBanner')).toEqual([]);
    use(['pricematch@', 'listing_dynamic_promo']);
    expect(places('DovrelBanner')).toEqual([]);
    expect(places('AppPromoListingBanner')).toEqual([4]);
    use([]);
    expect(places('AppPromoListingBanner')).toEqual([]);
    use(undefined);
    expect(places('AppPromoListingBanner')).toEqual([4]);
    settings.NativeSettings = { ...NativeSettings, DynamicPromoIndex: '' as never };
    expect(places('AppPromoListingBanner')).toEqual([]);
  } finally {
    Object.assign(settings, { VersionSettings, NativeSettings });
  }
});

test('the price-match link leads back to the same search', () => {
  const way = (originAirportCode: string, destinationAirportCode: string, flightDate: string) => ({
    originAirportCode,
    destinationAirportCode,
    flightDate,
  });
  const criteria = {
    tripType: 2,
    seatClass: 1,
    numTravelers: { adults: 1, seniors: 0, children: 0, seatInfants: 0, lapInfants: 0 },
    flights: [way('JFK', 'LAX', '2025-03-05T00:00:00'), way('LAX', 'JFK', '2025-03-12T00:00:00')],
  } as Criteria;
  expect(referralUrl(criteria)).toBe(
    `${globalThis.URL_PREFIX}/air/listing?&d1=JFK&r1=LAX&dt1=03/05/25&d2=LAX&r2=JFK&dt2=03/12/25` +
      '&tripType=ROUNDTRIP&cl=ECONOMY&ad=1&se=0&ch=0&infs=0&infl=0',
  );
});

const unnamed = flight({
  DepartureAirportName: undefined,
  ArrivalAirportName: undefined,
  FlightNumber: undefined,
  Cabin: undefined,
});

test('a sold-out fare that comes without a price is shown without one', () => {
  card({ ...fare(), PriceDetails: undefined as never }, { isRecommended: true, isSoldOutContract: true });
  expect(read()).toContain('LAX');
  expect(read()).not.toContain('$');
});

test('details missing from a flight are left out together with their labels', () => {
  const contract = fare({ trips: [trip({ ListOfFlight: [unnamed] })] });
  card({ ...contract, OpaqueType: 3 });
  expect(read()).toContain('LAX to JFK | ');
  screen.unmount();
  card(contract, { isPayment: true, isCapture: true });
  expect(read()).toContain('JFK||American Airlines|Main CabinAircraft 738|');
});

test.each<[string, Partial<ContractRecord>, ContractProps, RegExp | null]>([
  ['SELECTINGNEARBY', { savingAmount: 25 }, {}, /^Save\$25\.00 with a nearby airport/],
  [
    'SELECTINGNEARBY',
    { savingAmount: 25, trips: [trip({ isNearByOrigin: true, ListOfFlight: [unnamed] })] },
    { tripType: 1 },
    /^Save\$25\.00 with a nearby airport/,
  ],
  ['SELECTINGNEARBY', { savingAmount: 0 }, { isPayment: true }, /^You saved by choosing a nearby airport/],
  ['ALTERNATENEARBY', { savingAmount: -4 }, { isPayment: true }, /^Save on other dates/],
  ['ALTERNATEDATE', { alternateDate: 'Mar 5' }, { isPayment: true }, /^Other dates: Mar 5\. These/],
  ['NEARBYCANADIAN', { savingAmount: 5 }, {}, /^Save\$5\.00 with a Canadian airport/],
  ['NEARBY', {}, { selectedTab: 'nearby' }, null],
  ['toString', {}, {}, null],
])(
  'a fare with other dates or airports shows the right notice: %s',
  (alternateMsgType, contract, page, shown) => {
    card(fare({ alternateMsgType, ...contract }), page);
    const message = read().replace(/\|/g, '');
    if (shown) expect(message).toMatch(shown);
    else expect(message).not.toMatch(/Save|saved|Other dates/);
  },
);

test('the flight details show layovers, transit visas and baggage notices between flights', () => {
  globalThis.openURL = jest.fn();
  const contract = fare({ trips: [connection, returnTrip()], IsBrevassaGuarantee: true });
  card(contract, { isPayment: true, isCapture: true });
  const details = within(screen.getByTestId('tripDetailsComponent'));
  expect(details.getAllByTestId('layover')).toHaveLength(1);
  expect(read()).toContain('Layover in: LHR - 2h 10m');
  expect(read()).toContain('9h 40m (1 Stop)');
  expect(details.getByTestId('airport-change-text')).toBeTruthy();
  expect(details.getByText(texts.MixedCabinText)).toBeTruthy();
  expect(details.getByText(texts.ZentaroProtection)).toBeTruthy();
  fireEvent.press(details.getByText(texts.TransitVisa));
  expect(globalThis.openURL).toHaveBeenCalledWith('https://visa.example/uk', texts.TransitVisa);
  fireEvent.press(details.getByText(texts.BaggageAlert), { nativeEvent: { pageY: 0 } });
  expect(read()).toContain(
    'Between your flights from Los Angeles and London to New York, please collect your bags and check them in again',
  );
});

test('each notice of a special fare expands separately', () => {
  const both = { IsFirstFlightUpgradable: true, IsLastFlightUpgradable: true };
  const contract = fare({ ...both, IsBrevassa: true, IsSRI: true });
  const page = { isPayment: true, isCapture: true, brandOrder: 0 };
  card(contract, page);
  const [deal, basic] = screen.getAllByText(texts.LearnMore);
  const event = { stopPropagation: jest.fn() };
  fireEvent.press(basic!, event);
  expect(read()).toContain(' • Seats are assigned at check-in');
  expect(read()).not.toContain(texts.ValueDealsDescription);
  fireEvent.press(deal!, event);
  expect(read()).toContain(texts.ValueDealsDescription);
  expect(screen.getAllByText(texts.Less)).toHaveLength(2);
  screen.unmount();
  card(contract, { ...page, brandOrder: undefined });
  expect(screen.getAllByText(texts.LearnMore)).toHaveLength(1);
});

test('the review step shows the included bags for each direction', () => {
  const baggageAllowanceData = [
    {
      Allowances: [{ Type: 2, Quantity: 1, Description: ['40 x 30 x 20 cm'] }],
      CheckedBagAllowances: [{ Quantity: 1, Description: ['23 kg/50 lb', ''] }],
      BaggageLink: 'http://aa.example/bags',
      BaggageCarrier: 'AA',
      BaggageCarrierName: 'American',
    },
    { CheckedBagAllowances: [{ Quantity: 2 }, { Quantity: 0 }] },
  ];
  const page = { isPayment: true, isCapture: true, baggageAllowanceData };
  globalThis.openURL = jest.fn();
  card(fare(), { ...page, baggageAllowanceABTest: 'true' });
  const read1 = read();
  for (const text of ['1 Personal item', '0 Carry-on bags', '1 Checked Bag', '23 kg', '2 Checked bags']) {
    expect(read1).toContain(text);
  }
  fireEvent.press(screen.getByText('American baggage policy'));
  expect(globalThis.openURL).toHaveBeenCalledWith('https://aa.example/bags', expect.any(String));
  screen.unmount();
  card(fare(), { ...page, baggageAllowanceABTest: 'false' });
  expect(read()).not.toContain('Checked');
});
