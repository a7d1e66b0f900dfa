/*
 * Drives the connected search form through a real store, as a traveller would, and checks both the
 * screen and the stored search. The clock is fake and starts on March 7, 2025, so booking limits
 * and animations are predictable. Each test fills the store and renders with open, acts through
 * tap or press, and reads the result through the function that open returns. The choice between
 * tap and press matters: press lets the screen settle, while tap leaves it in mid-change.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { day, flight } from '../../../test/searchForm';
import { updateFlightSearchDetailsAction } from '../../search/form/flightForm';
import { nativeStore } from '../app/nativeStore';
import { updateCulture } from '../config/startup';
import { homeActivityReducer } from '../store/homeActivity';
import type { FlightSearchDetails } from '../store/types';
import FlightWidget from './FlightWidget';

const sendEvent = jest.fn();

beforeEach(() => {
  // Months count from zero, so this is March 7 at 15:00 local time.
  jest.useFakeTimers({ now: new Date(2025, 2, 7, 15) });
  sendEvent.mockClear();
  // Stands in for the native bridge. The events sent through sendEvent are checked in some tests;
  // the other calls do nothing.
  globalThis.NativeUtility = {
    sendEvent,
    logQXEvent() {},
    logGAEvent() {},
    logGA4Event() {},
    logFirebaseEvent() {},
    addQXAttribute() {},
  };
});
afterEach(() => jest.useRealTimers());

const texts = () => globalThis.iLn.WidgetResources;
const button = (name: string | RegExp) => screen.getByRole('button', { name });
/**
 * The least that a responder handler needs to be asked about a touch.
 */
const touch = { nativeEvent: { touches: [] }, touchHistory: { numberActiveTouches: 0 } };
/**
 * Presses a button unless a view around it claims the touch. fireEvent.press alone does not ask
 * the surrounding capture handlers, so it would hit buttons that a real finger cannot reach at
 * that moment.
 */
function tap(name: string | RegExp): void {
  const pressed = button(name);
  // As on a phone, a view around the button may capture the touch first.
  for (let around = pressed.parent; around; around = around.parent) {
    // The touch is swallowed and the button gets nothing, without an error.
    if (around.props.onStartShouldSetResponderCapture?.(touch)) return;
  }
  fireEvent.press(pressed);
}
/**
 * Moves the fake clock by half a second inside act, so that timers run and their state changes are
 * rendered.
 */
const settle = () => act(() => void jest.advanceTimersByTime(500));
/** Presses a button and waits until the screen has settled, like a traveller who reads what appears. */
const press = (name: string | RegExp) => {
  tap(name);
  settle();
};

/**
 * Turns a one-way trip into a round trip from within the open calendar, through the tab that
 * offers a return.
 */
function addReturn(): void {
  fireEvent.press(screen.getByRole('tab', { name: texts().ChooseReturnForMoreSavings }));
  settle();
}

/**
 * Fills and configures the store before rendering, so the form mounts with these values. The given
 * fields replace the store's initial ones, and the rest stay.
 */
function open(form: Partial<FlightSearchDetails>, collapsed = false) {
  const { store } = nativeStore(null, { homeActivityReducer });
  const filled = { ...store.getState().flightSearchDetails, ...form };
  store.dispatch(updateFlightSearchDetailsAction(filled));
  if (collapsed) store.dispatch({ type: 'IS_WIDGET_COLLAPSIBLE', payload: true });
  render(
    <Provider store={store}>
      <FlightWidget show />
    </Provider>,
  );
  // Lets timers that were set during mounting run.
  act(() => void jest.advanceTimersByTime(1));
  // Returns a reader and not the state itself, because an update puts a new object into the store.
  return () => store.getState().flightSearchDetails;
}

/**
 * A null date stands for a flight whose day has not been chosen.
 */
const outAndBack = (out: string | null, back: string | null): Partial<FlightSearchDetails> => ({
  tripType: 'ROUNDTRIP',
  segments: [flight('JFK', 'LAX', out), flight('LAX', 'JFK', back)],
});

test('the calendar picks both dates of a round trip in one go, within the booking window', () => {
  const form = open(outAndBack(null, null));
  press('Depart');
  // Yesterday is closed. The last open day is February 6, 2026, 336 days after the fake today, and
  // the next one is closed again.
  expect(button(/March 6, 2025/)).toBeDisabled();
  expect(button(/February 6, 2026/)).toBeEnabled();
  expect(button(/February 7, 2026/)).toBeDisabled();
  press(/March 7, 2025/);
  // After the departure, the calendar stays open and asks for the return; the second date closes
  // it.
  expect(screen.getByText(texts().WhenAreYouReturning)).toBeTruthy();
  press(/March 12, 2025/);
  expect(screen.queryByText(texts().WhenAreYouReturning)).toBeNull();
  expect(form().segments.map(({ date }) => date)).toEqual([day('2025-03-07'), day('2025-03-12')]);
  expect(button('Return, Mar 12, 2025')).toBeTruthy();
});

