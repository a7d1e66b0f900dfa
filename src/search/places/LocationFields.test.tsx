import { act, fireEvent, render, screen } from '@testing-library/react-native';
import axios, { AxiosError, AxiosHeaders, type InternalAxiosRequestConfig } from 'axios';
import { type ReactNode, useState } from 'react';
import { Provider, useDispatch, useSelector } from 'react-redux';
import { callService } from '../../../services';
import { RefreshProvider, refreshRoots, useRefreshCount } from '../../common/ui/mountedRoots';
import { nativeStore } from '../../flight/app/nativeStore';
import { updateCulture } from '../../flight/config/startup';
import type { FlightState } from '../../flight/store';
import { homeActivityReducer } from '../../flight/store/homeActivity';
import { updateSegmentsAction } from '../form/flightForm';
import { LocationFields } from './LocationFields';
import type { PlaceField } from './placeTypes';

/** Pending requests for suggestions, keyed by their text. The tests resolve them one by one. */
let held: Record<string, () => void> | undefined;
let isDown = false;

async function answer(config: InternalAxiosRequestConfig) {
  const url = `${config.baseURL ?? ''}${config.url}`.replace(/^https?:\/\/[^/]+/, '');
  const text = decodeURIComponent(url.split('/').at(-1)!);
  const waiting = held;
  if (waiting && url.includes('/AutoSuggest/')) {
    await new Promise<void>((resolve) => {
      waiting[text] = resolve;
    });
  }
  if (isDown) throw new AxiosError('Network Error', 'ERR_NETWORK', config);
  const { status, data } = await callService<unknown>('GET', url);
  return { status, data, statusText: '', headers: new AxiosHeaders(), config };
}

const close = jest.fn();
const openCalendar = jest.fn();

const Root = ({ children }: { children: ReactNode }) => (
  <RefreshProvider value={useRefreshCount()}>{children}</RefreshProvider>
);

function Host({ start }: { start: PlaceField }) {
  const form = useSelector(({ flightSearchDetails }: FlightState) => flightSearchDetails);
  const dispatch = useDispatch();
  const [field, setField] = useState(start);
  return (
    <LocationFields
      show
      type="AIR"
      field={field}
      segIndex={0}
      segments={form.segments}
      selectedDates={form.segments.map(({ date }) => date)}
      tripType={form.tripType}
      headerTitles={['From?', 'To?']}
      placeholders={['Origin', 'Destination']}
      findNextField
      showReturn
      tripClick={setField}
      close={close}
      showCalendar={(...place) =>
        () =>
          openCalendar(...place)
        }
      updateSegments={(...change) => dispatch(updateSegmentsAction(...change))}
    />
  );
}

function open(start: PlaceField = 'FROM') {
  const { store } = nativeStore(null, { homeActivityReducer });
  render(
    <Provider store={store}>
      <Root>
        <Host start={start} />
      </Root>
    </Provider>,
  );
  return () => store.getState().flightSearchDetails.segments[0]!;
}

const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
const input = () => screen.getByDisplayValue(/.*/);

async function type(text: string) {
  fireEvent.changeText(input(), text);
  await settle();
}

async function choose(text: string, row: RegExp) {
  await type(text);
  fireEvent.press(screen.getByRole('button', { name: row }));
  await settle(10);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  axios.defaults.adapter = answer;
  held = undefined;
  isDown = false;
  globalThis.FEATURES = {};
});
afterEach(() => jest.useRealTimers());

test('choosing the origin opens the destination, and choosing that opens the calendar', async () => {
  const flight = open();
  expect(screen.getByText('From?')).toBeTruthy();
  await choose('jfk', /John F\. Kennedy/);
  expect(flight()).toMatchObject({ origin: 'JFK', originCountoryCode: 'US', destination: '' });
  expect(screen.getByText('To?')).toBeTruthy();
  expect(close).not.toHaveBeenCalled();

  await choose('heathrow', /Heathrow/);
  expect(flight()).toMatchObject({ origin: 'JFK', destination: 'LHR' });
  expect(close).toHaveBeenCalledTimes(1);
  expect(close).toHaveBeenCalledWith(undefined);
  expect(openCalendar).toHaveBeenCalledWith(0, 0, true);
});

