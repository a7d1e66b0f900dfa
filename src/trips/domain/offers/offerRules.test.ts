import { allowedFlowType } from '../booking/tripLists';
import { baggageAnswer, bagOption } from '../samples/sampleBaggage';
import { upcomingTrips } from '../samples/sampleTripList';
import { declinedCard, guids, hotelBooking, packageTrip, roundTrip } from '../samples/sampleTrips';
import { FlowType, TripType } from '../vocabulary/bookingKinds';
import { getCarRecommendationSearchCriteria, getValidToCity } from './carRecommendation';
import {
  isPurchasesAndRecommendationsAllowed,
  isRecommended,
  shouldLoadCars,
  shouldLoadOffers,
  showActions,
} from './offerRules';
import { showRecommendations } from './siteRecommendations';
import { getTripOptionsToBeShown } from './tripOptionsToShow';

const { AIR, HOTEL, CAR, AIRPORT_TRANSFER, BREVASSA, DYNAMIC_PACKAGE } = FlowType;
const { UPCOMING, COMPLETED, CANCELLED, NONE } = TripType;

test.each([
  [AIR, AIR, AIR],
  [BREVASSA, BREVASSA, BREVASSA],
  [AIRPORT_TRANSFER, false, AIRPORT_TRANSFER],
  [DYNAMIC_PACKAGE, false, false],
  [undefined, false, false],
])('trips of flow type %p are listed as %p, and with taxis as %p', (flowType, without, withTaxis) => {
  expect(allowedFlowType(flowType)).toBe(without);
  expect(allowedFlowType(flowType, true)).toBe(withTaxis);
});

const some = { any: 1 };

test.each([
  ['an upcoming flight', UPCOMING, AIR, false, ['cancel'], some, true],
  ['a cancelled flight', CANCELLED, AIR, false, ['refund'], some, true],
  ['a flight whose actions are loading', UPCOMING, AIR, true, [], some, true],
  ['a flight without actions', UPCOMING, AIR, false, [], some, false],
  ['a past flight', COMPLETED, AIR, true, ['cancel'], some, false],
  ['a hotel', UPCOMING, HOTEL, true, ['cancel'], some, false],
  ['a flight without its context', UPCOMING, AIR, true, ['cancel'], {}, false],
])(
  'trip actions are shown only for flights that can have them: %s',
  (_, tripType, flowType, loading, actions, context, expected) => {
    expect(showActions(some, tripType, flowType, loading, actions, context)).toBe(expected);
  },
);

test.each([
  ['an upcoming trip', {}, true, true],
  ['a trip that already has a car', { isCarAdded: true }, true, false],
  ['a trip with a declined card', { isCCD: true }, false, false],
  ['a cancelled trip', { tripType: CANCELLED }, false, false],
])('hotel and car offers are requested only for trips that can have them: %s', (_, facts, hotels, cars) => {
  const booking = { tripType: UPCOMING, isAllowed: true, isCCD: false, isCarAdded: false, ...facts };
  expect([shouldLoadOffers(booking), shouldLoadCars(booking)]).toEqual([hotels, cars]);
});

describe('recommendations', () => {
  test.each([
    ['ADDONS', [AIR, HOTEL, CAR], [UPCOMING]],
    ['HOTEL', [AIR], [UPCOMING, COMPLETED]],
    ['CAR', [AIR, HOTEL], [UPCOMING, COMPLETED]],
    ['NONE', [], []],
  ])('%s are shown only for matching bookings and trip states', (type, flows, trips) => {
    const shown = (tripType: string, flowType: number) =>
      showRecommendations(some, tripType, flowType, some, true, some, false, [], type);
    for (const flowType of Object.values(FlowType))
      for (const tripType of [UPCOMING, COMPLETED, CANCELLED, NONE])
        expect(shown(tripType, flowType)).toBe(
          (flows as number[]).includes(flowType) && (trips as string[]).includes(tripType),
        );
  });

  type Case = {
    booking?: object;
    details?: object;
    now?: boolean;
    trip?: object;
    asks?: boolean;
    offers?: object[];
    type?: string;
    veto?: boolean;
    enabled?: boolean;
    permitted?: boolean;
    local?: boolean;
  };
  test.each<[string, Case, boolean]>([
    ['an offer', {}, true],
    ['no booking', { booking: {}, now: true }, false],
    ['no offers', { offers: [] }, false],
    ['offers that are still loading', { offers: [], now: true }, true],
    ['no offers but a permission', { offers: [], permitted: true }, true],
    ['a missing permission', { asks: true, now: true }, false],
    ['a block on recommendations', { veto: true, now: true }, false],
    ['recommendations switched off', { enabled: false, permitted: true }, false],
    ['no booking details', { details: {} }, false],
    ['a hotel in a local currency', { local: true, now: true }, false],
    ['add-ons in a local currency', { local: true, type: 'ADDONS' }, true],
  ])('are shown or hidden correctly with %s', (_, one, expected) => {
    const { booking = some, details = some, trip = some, offers = [some], type = 'HOTEL' } = one;
    expect(
      isRecommended({
        type,
        booking,
        tripType: UPCOMING,
        flowType: AIR,
        trip,
        details,
        offers,
        isLoading: one.now,
        isBlocked: one.veto,
        isEnabled: one.enabled,
        needsPermission: one.asks,
        isPermitted: one.permitted,
        isDLocal: one.local,
      }),
    ).toBe(expected);
  });
});

