import { fireEvent, render, screen } from '@testing-library/react-native';
import { Alert, StatusBar } from 'react-native';
import { Provider } from 'react-redux';
import { pause, stopClock, until } from '../../../test/waiting';
import { MAIN_PORTAL, SECOND_BRAND_PORTAL } from '../../common/tables/portals';
import { airHistory } from '../config/airHistory';
import { handleDisplayFilter, handleFilterTabSelection } from '../listing/list/applyFilter';
import { openListing } from '../listing/listing.fixture';
import type { ListPart } from '../listing/listingData';
import { updatePortalStyles } from '../ui/skins/airSkin';
import { FilterScreen } from './FilterScreen';
import { getAirlineName, toggleChoice } from './filterChoices';

const option = (name: RegExp) => screen.getAllByRole('checkbox', { name }).at(-1)!;
const button = (name: string) => screen.getByRole('button', { name });

/** Opens the filter screen of a finished search on the given tab. */
async function openFilterScreen(tab: string, options: Parameters<typeof openListing>[0] = {}) {
  const search = await openListing(options);
  const { store, services } = search;
  store.dispatch(handleDisplayFilter(true));
  store.dispatch(handleFilterTabSelection(tab));
  render(
    <Provider store={store}>
      <FilterScreen />
    </Provider>,
  );
  const sent = () =>
    services.callsOf('applyfilter').map(({ body }) => [body.filterType, ...(body.Values as unknown[])]);
  return { ...search, sent };
}

beforeEach(stopClock);
afterEach(() => airHistory.replace('/'));

test('each ticked filter applies at once and is counted on its tab', async () => {
  const { sent, listing } = await openFilterScreen('flexible');
  for (const name of [/^Nonstop/, /^1 Stop/, /^Nonstop/]) {
    fireEvent.press(option(name));
    await pause();
  }
  expect(sent()).toEqual([
    ['stop', '0'],
    ['stop', '0,2'],
    ['stop', '2'],
  ]);
  expect(option(/^1 Stop/)).toBeChecked();
  expect(screen.getByRole('tab', { name: 'Stops, 1 in use' })).toBeSelected();

  fireEvent.press(button('Clear all filters'));
  await pause();
  expect(option(/^1 Stop/)).not.toBeChecked();
  fireEvent.press(button('Clear all filters'));
  fireEvent.press(button('Done'));
  await pause();
  expect(sent().slice(3)).toEqual([['reset']]);
  expect(listing().filter.isDisplayFilter).toBe(false);
  expect(airHistory.location.hash).toBe('');
});

test('a filter option without a price shows only its name, and an unusable option is left out', async () => {
  await openFilterScreen('stop', {
    intercept: (_, answer) => {
      const filter = (answer as { Data?: ListPart } | undefined)?.Data?.DefaultFlightFilter;
      const [first, ...others] = filter?.NewStops ?? [];
      if (first)
        filter!.NewStops = [null as never, { ...first, Code: 0 as never, Price: null as never }, ...others];
      return answer;
    },
  });
  const names = screen.getAllByRole('checkbox').map(({ props }) => props.accessibilityLabel);
  expect(names).toEqual([
    'Nonstop',
    expect.stringMatching(/^1 Stop, \$/),
    expect.stringMatching(/stops, \$/),
  ]);
});

test('a second layover airport is added to the first one while that is still being applied', async () => {
  const { sent, listing } = await openFilterScreen('airport');
  const codes = listing().filter.defaultFlightFilter!.ReturnLayOverLocations!.map(({ Code }) => Code);
  fireEvent.press(option(new RegExp(`^${codes[0]} - `)));
  fireEvent.press(option(new RegExp(`^${codes[1]} - `)));
  await pause();
  expect(sent().at(-1)).toEqual(['inboundlayover', `${codes[0]},${codes[1]}`]);

  fireEvent.press(button('Clear all filters'));
  fireEvent.press(option(new RegExp(`^${codes[1]} - `)));
  await pause();
  expect(sent().at(-1)).toEqual(['inboundlayover', codes[1]]);
});

test.each([
  ['a message appears on the results', '/air/listing', 1],
  ['no message appears over the checkout', '/air/review', 0],
])('a filter that the service refuses is undone, and %s', async (_name, page, notices) => {
  const notice = jest.spyOn(Alert, 'alert').mockImplementation();
  const { listing } = await openFilterScreen('stop', { cases: 'status500@applyfilter' });
  fireEvent.press(option(/^Nonstop/));
  expect(listing().filter.selectedFlightFilter?.NewStops).toBe('0');
  airHistory.replace(page);
  await pause();
  expect(option(/^Nonstop/)).not.toBeChecked();
  expect(notice).toHaveBeenCalledTimes(notices);
  notice.mockRestore();
});

