import { allowedFlowType } from '../booking/tripLists';
import { baggageAnswer, bagOption } from '../samples/sampleBaggage';
import { upcomingTrips } from '../samples/sampleTripList';
import { declinedCard, guids, hotelBooking, packageTrip, roundTrip } from '../samples/sampleTrips';
import { FlowType, TripType } from '../vocabulary/bookingKinds';
import { getCarRecommendationSearchCriteria, getValidToCity } from './carRecommendation';
import {
  areCarsSought,
  areOffersSought,
  isPurchasesAndRecommendationsAllowed,
  isRecommended,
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
])('trips of the flow %p in the lists: %p, with taxis %p', (flowType, without, withTaxis) => {
  expect(allowedFlowType(flowType)).toBe(without);
  expect(allowedFlowType(flowType, true)).toBe(withTaxis);
});

const some = { any: 1 };

test.each([
  ['an upcoming flight', UPCOMING, AIR, false, ['cancel'], some, true],
  ['a cancelled flight', CANCELLED, AIR, false, ['refund'], some, true],
  ['while loading', UPCOMING, AIR, true, [], some, true],
  ['nothing to do', UPCOMING, AIR, false, [], some, false],
  ['a past flight', COMPLETED, AIR, true, ['cancel'], some, false],
  ['a hotel', UPCOMING, HOTEL, true, ['cancel'], some, false],
  ['no context', UPCOMING, AIR, true, ['cancel'], {}, false],
])('actions of %s', (_, tripType, flowType, loading, actions, context, expected) => {
  expect(showActions(some, tripType, flowType, loading, actions, context)).toBe(expected);
});

test.each([
  ['a trip to come', {}, true, true],
  ['a trip with a car', { isCarAdded: true }, true, false],
  ['a declined card', { isCCD: true }, false, false],
  ['a cancelled trip', { tripType: CANCELLED }, false, false],
])('hotels and cars are looked for: %s', (_, facts, hotels, cars) => {
  const booking = { tripType: UPCOMING, isAllowed: true, isCCD: false, isCarAdded: false, ...facts };
  expect([areOffersSought(booking), areCarsSought(booking)]).toEqual([hotels, cars]);
});

describe('recommendations', () => {
  test.each([
    ['ADDONS', [AIR, HOTEL, CAR], [UPCOMING]],
    ['HOTEL', [AIR], [UPCOMING, COMPLETED]],
    ['CAR', [AIR, HOTEL], [UPCOMING, COMPLETED]],
    ['NONE', [], []],
  ])('%s belong to their bookings', (type, flows, trips) => {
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
    ['no offers yet, shown at once', { offers: [], now: true }, true],
    ['no offers, but permitted', { offers: [], permitted: true }, true],
    ['a permission that is missing', { asks: true, now: true }, false],
    ['a veto', { veto: true, now: true }, false],
    ['switched off', { enabled: false, permitted: true }, false],
    ['no details', { details: {} }, false],
    ['a hotel in a local currency', { local: true, now: true }, false],
    ['add-ons in a local currency', { local: true, type: 'ADDONS' }, true],
  ])('%s', (_, one, expected) => {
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

test('nothing is sold while a card is declined', () => {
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
])('bags %p, boarding pass %p, insurance %p: %s', (IsBaggageAvailable, pass, insurance, expected) => {
  const options = getTripOptionsToBeShown({ ...baggageAnswer(), IsBaggageAvailable }, insurance, pass);
  expect(options).toEqual(expected.split(' ').map((name) => `${name}-trip-option`));
});

test('bags that are all bought are not offered', () => {
  const CheckedBaggageOptions = [bagOption(1, 35, true)];
  const BaggageSegments = [{ PassengerBaggage: [{ BaggageOptionData: { CheckedBaggageOptions } }] }];
  expect(getTripOptionsToBeShown({ IsBaggageAvailable: true, BaggageSegments }, '', '')).not.toContain(
    'bags-trip-option',
  );
});

test.each([
  ['a flight', roundTrip, 812, UPCOMING, 'Los Angeles'],
  ['the flight of a package', packageTrip, 812, COMPLETED, 'Los Angeles'],
  ['no transaction', roundTrip, undefined, UPCOMING, ''],
  ['a cancelled flight', roundTrip, 812, CANCELLED, ''],
  ['a hotel', hotelBooking, 812, UPCOMING, ''],
])('where cars are recommended: %s', (_, trip, transactionId, tripType, city) => {
  expect(getValidToCity(trip, transactionId, tripType, upcomingTrips[0])).toBe(city);
});

test('the search for cars names the booking in both spellings', () => {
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
