import { startTrips, type TripsAnswer } from '../../../../test/startTrips';
import { settled } from '../../../../test/waiting';
import { setPurchasesAndRecommendationsAllowed } from '../../shell/global/globalActions';
import { GlobalReducer } from '../../shell/global/globalReducer';
import { UpcomingBookingCardReducer } from '../homeCard/homeCardReducer';
import { getAncillariesData } from './ancillaryActions';
import { callUpcomingAncillary, setAncillary } from './ancillaryCalls';
import { AncillarySaga } from './ancillaryEffects';
import { AncillaryReducer } from './ancillaryReducer';

const service = (ServiceTypeCode: number, ServiceType: string, Propensity: number, Selected = false) => ({
  ServiceTypeCode,
  ServiceType,
  Propensity,
  Selected,
  TotalAmount: 10,
});

const answer = {
  OptionalServices: [
    service(10, 'Insurance', 0.2, true),
    service(15, 'InsuranceUpgrade', 0.4),
    service(220, 'BlueRibbonBag', 0.7),
    service(70, 'AutomatedCheckIn', 0),
  ],
  AncillaryPropensityList: { BaggagePropensity: 0.5, SeatMapPropensity: 0.6 },
};

function start(reply: TripsAnswer) {
  const slices = { AncillaryReducer, UpcomingBookingCardReducer, GlobalReducer };
  return startTrips(slices, [AncillarySaga], () => reply);
}

test('the response is split into purchased, offered and most likely ancillaries', async () => {
  const { store, types } = start([200, answer]);
  store.dispatch(getAncillariesData({ transactionID: 1, flowType: 1 }, (result) => setAncillary(1, result)));
  await settled();
  expect(types().slice(1)).toEqual([
    'FETCH_ANCILLARIES',
    'SET_PROPENSITY_VALUES',
    'UPDATE_PURCHASED_ANCILLARIES',
    'UPDATED_RECOMMENDED_ANCILLARIES',
    'SHOW_PURCHASED_TRIP_ADD_EXTRAS',
    'UPDATE_INSURANCE_STATE',
    'UPDATE_ANCILLARIES',
  ]);
  const slice = store.getState().AncillaryReducer!;
  expect(slice).toMatchObject({ insuranceState: 'BASIC', loader: false });
  expect(slice.purchasedAncillaries.map(({ id }) => id)).toEqual([10]);
  expect(slice.recommendedAncillaries[0]?.id).toBe(220);
  expect(slice.propensityReference?.map(({ type, value }) => [type, value])).toEqual([
    ['AutomatedCheckIn', 1],
    ['BlueRibbonBag', 0.7],
    ['Seat', 0.6],
    ['Baggage', 0.5],
    ['InsuranceUpgrade', 0.4],
  ]);
});

test('the home card does not recommend check-in, and keeps the add-ons of the open booking', async () => {
  const { store } = start([200, answer]);
  callUpcomingAncillary(1);
  await settled();
  const { UpcomingBookingCardReducer: card, AncillaryReducer: open } = store.getState();
  expect(card?.upcomingPropensityReference?.map(({ type }) => type)).toEqual([
    'BlueRibbonBag',
    'Seat',
    'Baggage',
    'InsuranceUpgrade',
  ]);
  expect(open?.propensityReference).toBeUndefined();
});

test('no ancillaries are offered when purchases are not allowed', async () => {
  const { store } = start([200, answer]);
  store.dispatch(setPurchasesAndRecommendationsAllowed(false));
  setAncillary(1, { statusCode: 200, response: { OptionalServices: [service(10, 'Insurance', 1)] } });
  expect(store.getState().AncillaryReducer).toMatchObject({
    recommendedAncillaries: [],
    insuranceState: 'UNAVAILABLE',
  });
});

test.each<[string, TripsAnswer, string | undefined]>([
  ['an empty response', [204], 'Not getting ancillaries data.'],
  ['a missing network connection', 'none', 'Network Error'],
  ['a server error', [500, { Message: 'Out of order' }], 'Out of order'],
  ['a response without offers', [200, {}], undefined],
])('the right error is stored for %s', async (_, reply, error) => {
  const { store } = start(reply);
  store.dispatch(getAncillariesData({ transactionID: 1 }));
  await settled();
  expect(store.getState().AncillaryReducer).toMatchObject({ loader: false, error });
});
