/** @jest-environment ./test/zoneEnvironment.js */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Alert, AppState, BackHandler } from 'react-native';
import { Provider } from 'react-redux';
import { connectServices } from '../../../../test/standIn';
import { until } from '../../../../test/waiting';
import { updateTripTypeAction } from '../../../search/form/flightForm';
import { setOneWayReturnDate } from '../../../search/form/homeActions';
import { airHistory } from '../../config/airHistory';
import { listingActionTypes as L } from '../../store/listing/listingActionTypes';
import type { Criteria } from '../../store/types';
import { applyNewFilter } from '../list/applyFilter';
import { selectTrip } from '../list/eachWay';
import { changeTab } from '../list/tabs';
import { type ListingStore, listingStore, openListing } from '../listing.fixture';
import { updateCurrencySelected } from './currency/currencyActions';
import { ListingDateSelection } from './dates/ListingDateSelection';
import { ModifySearchCalendar } from './dates/ModifySearchCalendar';
import { ListingInner } from './ListingInner';
import { AirlineAnimation } from './loaders/AirlineAnimation';
import { ListingCoachmark } from './tour/ListingCoachmark';
import { SearchCoachmark } from './tour/SearchCoachmark';
import { tourTimes } from './tour/tourTimes';
import { useCoachmark } from './tour/useCoachmark';

/**
 * Only declared, not imported, so it has to exist as a global when the tests run.
 */
declare const setTimeZone: (zone: string) => void;
/**
 * Read while the module loads, before a test switches the zone, so that the switch can be undone.
 */
const homeZone = process.env.TZ!;

const texts = globalThis.iLn.ListingResources;
const none = () => {};
const setters = { setFareAlertPop: none, displayToast: none, setToast: none, setPromoCopied: none };
/**
 * Renders the results page on a store that the test has already prepared. The setters do nothing,
 * since these tests look at the screen and the store.
 */
const show = (store: ListingStore) =>
  render(
    <Provider store={store}>
      <ListingInner {...setters} showFareAlert={false} />
    </Provider>,
  );

// Choosing a direction changes both the store and the address. The Change button has to clear the
// choice in the store even when the address no longer has an entry to step back from.
test('a chosen direction can be undone even if going back has already removed it from the address', async () => {
  const { store, contracts, listing } = await openListing();
  const { XmlId, ContractLocatorKey } = contracts()[0]!;
  await store.dispatch(selectTrip(XmlId, ContractLocatorKey, 0, 1));
  // This happens before the page is rendered, so the page cannot react to the step back and starts
  // with the choice still in the store.
  airHistory.goBack();
  show(store);
  fireEvent.press(screen.getByText(globalThis.iLn.ListingResources.Change));
  await until(() => !listing().eachWay.isEachWaySelected);
  screen.unmount();
});

test('a search without flights can be changed, also in the layout that scrolls its header', async () => {
  const { store } = await openListing({ cases: 'noFlights' });
  store.dispatch({ type: L.LISTING_UX_EXPERIMENT, payload: true });
  // Replaces the native dialog, so an alert raised by the empty result has no effect on the test.
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  show(store);
  expect(await screen.findByText(globalThis.iLn.WidgetResources.SearchFlights)).toBeTruthy();
  screen.unmount();
  alert.mockRestore();
});

test('filters that leave no flights can be cleared in the empty list', async () => {
  const { store, contracts } = await openListing();
  // No fare in the fixture costs between 1 and 2, so the list is empty before the page is first
  // rendered.
  await store.dispatch(applyNewFilter('price', [1, 2]));
  show(store);
  expect(screen.getByText(texts.NoResultNearbyMsg1)).toBeTruthy();
  fireEvent.press(screen.getByText(texts.ClearAllFilters));
  // The button disappears only after the filters have been cleared, so the fares are counted after
  // this wait.
  await until(() => screen.queryByText(texts.ClearAllFilters) === null);
  expect(contracts().length).toBeGreaterThan(0);
  screen.unmount();
});

