/*
 * Runs the inactivity pop-up against a real store with a fake clock. The tests set the last touch
 * time in the past, let the clock reach the next check, and look at what is rendered. They cover
 * the idle limit, the return to the app, payments in progress, the destination shown, the way back
 * to the search, and the fare alert that shares the same component.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { Provider } from 'react-redux';
import { nativeStore } from '../app/nativeStore';
import { airHistory } from '../config/airHistory';
import { airStorage } from '../config/airStorage';
import { subscribe } from '../fareAlert/fareAlertSignUp';
import { InActivityPopUp } from './InActivityPopUp';

jest.mock('../../platform/WebPage', () => ({ WebPage: () => null }));
// Only `subscribe` is replaced. The destination text still comes from the real module.
jest.mock('../fareAlert/fareAlertSignUp', () => ({
  ...jest.requireActual('../fareAlert/fareAlertSignUp'),
  subscribe: jest.fn(),
}));

const flight = (originAirportCode: string, destinationAirportCode: string, flightDate: string) => ({
  originAirportCode,
  destinationAirportCode,
  flightDate,
});
const flights = [flight('LAS', 'JFK', '2027-03-15T00:00:00'), flight('JFK', 'LAS', '2027-03-22T00:00:00')];
const search = (tripType: number) => ({ tripType, flights }) as never;

const toggle = jest.fn();
/**
 * The mock is a function that returns a function, because the store has to dispatch its result as
 * a thunk.
 */
const signUp = subscribe as unknown as jest.Mock<() => Promise<unknown>>;
let store: ReturnType<typeof nativeStore>['store'];

// `clearAllMocks` forgets the calls but keeps implementations, so the successful sign-up is set
// again here. Otherwise the promise that never settles in one test would carry over to the next. A
// new store also resets the touch time.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  signUp.mockImplementation(() => () => Promise.resolve(true));
  store = nativeStore().store;
});
afterEach(() => jest.useRealTimers());

/**
 * The async variant also lets pending promises continue, such as the reads of the stored links.
 * That is why `pass(0)` is enough after a press.
 */
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
/**
 * Pretends that the last request was sent `time` milliseconds ago. `Date.now()` follows the fake
 * clock, so the idle time grows as `pass` advances it.
 */
const idleFor = (time: number) => store.dispatch({ type: 'UPDATE_USER_TOUCH', payload: Date.now() - time });
const open = (props: object, tripType = 2) =>
  render(
    <Provider store={store}>
      <InActivityPopUp criteria={search(tripType)} toggleFareAlertPopup={toggle} {...props} />
    </Provider>,
  );
/**
 * Searches by the header role, because the sign-up button has the same text as the title.
 */
const timedOutTitle = () => screen.queryByRole('header', { name: 'Refresh and get deals' });

// The check runs every 2 seconds. The first one sees 1,198,000 + 2,000 = 1,200,000 ms, which is
// exactly the limit and not yet over it. The second sees 1,199,000 + 2,000 = 1,201,000 ms and
// times out.
test('a page times out after 20 minutes without a service request', async () => {
  idleFor(1_198_000);
  open({});
  await pass(2000);
  expect(timedOutTitle()).toBeNull();
  idleFor(1_199_000);
  await pass(2000);
  expect(timedOutTitle()).toBeTruthy();
  expect(toggle).toHaveBeenCalledWith(false);
});

test('returning to an outdated page shows the time-out at once, unless a payment is in progress', async () => {
  // The spy has to be in place before rendering, so that it records the listener which the pop-up
  // registers.
  const back = jest.spyOn(AppState, 'addEventListener');
  let isPaying = true;
  open({ isPaying: () => isPaying });
  idleFor(1_300_000);
  const comeBack = () => {
    for (const [, listener] of back.mock.calls) act(() => listener('active'));
  };
  comeBack();
  await pass(2000);
  expect(timedOutTitle()).toBeNull();
  // No time passes after this line. The notice can therefore only come from the listener, not from
  // the next timed check.
  isPaying = false;
  comeBack();
  expect(timedOutTitle()).toBeTruthy();
});

// A round trip shows where its first flight lands, not the last one, which returns home to LAS.
// The multi-city trip shows the end of its last flight.
test.each([
  ['a round trip', 2, flights, 'JFK'],
  ['a multi-city trip', 4, [flights[0], flight('JFK', 'MIA', '2027-03-22T00:00:00')], 'MIA'],
])('the time-out notice shows the destination of %s', async (_name, tripType, flown, told) => {
  idleFor(1_300_000);
  open({ criteria: { tripType, flights: flown } });
  await pass(2000);
  expect(screen.getByText(told)).toBeTruthy();
});

test.each([
  ['the listing', true, 'listing=1'],
  ['the checkout', false, 'payment=1'],
])('closing the time-out notice reopens %s', async (_name, isListing, link) => {
  // Both links are stored in either case, so the result depends on `isListing` alone. They are
  // saved without the question mark that the location shows later.
  await airStorage.saveInLocalStorage('listing_deeplink', 'listing=1');
  await airStorage.saveInLocalStorage('payment_deeplink', 'payment=1');
  idleFor(1_300_000);
  open({ isListing });
  await pass(2000);
  fireEvent.press(screen.getByLabelText('Close'));
  await pass(0);
  expect(airHistory.location).toMatchObject({ pathname: '/air/clienthandler', search: `?${link}` });
  expect(timedOutTitle()).toBeNull();
});

test('the time-out notice checks the email address, and does not wait for the sign-up', async () => {
  // This sign-up never settles, so the test can reach the new location only if the redirect does
  // not wait for it.
  signUp.mockImplementation(() => () => new Promise(() => {}));
  idleFor(1_300_000);
  open({});
  await pass(2000);
  fireEvent.changeText(screen.getByTestId('emailInput'), 'abc');
  fireEvent.press(screen.getByRole('button', { name: 'Refresh and get deals' }));
  expect(screen.getByText('Please enter a valid email address.')).toBeTruthy();
  expect(signUp).not.toHaveBeenCalled();

  fireEvent.changeText(screen.getByTestId('emailInput'), 'a@my-mail.example');
  fireEvent.press(screen.getByRole('button', { name: 'Refresh and get deals' }));
  await pass(0);
  expect(signUp.mock.calls[0]![0]).toMatchObject({ email: 'a@my-mail.example', type: 4 });
  expect(airHistory.location.pathname).toBe('/air/clienthandler');
});

test('the fare alert is shown only on the results, and is replaced by the time-out notice', async () => {
  const alert = { showFareAlertPopup: true };
  idleFor(0);
  open(alert);
  expect(screen.queryByTestId('signupcta')).toBeNull();
  // This renders a second tree with the same store, and `screen` now refers to that one.
  open({ ...alert, isListing: true });
  expect(screen.getByTestId('signupcta')).toBeTruthy();
  idleFor(1_300_000);
  await pass(2000);
  expect(toggle).toHaveBeenCalledWith(false);
  expect(screen.queryByTestId('signupcta')).toBeNull();
});
