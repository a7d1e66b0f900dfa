import { startTrips } from '../../../../test/startTrips';
import { getFrequentFlyerMap } from './frequentFlyerNumbers';
import { OptionalServicesActionTypes, type ServiceLists } from './optionalServicesActions';
import { OptionalServicesReducer } from './optionalServicesReducer';
import { getMealPreferencesList } from './serviceOptions';

const offer = (...codes: string[]): ServiceLists => ({ mealPreferances: codes.map((value) => ({ value })) });

test.each([
  ['a current meal that is not offered comes first', offer('VGML', 'KSML'), 'CHML', ['CHML', 'KSML', 'VGML']],
  ['a current meal that is offered keeps its place', offer('VGML', 'KSML'), 'VGML', ['KSML', 'VGML']],
  ['all known meals are listed if the response has no offer', {}, 'CHML', ['_Default', 'KSML', 'VGML']],
  ['only the current meal is listed if none is offered', offer(), 'KSML', ['KSML']],
])('list of meals: %s', (_, payload, current, codes) => {
  const { store } = startTrips({ OptionalServicesReducer }, [], () => 'none');
  jest.replaceProperty(
    globalThis.iLn.SelfServeResources,
    'MealPreferencesLabel',
    JSON.stringify({ _Default: 'Any meal', KSML: 'Kosher', VGML: 'Vegetarian' }),
  );
  store.dispatch({ type: OptionalServicesActionTypes.SET_ANCILLARY_SERVICE_LISTS_SUCCESS, payload });
  expect(getMealPreferencesList(current).map(({ value }) => value)).toEqual(codes);
});

test.each([
  ['', {}],
  ['AA-123,DL-456-7', { AA: '123', DL: '456' }],
  ['AA-1, DL-2,AA-3', { AA: '3', ' DL': '2' }],
])('getFrequentFlyerMap reads the numbers of "%s"', (text, numbers) => {
  expect(getFrequentFlyerMap(text)).toEqual(numbers);
});
