import { startTrips, type TripsAnswer } from '../../../../test/startTrips';
import { settled } from '../../../../test/waiting';
import { getTripAddExtras } from './tripAddActions';
import { TripAddExtrasSaga } from './tripAddEffects';
import { TripAddExtrasReducer } from './tripAddReducer';

const offer = (...categories: string[]): TripsAnswer => [
  200,
  { Offer: { Products: categories.map((ProductCategory) => ({ ProductCategory })) } },
];

test.each<[string, TripsAnswer, string, boolean, string | undefined]>([
  ['one product', offer('ESIM'), 'shown esim_shown', true, undefined],
  [
    'two delay protections',
    offer('SmartDelay', 'FLIGHT_DELAY_PROTECTION'),
    'shown smart_delay_shown buy_as_bundle_shown',
    true,
    undefined,
  ],
  ['an empty offer', offer(), '', false, undefined],
  ['no offer', [200, {}], 'api_failure', false, 'No Response for Trip Add API'],
])('the right extras are offered for a response with %s', async (_, answer, told, shown, error) => {
  const events: string[] = [];
  globalThis.ombrixManger = { logEvent: (name) => void events.push(name) };
  const { store, requests } = startTrips({ TripAddExtrasReducer }, [TripAddExtrasSaga], () => answer);
  store.dispatch(getTripAddExtras({ TransactionGuid: 'g', RequestedSource: 1 } as object));
  await settled();
  globalThis.ombrixManger = undefined;
  expect(requests[0]?.body).toMatchObject({ TransactionGuid: 'g', RequestedSource: 14, SourceApp: 4 });
  expect(events.map((name) => name.replace('self_serve_trip_add_extras_', '')).join(' ')).toBe(told);
  expect(store.getState().TripAddExtrasReducer).toMatchObject({
    loader: false,
    showTripAddDetails: shown,
    error,
  });
});