test('a tab without flights has a button that shows all flights', async () => {
  const { store, contracts } = await openListing();
  const { XmlId, ContractLocatorKey } = contracts()[0]!;
  await store.dispatch(selectTrip(XmlId, ContractLocatorKey, 0, 1));
  await store.dispatch(changeTab('flexifare'));
  // Confirms the starting point. If the tab had flights, the wait for contracts below would pass
  // without the button doing anything.
  expect(contracts()).toEqual([]);
  show(store);
  expect(screen.getByText(texts.TabWithoutFlights)).toBeTruthy();
  fireEvent.press(screen.getByText(texts.ShowAll));
  await until(() => contracts().length > 0);
  screen.unmount();
});

/**
 * Months count from 0, so 10 is November. The year keeps the dates in the future.
 */
const nov = (day: number) => new Date(2099, 10, day);

// The calendar is given 15 to 10 November in both rows. Listed dates of 15 to 22 November are
// valid and are restored once. Listed dates of 15 to 10 November are as wrong as the current ones,
// so nothing is set.
test.each([
  ['in the right order', nov(22), 1],
  // Dates that are restored again and again would block the page for ever.
  ['also in the wrong order', nov(10), 0],
])(
  'dates in the wrong order are replaced by the searched dates only if those are valid (they are %s)',
  (_name, back, times) => {
    const setDates = jest.fn();
    const listedDates = { departure: nov(15), back };
    render(
      <Provider store={listingStore()}>
        <ModifySearchCalendar
          listedDates={listedDates}
          dates={{ departure: nov(15), back: nov(10) }}
          setDates={setDates}
          setTab={none}
        />
      </Provider>,
    );
    // Compares the full list of calls, so a second restore fails the test as well as a missing
    // one. For 0 times the expected list is empty.
    expect(setDates.mock.calls).toEqual(Array(times).fill([listedDates]));
  },
);

/**
 * The dates passed in are those of a finished search, 15 to 22 November, whatever the search form
 * in the store holds.
 */
const showDates = (store: ListingStore) =>
  render(
    <Provider store={store}>
      <ListingDateSelection
        criteria={store.getState().airListing.listing.criteria}
        departDate={nov(15)}
        returnDate={nov(22)}
        isSearchCompleted
      />
    </Provider>,
  );

test('an abandoned edit of the search does not change the calendar of the results', async () => {
  const { store } = await openListing();
  // Changes only the search form, as a traveller does who starts an edit and leaves it. The
  // calendar must still offer the two tabs of the listed round trip.
  store.dispatch(updateTripTypeAction('MULTICITY'));
  showDates(store);
  fireEvent.press(screen.getByText('Sun, Nov\u00a015'));
  expect(screen.getAllByRole('tab')).toHaveLength(2);
  screen.unmount();
});

// Renders the dates in one zone, moves the device to another and brings the app back to the
// foreground. The days must stay 15 and 22, and no new search may be offered, since the traveller
// has changed nothing.
test('a trip keeps its dates in another time zone, and one date can be moved alone', async () => {
  const { store } = await openListing();
  setTimeZone('America/New_York');
  // Has to be in place before the render, because it collects the listeners that the components
  // register while they mount.
  const back = jest.spyOn(AppState, 'addEventListener');
  showDates(store);
  // Removes the first run of characters that are not digits, so "Sun, Nov 15" becomes "15".
  const days = () => screen.getAllByText(/^\w{3}, Nov/).map(({ props }) => props.children.replace(/\D+/, ''));
  const update = texts.SearchUpdate;
  // Serves as the change of zone under test and also puts the zone back for the tests that follow.
  setTimeZone(homeZone);
  for (const [, listener] of back.mock.calls) act(() => listener('active'));
  expect([days(), screen.queryByText(update)]).toEqual([['15', '22'], null]);
  // The first of these buttons belongs to the departure: 15 becomes 16 while the return stays at
  // 22.
  fireEvent.press(screen.getAllByLabelText(texts.NextDate)[0]!);
  expect(days()).toEqual(['16', '22']);
  screen.unmount();
});