test('the price slider returns to the last accepted price when a new one is refused', async () => {
  const { services } = await openFilterScreen('price');
  const price = () => screen.getAllByRole('slider')[0]!.props['aria-valuetext'];
  const raise = async () => {
    const [low] = screen.getAllByRole('slider');
    fireEvent(low!, 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
    await pause();
  };
  await raise();
  const before = price();
  services.options.cases = 'status500@applyfilter';
  await raise();
  expect(before).toMatch(/\d/);
  expect(price()).toBe(before);
});

test('a flight number that is cleared, reset or refused is removed from filter and field', async () => {
  const { services, sent, listing, contracts } = await openFilterScreen('airline');
  const field = () => screen.getByLabelText('Flight Number');
  const number = String(contracts()[0]!.trips[0]!.ListOfFlight[0]!.FlightNumber);
  const holds = (chosen: string) =>
    until(
      () => listing().filter.selectedFlightFilter?.FlightNumber === chosen && field().props.value === chosen,
    );
  const choose = async () => {
    fireEvent.changeText(field(), number.slice(0, 4));
    fireEvent.press(await screen.findByText(number));
  };
  await choose();
  await holds(number);
  fireEvent.changeText(field(), '');
  await holds('');
  await choose();
  await holds(number);
  fireEvent.press(button('Reset: Alliance'));
  await holds('');
  await until(() => sent().at(-1)?.[0] === 'alliancesfilter');
  services.options.cases = 'status500@applyfilter';
  await choose();
  await holds('');
});

test('the suggested flight numbers match the typed text, whichever response arrives last', async () => {
  const answer: Record<string, () => void> = {};
  await openFilterScreen('airline', {
    intercept: ({ path, body }) => {
      if (!path.endsWith('getflightsnumber')) return undefined;
      const typed = String(body.flightNumber);
      return new Promise((resolve) => {
        answer[typed] = () => resolve({ Data: [`${typed}0`] });
      });
    },
  });
  for (const typed of ['12', '34']) {
    fireEvent.changeText(screen.getByLabelText('Flight Number'), typed);
    await until(() => typed in answer);
  }
  answer['34']!();
  await screen.findByText('340');
  answer['12']!();
  await pause();
  expect(screen.queryByText('340')).toBeTruthy();
});

test('a host without experiments still gets a time filter', async () => {
  globalThis.Ombrix = undefined;
  await openFilterScreen('time');
  expect(await screen.findAllByRole('slider')).toHaveLength(8);
});

test('moving one end of the price range keeps the other end', async () => {
  const { sent, listing } = await openFilterScreen('price');
  const { MinPrice, MaxPrice } = listing().filter.defaultFlightFilter!;
  const [low] = screen.getAllByRole('slider');
  fireEvent(low!, 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  await pause();
  const [kind, from, to] = sent()[0]!;
  expect([kind, to]).toEqual(['price', MaxPrice]);
  expect(from).toBeGreaterThan(MinPrice!);
});

test('the longest duration chosen on the slider is sent to the minute', async () => {
  const { sent, listing } = await openFilterScreen('duration');
  const [total] = screen.getAllByRole('slider');
  fireEvent(total!, 'accessibilityAction', { nativeEvent: { actionName: 'decrement' } });
  await until(() => sent().length > 0);
  const longest = listing().filter.defaultFlightFilter!.TotalDepartDuration!;
  // Each step of the slider is a twentieth of its range.
  expect(sent()[0]).toEqual(['departdurationfilter', 0, Math.round(longest * 0.95)]);
});

test.each<[Parameters<typeof toggleChoice>, string]>([
  [['alliancesfilter', 'ST', 'SA'], 'ST$SA'],
  [['alliancesfilter', 'ST', 'ST'], 'all'],
  [['airline', 'AA', 'BA,AA'], 'AA,BA,AA'],
  [['airline', 'AA,BA,AA', 'AA'], 'BA'],
  [['airline', 'AA,BA', 'all'], 'all'],
])('toggling a filter option with %j gives %s', (choice, expected) => {
  expect(toggleChoice(...choice)).toBe(expected);
});

test.each([
  ['AA', 'American'],
  ['AA+', 'American(with others)'],
  ['ZZ,DL+', 'Delta(with others)'],
  ['ZZ', 'ZZ'],
])('the airline option %s is named %s', (code, name) => {
  expect(getAirlineName(code, { AA: 'American', DL: 'Delta' })).toBe(name);
});

test.each([
  [MAIN_PORTAL, 'light-content'],
  // This brand has no dark theme, so its pages stay light.
  [SECOND_BRAND_PORTAL, 'dark-content'],
])('in the dark theme, the status bar is legible on the pages of portal %i', async (portal, style) => {
  const set = jest.spyOn(StatusBar, 'setBarStyle').mockClear();
  globalThis.theme = 'dark';
  updatePortalStyles(portal);
  await openFilterScreen('stop');
  expect(set).toHaveBeenLastCalledWith(style);
  globalThis.theme = 'light';
  updatePortalStyles(MAIN_PORTAL);
});