test('a form that was completed in another time zone keeps its dates', () => {
  // 15:00 UTC on April 4 is midnight on April 5 in Tokyo, nine hours ahead. The stamp is in
  // seconds.
  const midnightInTokyo = Date.UTC(2025, 3, 4, 15) / 1000;
  const form = open({ segments: [{ ...flight('JFK', 'LAX', '2025-04-05'), date: midnightInTokyo }] });
  // Mounting has rewritten the stamp to the start of the same calendar day in the local zone.
  expect(form().segments[0]!.date).toBe(day('2025-04-05'));
});

test('a double tap on a departure date does not also choose the return date', () => {
  const form = open(outAndBack(null, null));
  press('Depart');
  // Uses tap twice so that no time passes in between; the second touch arrives before the calendar
  // has settled and is dropped.
  tap(/March 10, 2025/);
  tap(/March 10, 2025/);
  expect(form().segments.map(({ date }) => date)).toEqual([day('2025-03-10'), null]);
  settle();
  // Once settled, the same day is accepted, so a return on the day of departure is allowed.
  tap(/March 10, 2025/);
  expect(form().segments[1]!.date).toBe(day('2025-03-10'));
});

test('choosing the return date first makes the calendar ask for the departure date', () => {
  const form = open(outAndBack(null, null));
  press('Return');
  press(/March 12, 2025/);
  expect(screen.getByText(texts().WhenAreYouDeparting)).toBeTruthy();
  press(/March 10, 2025/);
  expect(screen.queryByText(texts().WhenAreYouDeparting)).toBeNull();
  expect(form().segments.map(({ date }) => date)).toEqual([day('2025-03-10'), day('2025-03-12')]);
});

test('a one-way trip stays one-way when the calendar closes before an added return gets a date', () => {
  const form = open({ tripType: 'ONEWAYTRIP', segments: [flight('JFK', 'LAX', '2025-04-05')] });
  press(/^Depart/);
  addReturn();
  expect(form().tripType).toBe('ROUNDTRIP');
  expect(screen.getByText(texts().WhenAreYouReturning)).toBeTruthy();
  // Installed after the return was added, so it records nothing but the change back to one-way.
  const noted = jest.fn();
  globalThis.AnalyticsServiceLogEvent = noted;
  tap('Close');
  act(() => void jest.advanceTimersByTime(1));
  settle();
  expect(form().tripType).toBe('ONEWAYTRIP');
  expect(noted.mock.calls.map(([{ Action }]) => Action)).toEqual(['ONEWAYTRIP_clicked']);
  // The order matters: the added return, the close that undoes it, then the general close event.
  expect(sendEvent.mock.calls.flat().filter((name) => name.startsWith('calendar'))).toEqual([
    'calendar_cal-enhancement-oneway-return-click_',
    'calendar_cal-enhancement-oneway-cross-click_',
    'calendar_cal-cross-button-click_',
  ]);
});

test("the phone's back button also removes an added return that has no date", () => {
  const form = open({ tripType: 'ONEWAYTRIP', segments: [flight('JFK', 'LAX', '2025-04-05')] });
  press(/^Depart/);
  addReturn();
  // React Native's Modal raises this event for the hardware back button, so it takes a different
  // path from the Close button.
  fireEvent(screen.getByLabelText(texts().WhenAreYouReturning!), 'requestClose');
  settle();
  expect(screen.queryByText(texts().WhenAreYouReturning)).toBeNull();
  expect(form().tripType).toBe('ONEWAYTRIP');
});

test('closing the calendar keeps the flights of a trip that was changed from one-way to multi-city', () => {
  const form = open({ tripType: 'ONEWAYTRIP', segments: [flight('JFK', 'LAX', '2025-04-05')] });
  press(/^Depart/);
  addReturn();
  // Gives the added return a date, so it becomes a real second flight before the trip turns
  // multi-city.
  press(/April 8, 2025/);
  fireEvent.press(screen.getByRole('tab', { name: texts().MultiCity }));
  settle();
  press('Depart, Apr 05, 2025');
  // The first flight now leaves after the second one's April 8, and the second loses its date.
  // That is why its button is named plainly "Depart" in the next step.
  press(/April 20, 2025/);
  press('Depart');
  press('Close');
  // Closing must not fall back to the one-way trip. The empty object demands a second flight
  // without fixing its contents, since arrays have to match in length.
  expect(form()).toMatchObject({ tripType: 'MULTICITY', segments: [{ date: day('2025-04-20') }, {}] });
});