test('removing the return date offers a new search', async () => {
  const { store } = await openListing();
  store.dispatch(setOneWayReturnDate(true));
  showDates(store);
  // Read through the full path, because the constant texts declared further down hides the outer
  // one in this whole test and cannot be used before its declaration.
  const update = globalThis.iLn.ListingResources.SearchUpdate;
  // The store has already been told of a one-way return date, yet the button must not appear until
  // the traveller confirms a change in the calendar.
  expect(screen.queryByText(update)).toBeNull();
  fireEvent.press(screen.getByText('Sun, Nov\u00a015'));
  const texts = globalThis.iLn.WidgetResources;
  fireEvent.press(screen.getByLabelText(texts.RemoveReturnDate!));
  fireEvent.press(screen.getByText(texts.ConfirmDates!));
  expect(screen.getByText(update)).toBeTruthy();
  screen.unmount();
});

test('further fares that failed to load can be requested again at the end of the list', async () => {
  const { store, services, contracts } = await openListing();
  const shown = contracts().length;
  show(store);
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(none);
  // Set after the first fares have loaded, so that only the request for further fares fails.
  services.options.cases = 'status500@getmorecontracts';
  // An offset of 4000 plus a visible height of 600 equals the content height of 4600, so the list
  // is at its very end.
  fireEvent.scroll(screen.getByTestId('contract-list'), {
    nativeEvent: {
      contentOffset: { x: 0, y: 4000 },
      layoutMeasurement: { width: 390, height: 600 },
      contentSize: { width: 390, height: 4600 },
    },
  });
  await until(() => alert.mock.calls.length > 0);
  // The failure has to be lifted before the button is pressed, or the repeated request would fail
  // too.
  services.options.cases = '';
  // The third argument of Alert.alert is the list of buttons, and the last of them is the one that
  // tries again.
  alert.mock.calls[0]![2]!.at(-1)!.onPress!();
  await until(() => contracts().length > shown);
  screen.unmount();
});

// Each row gives the code, the response, the switches, the symbol then displayed and the symbols
// left in the currency list. A "c$" from the service is shown as "C$". The French Canadian switch
// changes both the display and the list, while the "USD " switch changes the display only. A ratio
// of 0 counts as no answer, so "old" stays.
test.each<[string, object, object, string, string[]]>([
  ['CAD', { ratio: 1.37, symbol: 'c$' }, {}, 'C$', ['$', 'C$']],
  ['CAD', { ratio: 1.37, symbol: 'C$' }, { DisplayFrCaSymbol: true }, '$ CA', ['$', '$ CA']],
  ['USD', { ratio: 1, symbol: '$' }, { showUSDSymbolToNonUS: true }, 'USD ', ['$', 'C$']],
  ['CAD', { ratio: 0, symbol: 'C$' }, {}, 'old', ['$', 'C$']],
])(
  'choosing %s with the response %j and the switches %j shows the right currency symbol',
  async (code, Data, switches, symbol, list) => {
    // A copy, because the test writes into the settings object itself. Putting it back in the
    // finally block keeps a failed expectation from affecting later tests.
    const before = { ...globalThis.appSettings };
    connectServices({ intercept: ({ path }) => (path.endsWith('currency/set') ? { Data } : undefined) });
    const currencies = [
      { code: 'USD', symbol: '$', ratio: 1 },
      { code: 'CAD', symbol: 'C$', ratio: 1.37 },
    ];
    // The settings hold the same currency objects as the local array, so a symbol changed by the
    // action can be read from that array afterwards. The value "old" reveals whether the display
    // symbol was replaced.
    Object.assign(globalThis.appSettings, { displaySymbol: 'old', currencies, ...switches });
    try {
      await listingStore().dispatch(updateCurrencySelected(code));
      expect(globalThis.appSettings.displaySymbol).toBe(symbol);
      expect(currencies.map((currency) => currency.symbol)).toEqual(list);
    } finally {
      globalThis.appSettings = before;
    }
  },
);

