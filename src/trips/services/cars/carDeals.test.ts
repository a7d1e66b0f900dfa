import { startTrips, type TripsAnswer } from '../../../../test/startTrips';
import { settled } from '../../../../test/waiting';
import { callCarDeals } from './carCalls';
import { CarSaga } from './carEffects';
import { getPreviewCars } from './carOffers';
import { CarReducer } from './carReducer';

const request = {
  transactionId: 812,
  guid: 'g',
  toCity: 'Boston',
  flowType: 1,
  flightTripType: 2,
  portalId: 92,
};

async function load(search: TripsAnswer, deals: TripsAnswer = [200, { CarAvails: [{}] }]) {
  const trips = startTrips({ CarReducer }, [CarSaga], ({ url }) =>
    url.includes('getdeals') ? deals : search,
  );
  callCarDeals(request);
  await settled();
  return { ...trips, cars: trips.store.getState().CarReducer };
}

test('the car search uses the criteria from the service, with defaults for missing ones', async () => {
  const { cars, requests } = await load([200, { DriverAge: 0, DriverCountry: 'CA', PickupDateTime: 'then' }]);
  expect(requests[0]?.url).toMatch(
    /CrossSellV1\/GetSearchCriteria\?transactionId=812&requestedFlowType=CAR&Source=self_serve$/,
  );
  expect(requests[1]?.body).toMatchObject({
    DriverAge: 30,
    DriverCountry: 'CA',
    PickupDateTime: 'then',
    AffiliateCode: null,
    LandingPageTrackingCode: 'self_serve',
    FlightTransactionId: 812,
    FlightTripType: 2,
    FlowType: 1,
    NumberOfVisibleColumn: 3,
  });
  expect(requests[1]?.headers).toMatchObject({
    PortalID: '92',
    Conversationkey: 'g',
    Initiatesearch: 'true',
  });
  expect(cars).toMatchObject({ cars: { CarAvails: [{}], TransactionId: 812 }, carLoader: false });
});

test.each<[string, TripsAnswer, object]>([
  [
    'a response without cars',
    [200, {}],
    { cars: { CarAvails: [], TransactionId: 812 }, carError: undefined },
  ],
  ['a server error', [500, {}], { cars: undefined, carError: "We couldn't load rental cars in Boston" }],
  [
    'a missing network connection',
    'none',
    { cars: undefined, carError: "We couldn't load rental cars in Boston" },
  ],
])('the result of a car search is stored correctly for %s', async (_, deals, expected) => {
  expect((await load([200, {}], deals)).cars).toMatchObject(expected);
});

test('without search criteria no cars are requested and no error is shown', async () => {
  const { cars, requests } = await load([500, {}]);
  expect([requests.length, cars?.carError, cars?.cars]).toEqual([1, undefined, undefined]);
});

test('a car without a price is not offered', () => {
  const [unpriced, priced] = [undefined, 39.5].map((CarRateToDisplay) => ({
    RateDetailsInRequestedCurrency: { CarPrice: { CarRateToDisplay } },
  }));
  expect(getPreviewCars([{}, unpriced!, priced!])).toEqual([priced]);
});
