/*
 * Tests the airline services of a passenger through `PersonCard`, with the actual reducer and saga
 * and canned answers to the requests. `open` sets up the store, loads the availability, renders
 * the card and opens the request sheet. Each test then works on the sheet as a user would and
 * checks what is shown or saved.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { startTrips } from '../../../../../../test/startTrips';
import { settled } from '../../../../../../test/waiting';
import { SelfServeResources } from '../../../../../data/resources/fr-ca/SelfServeResources';
import { MealNames } from '../../../../../data/resources/fr-ca/tableTexts';
import { callSpecialServiceRequestsAvailablity } from '../../../../services/optionalServices/optionalServicesCalls';
import { OptionalServicesSaga } from '../../../../services/optionalServices/optionalServicesEffects';
import { OptionalServicesReducer } from '../../../../services/optionalServices/optionalServicesReducer';
import { PersonCard } from '../PersonCard';

const press = (id: string) => fireEvent.press(screen.getByTestId(id));
/**
 * The frequent-flyer inputs are the last two form fields on the screen, in the order of
 * `uniqueAirlines`: index 0 is DL and index 1 is AA. A form field added after them would break
 * this.
 */
const numbers = () => screen.getAllByTestId('form-field').slice(-2);

/**
 * `available` sets all three flags alike. `isRefused` is asked at every request, so a test can
 * change the answer between two loads.
 */
async function open(person: object, available = true, isRefused = () => false) {
  const flags = { meals: available, wheelchair: available, frequent_flyer: available };
  const { store } = startTrips({ OptionalServicesReducer }, [OptionalServicesSaga], () =>
    isRefused() ? [500, { Message: 'Down' }] : [200, flags],
  );
  // Comes after `startTrips`, so that the store and the saga are there to handle it.
  callSpecialServiceRequestsAvailablity();
  const onSave = jest.fn();
  render(
    <Provider store={store}>
      <PersonCard
        person={person}
        legend="Traveler"
        services={{ index: 0, uniqueAirlines: ['DL', 'AA'], onSave }}
      />
    </Provider>,
  );
  // Lets the answer arrive and the card update before the sheet is opened.
  await act(settled);
  press('pax0-special-request');
  return onSave;
}

test('meal, assistance and frequent flyer number are saved in one request', async () => {
  const onSave = await open({ firstName: 'Ana', specialRequest: 'WCHR', freqFlightNo: 'DL-4' });
  // The assistance already on file is no change, so there is nothing to submit yet.
  expect(screen.getByTestId('pax0-special-request-modal-submit')).toBeDisabled();
  press('meal-preference-touchable');
  fireEvent.press(screen.getByText('Kosher'));
  fireEvent.changeText(numbers()[1]!, ' 98 ');
  press('pax0-special-request-modal-submit');
  // WCHR is sent again although only the meal was picked, so the request holds both services. The
  // typed ' 98 ' arrives trimmed as 'AA,98'. Nothing was typed for DL, and its entry carries no
  // number even though 'DL-4' is on file. The initial meal is undefined because the person had
  // none.
  expect(onSave).toHaveBeenCalledWith(
    expect.objectContaining({ firstName: 'Ana' }),
    { sSRRequestTypeList: [1, 3, 2], servicesList: ['WCHR', 'KSML'], fFNoInput: ['DL,', 'AA,98'] },
    expect.objectContaining({ mealPreferenceValue: 'KSML', initMealPreferenceValue: undefined }),
  );
});

test('meals and assistance are shown in French for a French traveller', async () => {
  // The replacement inherits from the current `iLn` and overrides two tables only, so all other
  // texts stay available. It must be in place before `open`, since the card reads its texts while
  // rendering.
  const inFrench = [
    jest.replaceProperty(globalThis, 'culture', 'fr-CA'),
    jest.replaceProperty(
      globalThis,
      'iLn',
      Object.assign(Object.create(globalThis.iLn), { SelfServeResources, MealNames }),
    ),
  ];
  await open({ firstName: 'Ana', specialRequest: 'WCHR' });
  expect(screen.getByText(/\| Fauteuil roulant/)).toBeTruthy();
  press('meal-preference-touchable');
  for (const name of ['Aucune préférence', 'Casher']) expect(screen.getByText(name)).toBeTruthy();
  // These globals outlive the test, so they are put back for the tests that follow.
  for (const each of inFrench) each.restore();
});

test('nothing can be edited or submitted when the airlines accept no requests', async () => {
  // The request succeeds here and all flags are false, unlike the failed load in the next test.
  // The form is shown, but locked.
  await open({ firstName: 'Ana' }, false);
  expect(numbers().map(({ props }) => props.editable)).toEqual([false, false]);
  expect(screen.getByTestId('pax0-special-request-modal-submit')).toBeDisabled();
});

test('services that failed to load show an error and can be loaded again', async () => {
  // Read through the closure at each request: the first load gets a 500, and the reload after the
  // change gets the flags.
  let isDown = true;
  await open({ firstName: 'Ana' }, true, () => isDown);
  expect(screen.getByTestId('services-not-loaded')).toBeTruthy();
  isDown = false;
  fireEvent.press(screen.getByText(globalThis.iLn.SelfServeResources.DefaultFallbackReload));
  await act(settled);
  expect(screen.queryByTestId('services-not-loaded')).toBeNull();
  // Editable inputs show that the flags of the second load reached the form, beyond the error
  // merely disappearing.
  expect(numbers().map(({ props }) => props.editable)).toEqual([true, true]);
});