// The name has hyphens inside the city and another one after the comma, so cutting at the wrong
// hyphen or keeping the part after the comma would show up.
test('the loader and the tour show all of a city that contains hyphens, but not its airport', () => {
  const destinationAirportName = 'PAP - Port-au-Prince, Haiti - Toussaint Louverture';
  const criteria = { flights: [{ destinationAirportName }] } as Criteria;
  render(
    <>
      <AirlineAnimation airlines={{}} criteria={criteria} />
      <SearchCoachmark criteria={criteria} nextClicked={none} skipClicked={none} />
    </>,
  );
  // Expects one match from each component. Hidden elements are included, because text that is
  // hidden from screen readers is still drawn.
  expect(screen.getAllByText(/Port-au-Prince/, { includeHiddenElements: true })).toHaveLength(2);
  expect(screen.queryByText(/Louverture/, { includeHiddenElements: true })).toBeNull();
  screen.unmount();
});

// Neither an empty storage nor a failing one may keep the hook from allowing the loader, or the
// first search would wait without one.
test.each([
  ['the host has no experiments', async () => null],
  ['the storage cannot be read', () => Promise.reject(new Error('Storage is broken'))],
])('the first search shows its loader even if %s', async (_, read) => {
  globalThis.Ombrix = undefined;
  const storage = jest.spyOn(globalThis, 'getDataFromLocalStorage').mockImplementation(read);
  const { result } = renderHook(useCoachmark);
  await until(() => result.current.mayShowLoader);
  storage.mockRestore();
});

// The loader time of 0 makes the tour start with its first card, and the long step times keep it
// from moving on by itself during the test.
test('going back ends the tour and does nothing else', async () => {
  const { VersionSettings } = globalThis.torvikSetting;
  Object.assign(globalThis.torvikSetting, { VersionSettings: { Codes: 'lcm@0@5000@5000@5000' } });
  const watch = jest.spyOn(BackHandler, 'addEventListener');
  const setShowCoachmark = jest.fn();
  render(
    <Provider store={listingStore()}>
      <ListingCoachmark upDim={{ x: 0, y: 0, height: 90, width: 390 }} setShowCoachmark={setShowCoachmark} />
    </Provider>,
  );
  // Takes the handler from the latest registration, as an effect that runs again registers a new
  // one.
  const [, onBack] = watch.mock.lastCall!;
  // In React Native, true means that the press has been handled, so neither older handlers nor the
  // default action run.
  expect(onBack()).toBe(true);
  // The tour reports its end only after it has faded out, hence the wait.
  await until(() => setShowCoachmark.mock.calls.length > 0);
  expect(setShowCoachmark).toHaveBeenCalledWith(false);
  screen.unmount();
  Object.assign(globalThis.torvikSetting, { VersionSettings });
});

// Entries are separated by "##", and the one named lcm holds the loader time and three step times.
// Each step gets 1000 ms on top, so 4000 becomes 5000 and 1 becomes 1001, while "x" gives 5000.
// With too few numbers the loader time stays but the steps have no times. A repeated or absent lcm
// entry gives no tour.
test.each([
  ['a##lcm@3000@4000@4000@5000', { loader: 3000, steps: [5000, 5000, 6000] }],
  ['lcm@3000@x@0@1', { loader: 3000, steps: [5000, 1000, 1001] }],
  ['lcm@3000@5000', { loader: 3000, steps: [undefined, undefined, undefined] }],
  ['lcm@3000##lcm@1@2@3@4', undefined],
  ['contract_tags', undefined],
])('the times of the tour are read from the setting "%s"', (Codes, times) => {
  const { VersionSettings } = globalThis.torvikSetting;
  Object.assign(globalThis.torvikSetting, { VersionSettings: { Codes } });
  expect(tourTimes()).toEqual(times);
  Object.assign(globalThis.torvikSetting, { VersionSettings });
});
