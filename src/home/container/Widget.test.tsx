/*
 * Mounts the home screen's search and checks which tab ends up selected, given the host's globals,
 * the stored last search or a press. Each test writes globals and storage before openForm, because
 * the widget takes the host's tab in its first render and starts reading storage on mount. The
 * globals are shared by the tests.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { pause } from '../../../test/waiting';
import { waitForFrame } from '../../common/async/waitForFrame';
import { getDataFromLocalStorage, saveInLocalStorage } from '../../search/client/widgetStorage';
import { openForm } from '../openForm.fixture';
import { Widget } from './Widget';

const texts = () => globalThis.iLn.WidgetResources;
const settings = () => globalThis.torvikSetting.ApplicationSettings;
/**
 * Throws if no such tab is drawn, so each use also checks that the tab is offered.
 */
const tab = (name: string) => screen.getByRole('tab', { name });

afterEach(() => {
  globalThis.SearchFeatures = undefined;
  // The first test switches cars off, and the last one needs the Cars tab to press.
  settings().EnableCar = true;
});

// Only a stored tab that is known and offered reaches the store. Cars are off and TRAINS matches
// no row, so both keep the initial Flights and dispatch nothing, hence undefined.
test.each([
  ['HOTELS', 'Hotels', 'hotels'],
  ['CARS', 'Flights', undefined],
  ['TRAINS', 'Flights', undefined],
])('after a last search for %s, the home screen opens the tab %s', async (last, name, told) => {
  settings().EnableCar = false;
  await saveInLocalStorage('lastSearch', last);
  const { store } = await openForm(<Widget />);
  // The last tab is read only after the first frame.
  await act(async () => {
    await waitForFrame();
    // Goes through the same two waits as the mount effect, so that its state update falls inside
    // act.
    await getDataFromLocalStorage('lastSearch');
  });
  expect(tab(name)).toBeSelected();
  expect(screen.queryByRole('tab', { name: 'Cars' })).toBeNull();
  expect(store.getState().homeActivityReducer.WidgetSelect).toBe(told);
});

// The host's name is upper-cased before the lookup: "cars" finds CARS, while "TRAINS" finds no row
// and becomes FLIGHTS.
test.each([
  ['cars', 'Cars'],
  ['Trains', 'Flights'],
])('with "%s" as the host\'s default tab, the home screen opens %s', async (wanted, name) => {
  globalThis.SearchFeatures = { defaultWidgetTab: wanted as 'CARS' };
  await openForm(<Widget />);
  expect(tab(name)).toBeSelected();
});

test('the flight form restores the readable parts of a search stored by an older app version', async () => {
  const leg = {
    origin: 'JFK',
    originText: 7,
    destination: 'LAX',
    destinationText: 'Los Angeles',
    date: null,
  };
  const travelers = { adults: '2', seniors: null, child: '1', childAge: [7] };
  await saveInLocalStorage('search_criteria_en_0', { segments: [leg], travelers, tripType: 'ONEWAYTRIP' });
  // With a tab from the host, the stored last search is not read and cannot switch to another
  // form.
  globalThis.SearchFeatures = { defaultWidgetTab: 'FLIGHTS' };
  const { store } = await openForm(<Widget />);
  await pause(100);
  expect(screen.getByRole('button', { name: texts().WhereFrom })).toBeTruthy();
  expect(screen.getByText(/LAX/)).toBeTruthy();
  const { adults, seniors, child } = store.getState().flightSearchDetails.travelers;
  expect([adults, seniors, child]).toEqual([2, 0, 1]);
});

test('the host can choose the default tab and hide the flights tab', async () => {
  // This stored tab must lose to the host's.
  await saveInLocalStorage('lastSearch', 'CARS');
  globalThis.SearchFeatures = { defaultWidgetTab: 'HOTELS', disableFlights: true };
  await openForm(<Widget />);
  expect(tab('Hotels')).toBeSelected();
  expect(screen.queryByRole('tab', { name: 'Flights' })).toBeNull();
});

test('pressing a tab shows its form, stores the choice and reports it to the host', async () => {
  // Matches no tab, so the CARS read back below can only come from the press.
  await saveInLocalStorage('lastSearch', null);
  const updateCurrTab = jest.fn();
  const sendEvent = jest.fn();
  globalThis.NativeUtility = { sendEvent } as never;
  const { store } = await openForm(<Widget updateCurrTab={updateCurrTab} />);
  await act(async () => void fireEvent.press(tab('Cars')));
  expect(screen.getByText(texts().SearchCars)).toBeTruthy();
  // The store gets the tab in lower case, storage and the host in upper case.
  expect(store.getState().homeActivityReducer.WidgetSelect).toBe('cars');
  expect(await getDataFromLocalStorage('lastSearch')).toBe('CARS');
  expect(updateCurrTab).toHaveBeenCalledWith('CARS');
  expect(sendEvent).toHaveBeenCalledWith('homescreen_car_tab_clicked_');
});