test('the origin is refused as destination, and choosing the destination as origin clears it', async () => {
  const flight = open();
  await choose('jfk', /John F\. Kennedy/);
  await type('jfk');
  fireEvent.press(screen.getAllByRole('button', { name: /John F\. Kennedy/ }).at(-1)!);
  await settle(10);
  expect(flight().destination).toBe('');
  expect(close).not.toHaveBeenCalled();
  const { sameOriginAndDestination, Okay } = iLn.WidgetResources;
  expect(screen.getByText(sameOriginAndDestination)).toBeTruthy();
  fireEvent.press(screen.getByText(Okay));
  await settle();
  expect(screen.queryByText(sameOriginAndDestination)).toBeNull();

  await choose('heathrow', /Heathrow/);
  fireEvent.press(screen.getByRole('button', { name: /John F\. Kennedy/ }));
  await settle();
  await type('lhr');
  fireEvent.press(screen.getAllByRole('button', { name: /Heathrow/ })[0]!);
  await settle();
  expect(flight()).toMatchObject({ origin: 'LHR', destination: '', destinationText: '' });
  expect(close).toHaveBeenCalledTimes(1);
});

test('typed text shows at once, and only results for the current text are shown and selectable', async () => {
  held = {};
  const flight = open();
  for (const text of ['n', 'ny', 'nyc']) await type(text);
  expect(input().props.value).toBe('nyc');
  await settle(500);
  expect(screen.getByText(iLn.WidgetResources.SuggestSearching)).toBeTruthy();
  held.nyc!();
  await settle();
  expect(screen.getByText('Matching nyc')).toBeTruthy();
  held.ny!();
  await settle();
  expect(screen.getByText('Matching nyc')).toBeTruthy();

  // The visible suggestions are still those for "nyc".
  await type('nycx');
  fireEvent(input(), 'submitEditing');
  expect(flight().origin).toBe('');
});

test('submit selects the first place, but not the message that nothing was found', async () => {
  const flight = open('TO');
  await type('zzzz');
  expect(screen.getByText(iLn.WidgetResources.NoMatchRetry)).toBeTruthy();
  fireEvent(input(), 'submitEditing');
  expect(close).not.toHaveBeenCalled();
  await type('');
  expect(screen.queryByText(iLn.WidgetResources.NoMatchRetry)).toBeNull();
  await type('bos');
  fireEvent(input(), 'submitEditing');
  expect(flight().destination).toBe('BOS');
});

test('a failed place search shows an error and can be retried', async () => {
  isDown = true;
  open();
  await type('bos');
  expect(screen.getByText(iLn.WidgetResources.SuggestFailed)).toBeTruthy();
  isDown = false;
  fireEvent.press(screen.getByText(iLn.WidgetResources.TryAgain));
  await settle();
  expect(screen.queryByText(iLn.WidgetResources.SuggestFailed)).toBeNull();
  expect(screen.getByRole('button', { name: /Boston/ })).toBeTruthy();
});

test('pressing a place selects nothing when the list has changed under the finger', async () => {
  const flight = open();
  await type('new');
  const pressed = screen.getByRole('button', { name: /LaGuardia/ });
  await type('newa');
  expect(screen.getByText('Matching newa')).toBeTruthy();
  fireEvent.press(pressed);
  expect(flight().origin).toBe('');
});

test('the headers of the place list follow a change of language', async () => {
  open();
  await type('bos');
  expect(screen.getByText('Matching bos')).toBeTruthy();
  updateCulture('fr-CA');
  act(refreshRoots);
  await settle();
  expect(screen.getByText('Résultats pour bos')).toBeTruthy();
  updateCulture('en-US');
});

test('the place field rejects characters that no place name contains', async () => {
  open();
  await type("O'Hare, St. 1-2/3");
  for (const sign of '!@#$%^&*()?":{}|<>') await type(`x${sign}`);
  expect(input().props.value).toBe("O'Hare, St. 1-2/3");
});

test('popular places are suggested for the empty destination once the origin is chosen', async () => {
  globalThis.FEATURES = { isPopularDestination: true };
  const popular = [{ FromCityCode: 'JFK', ToCityCode: 'LAS', ToCityName: 'Las Vegas' }];
  axios.defaults.adapter = async (config) => {
    if (config.method !== 'post') return answer(config);
    // The request for the first origin is still pending when another origin is chosen.
    if (JSON.parse(config.data).from === 'BOS') await new Promise(() => undefined);
    return { status: 200, data: popular, statusText: '', headers: new AxiosHeaders(), config };
  };
  const flight = open();
  await choose('bos', /Boston/);
  fireEvent(input(), 'focus');
  fireEvent.press(screen.getByRole('button', { name: /^From\? .*Boston/ }));
  await choose('jfk', /John F\. Kennedy/);
  fireEvent(input(), 'focus');
  await settle();
  expect(screen.getByText(iLn.Widget.PopularDestination)).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'Las Vegas' }));
  expect(flight().destination).toBe('LAS');
});

test('old results disappear when the new text matches nothing', async () => {
  open();
  await type('bos');
  await type('zzzz');
  expect(screen.getByText(iLn.WidgetResources.NoMatchRetry)).toBeTruthy();
  expect(screen.queryByText('Matching bos')).toBeNull();
});