test('purchases and recommendations are not allowed while a card is declined', () => {
  expect(isPurchasesAndRecommendationsAllowed(declinedCard, '', AIR)).toBe(false);
  expect(isPurchasesAndRecommendationsAllowed(roundTrip, '', AIR)).toBe(true);
});

test.each([
  [true, 'AVAILABLE', 'BASIC', 'seats bags boarding-pass insurance'],
  [true, 'AVAILABLE', 'UPGRADED', 'seats bags boarding-pass addons'],
  [true, 'NOT_APPLICABLE', 'NOT_PURCHASED', 'seats bags insurance addons'],
  [true, 'NOT_APPLICABLE', 'UNAVAILABLE', 'seats bags addons'],
  [false, undefined, 'BASIC', 'seats boarding-pass insurance addons'],
  [false, 'APPLICABLE', 'UPGRADED', 'seats baggage-policy boarding-pass addons'],
  [false, 'NOT_APPLICABLE', 'BASIC', 'seats baggage-policy insurance addons'],
  [false, 'NOT_APPLICABLE', 'UPGRADED', 'seats baggage-policy addons'],
])(
  'trip options with bags %p, boarding pass %p and insurance %p: %s',
  (IsBaggageAvailable, pass, insurance, expected) => {
    const options = getTripOptionsToBeShown({ ...baggageAnswer(), IsBaggageAvailable }, insurance, pass);
    expect(options).toEqual(expected.split(' ').map((name) => `${name}-trip-option`));
  },
);

test('bags are not offered when all of them are bought', () => {
  const CheckedBaggageOptions = [bagOption(1, 35, true)];
  const BaggageSegments = [{ PassengerBaggage: [{ BaggageOptionData: { CheckedBaggageOptions } }] }];
  expect(getTripOptionsToBeShown({ IsBaggageAvailable: true, BaggageSegments }, '', '')).not.toContain(
    'bags-trip-option',
  );
});

test.each([
  ['a flight', roundTrip, 812, UPCOMING, 'Los Angeles'],
  ['a package with a flight', packageTrip, 812, COMPLETED, 'Los Angeles'],
  ['a flight without a transaction', roundTrip, undefined, UPCOMING, ''],
  ['a cancelled flight', roundTrip, 812, CANCELLED, ''],
  ['a hotel', hotelBooking, 812, UPCOMING, ''],
])('car recommendations use the right destination city for %s', (_, trip, transactionId, tripType, city) => {
  expect(getValidToCity(trip, transactionId, tripType, upcomingTrips[0])).toBe(city);
});

test('the search criteria for cars contain the booking guid in both spellings', () => {
  const guid = guids.roundTrip;
  expect(
    getCarRecommendationSearchCriteria(roundTrip, guid, upcomingTrips[0], 7, 'u', 812, 2, 92, UPCOMING, AIR),
  ).toEqual({
    tid: 812,
    guid,
    Guid: guid,
    profileUserId: 7,
    uid: 'u',
    flightTripType: 2,
    portalId: 92,
    toCity: 'Los Angeles',
    transactionId: 812,
    flowType: AIR,
  });
});
