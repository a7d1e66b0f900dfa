import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import { connectServices } from '../../../../test/standIn';
import { airHistory } from '../../config/airHistory';
import { selectTrip } from '../list/eachWay';
import { type ListingStore, listed, listingStore, until } from '../listed.fixture';
import { updateCurrencySelected } from './currency/currencyActions';
import { ListingInner } from './ListingInner';
import { tourTimes } from './tour/tourTimes';

const none = () => {};
const setters = { setFareAlertPop: none, displayToast: none, setToast: none, setPromoCopied: none };
const show = (store: ListingStore) =>
  render(
    <Provider store={store}>
      <ListingInner {...setters} showFareAlert={false} />
    </Provider>,
  );

test('a chosen way can be given up after the first try has failed and has taken its mark along', async () => {
  const { store, contracts, listing } = await listed();
  const { XmlId, ContractLocatorKey } = contracts()[0]!;
  await store.dispatch(selectTrip(XmlId, ContractLocatorKey, 0, 1));
  airHistory.goBack();
  show(store);
  fireEvent.press(screen.getByText(globalThis.iLn.ListingResources.Change));
  await act(() => until(() => !listing().eachWay.isEachWaySelected));
  screen.unmount();
});

test('at the end of the list, fares that did not come can be asked for again', async () => {
  const { store, services, contracts } = await listed();
  const shown = contracts().length;
  show(store);
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(none);
  services.options.cases = 'status500@getmorecontracts';
  fireEvent.scroll(screen.getByTestId('contract-list'), {
    nativeEvent: {
      contentOffset: { x: 0, y: 4000 },
      layoutMeasurement: { width: 390, height: 600 },
      contentSize: { width: 390, height: 4600 },
    },
  });
  await act(() => until(() => alert.mock.calls.length > 0));
  services.options.cases = '';
  alert.mock.calls[0]![2]!.at(-1)!.onPress!();
  await act(() => until(() => contracts().length > shown));
  screen.unmount();
});

test.each<[string, object, object, string, string[]]>([
  ['CAD', { ratio: 1.37, symbol: 'c$' }, {}, 'C$', ['$', 'C$']],
  ['CAD', { ratio: 1.37, symbol: 'C$' }, { DisplayFrCaSymbol: true }, '$ CA', ['$', '$ CA']],
  ['USD', { ratio: 1, symbol: '$' }, { showUSDSymbolToNonUS: true }, 'USD ', ['$', 'C$']],
  ['CAD', { ratio: 0, symbol: 'C$' }, {}, 'old', ['$', 'C$']],
])('prices in %s after the answer %j with %j', async (code, Data, switches, symbol, list) => {
  const before = { ...globalThis.appSettings };
  connectServices({ meanwhile: ({ path }) => (path.endsWith('currency/set') ? { Data } : undefined) });
  const currencies = [
    { code: 'USD', symbol: '$', ratio: 1 },
    { code: 'CAD', symbol: 'C$', ratio: 1.37 },
  ];
  Object.assign(globalThis.appSettings, { displaySymbol: 'old', currencies, ...switches });
  try {
    await listingStore().dispatch(updateCurrencySelected(code));
    expect(globalThis.appSettings.displaySymbol).toBe(symbol);
    expect(currencies.map((currency) => currency.symbol)).toEqual(list);
  } finally {
    globalThis.appSettings = before;
  }
});

test.each([
  ['a##lcm@3000@4000@4000@5000', { loader: 3000, steps: [5000, 5000, 6000] }],
  ['lcm@3000@x@0@1', { loader: 3000, steps: [5000, 1000, 1001] }],
  ['lcm@3000@5000', { loader: 3000, steps: [undefined, undefined, undefined] }],
  ['lcm@3000##lcm@1@2@3@4', undefined],
  ['contract_tags', undefined],
])('the times of the tour in %s', (Codes, times) => {
  const { VersionSettings } = globalThis.torvikSetting;
  Object.assign(globalThis.torvikSetting, { VersionSettings: { Codes } });
  expect(tourTimes()).toEqual(times);
  Object.assign(globalThis.torvikSetting, { VersionSettings });
});