test('a multi-city trip allows up to six flights, and the third and later ones can be removed', () => {
  const form = open({ ...outAndBack('2025-04-05', '2025-04-09'), tripType: 'MULTICITY' });
  // Starts from two flights and adds four.
  for (let count = 2; count < 6; count++) {
    press(texts().AddFlight);
  }
  expect(form().segments).toHaveLength(6);
  expect(screen.queryByText(texts().AddFlight)).toBeNull();
  // Flights 3 to 6 can be removed; the first two have no such button.
  expect(screen.getAllByRole('button', { name: /^Remove/ })).toHaveLength(4);
  press('Remove Flight 3');
  expect(form().segments).toHaveLength(5);
  expect(button(texts().AddFlight)).toBeTruthy();
});

test.each(['en-US', 'fr-CA'])('dates that expired while the form was open are reported in %s', (culture) => {
  updateCulture(culture);
  open(outAndBack('2025-03-07', '2025-03-12'));
  // The departure was today when the form opened. Moving the clock to the next morning makes it a
  // past date, while the return on March 12 is still valid.
  jest.setSystemTime(new Date(2025, 2, 8, 9));
  press(texts().SearchFlights);
  expect(screen.getByText(texts().ExpireDateHeaderMessage)).toBeTruthy();
  // The pop-up notice replaces the ordinary message for the field.
  expect(screen.queryByText(texts().InvalidDepartDay)).toBeNull();
  press(texts().Okay);
  expect(screen.queryByText(texts().ExpireDateHeaderMessage)).toBeNull();
  // The culture is global, and other tests find buttons by their English names.
  updateCulture('en-US');
});

test.each([
  ['one adult', {}, 1, false],
  ['one adult with infants', { infantsOnLap: 1, infantsOnSeat: 1 }, 1, false],
  ['two adults', { adults: 2 }, 1, true],
  ['an adult and a child', { child: 1 }, 1, true],
  ['one adult in business class', {}, 2, true],
])(
  '"Clear all" is enabled for other travellers or cabin classes, but not for infants alone: %s',
  (_party, party, serviceClass, canClear) => {
    // One adult and no one else is the starting party; the row's party overrides single counts.
    const travelers = { adults: 1, seniors: 0, child: 0, infantsOnLap: 0, infantsOnSeat: 0, childAge: [] };
    open({ ...outAndBack(null, null), serviceClass, travelers: { ...travelers, ...party } });
    // Matches the singular and the plural label, since the rows have different numbers of
    // travellers.
    press(/Travelers?, /);
    const clear = button(texts().ClearAll);
    if (canClear) expect(clear).toBeEnabled();
    else expect(clear).toBeDisabled();
  },
);

test('the traveller pop-up stays open until the traveller counts are valid', () => {
  open(outAndBack(null, null));
  press(/1 Traveler/);
  // The label is singular for up to one infant, so the same pattern matches twice. At two infants
  // it turns plural, as the "Fewer" button below shows.
  press(/^More: Infant on lap/);
  press(/^More: Infant on lap/);
  press(texts().Confirm);
  // Two infants on the lap of one adult are refused, so Confirm shows a message and the pop-up
  // stays.
  expect(screen.getByText(texts().invalidNumberOfInfantsWithSenior)).toBeTruthy();
  press(/^Fewer: Infants on lap/);
  press(texts().Confirm);
  expect(screen.queryByText(texts().ClassTraveler)).toBeNull();
  // One adult and one infant on the lap make two, so lap infants count in the total.
  expect(within(button(/Travelers/)).getByText('2')).toBeTruthy();
});

test('a collapsed form stays collapsed when its first pop-up is closed without a choice', () => {
  open(outAndBack(null, null), true);
  // The search button exists in the full form alone, so its absence shows that the form is
  // collapsed.
  expect(screen.queryByText(texts().SearchFlights)).toBeNull();
  fireEvent.press(screen.getByText(texts().CollapsedInputPlaceholder));
  press('Close');
  expect(screen.queryByText(texts().SearchFlights)).toBeNull();
  expect(sendEvent.mock.calls.flat()).toEqual(
    expect.arrayContaining(['homescreen_collapsed-widget-seen_', 'homescreen_collapsed-widget-clicked_']),
  );
});
