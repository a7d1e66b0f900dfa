import { startTrips, type TripsAnswer } from '../../../../test/startTrips';
import { settled } from '../../../../test/waiting';
import { roundTrip } from '../../domain/samples/sampleTrips';
import { resetConfirmation } from '../confirmation/confirmationActions';
import { updateOptionalServices } from './optionalServicesActions';
import { callSpecialServiceRequestsAvailablity } from './optionalServicesCalls';
import { OptionalServicesSaga } from './optionalServicesEffects';
import { OptionalServicesReducer } from './optionalServicesReducer';
import { getContractDetailsFromConfirmation, validUpdateOptionalServiceRequest } from './serviceChanges';
import { MealPreferencesLabel, SpecialRequestsLabel } from './serviceCodes';
import { getSpecialRequestsFeedbackV2 } from './serviceFeedback';

const blank = [{ code: 'BA', value: '' }];

test.each([
  ['a different meal', ['_Default', '', blank], ['VGML', '', blank], true],
  ['the same meal', ['VGML', '', blank], ['VGML', '', blank], false],
  ['a wheelchair request', ['', 'WCHR', blank], ['', '_Default', blank], true],
  ['a blank frequent flyer number', ['', '', [{ code: 'BA', value: '  ' }]], ['', '', blank], false],
  ['a frequent flyer number', ['', '', [{ code: 'BA', value: '12' }]], ['', '', blank], true],
] as const)(
  '%s can be saved only if it changes the booking (chosen: %p)',
  (_, [meal, request, entries], [oldMeal, oldRequest, before], expected) => {
    expect(validUpdateOptionalServiceRequest(meal, request, entries, oldMeal, oldRequest, before)).toBe(
      expected,
    );
  },
);

test('every meal and assistance code has a label', () => {
  const labels = [...Object.values(MealPreferencesLabel), ...Object.values(SpecialRequestsLabel)];
  expect([labels.length, labels.every(Boolean)]).toEqual([34, true]);
  expect(MealPreferencesLabel.VLML).toBe('Veg/Lacto-ovo');
});

test('an airline is listed once for each system that sold its flights', () => {
  const flights = ['UA 7', 'UA 7', 'UA 8', 'BA 7'].map((name) => {
    const [airlineCode, engine] = name.split(' ');
    return { airlineCode, engine };
  });
  const trip = { bookings: [{ flowType: 1, data: { contract: { trips: [{ flights }] } } }] };
  expect(getContractDetailsFromConfirmation(trip)).toHaveLength(3);
  expect(getContractDetailsFromConfirmation(roundTrip)).toHaveLength(1);
});

test('a response with an error message counts as a failure, whatever its data', () => {
  const texts = (message: string) => getSpecialRequestsFeedbackV2({}, message, 'MEAL_PREFERENCE');
  expect(texts('')).toMatchObject({ failure: false, text: expect.stringMatching(/passed your meal/) });
  expect(texts('Status 500')).toMatchObject({ failure: true, text: expect.stringMatching(/couldn't save/) });
});

test('late service data of one booking is not stored for the next one', async () => {
  let answer = () => {};
  const late = new Promise<TripsAnswer>((done) => (answer = () => done([200, { wheelchair: true }])));
  const { store } = startTrips({ OptionalServicesReducer }, [OptionalServicesSaga], () => late);
  callSpecialServiceRequestsAvailablity();
  await settled();
  store.dispatch(resetConfirmation());
  answer();
  await settled();
  expect(store.getState().OptionalServicesReducer?.specialServiceRequestsAvailability).toEqual({});
});

test('a service change without a passenger is not sent', async () => {
  const slices = { OptionalServicesReducer };
  const { store, requests } = startTrips(slices, [OptionalServicesSaga], () => [200, {}]);
  store.dispatch(updateOptionalServices({ transactionID: 8 }));
  await settled();
  expect(requests).toHaveLength(0);
  expect(store.getState().OptionalServicesReducer).toMatchObject({
    optionalServicesUpdateLoader: false,
    optionalServicesUpdateError: 'Invalid Request',
  });
});
