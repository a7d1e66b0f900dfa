import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { replaceServices } from '../../../test/services';
import { nativeStore } from '../app/nativeStore';
import { airHistory } from '../config/airHistory';
import { airStorage } from '../config/airStorage';
import { spinner } from '../ui/spinner';
import { InActivityPopUp } from './InActivityPopUp';

jest.mock('../../platform/WebPage', () => ({ WebPage: () => null }));

const flight = (originAirportCode: string, destinationAirportCode: string, flightDate: string) => ({
  originAirportCode,
  destinationAirportCode,
  flightDate,
});
const flights = [flight('LAS', 'JFK', '2027-03-15T00:00:00'), flight('JFK', 'LAS', '2027-03-22T00:00:00')];
const search = (tripType: number) => ({ tripType, flights }) as never;

const toggle = jest.fn();
const signUp = jest.fn(
  (..._values: unknown[]) =>
    () =>
      Promise.resolve<unknown>(true),
);
let store: ReturnType<typeof nativeStore>['store'];

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  signUp.mockImplementation(() => () => Promise.resolve(true));
  replaceServices({ signUp });
  store = nativeStore().store;
});
afterEach(() => jest.useRealTimers());

const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const idleFor = (time: number) => store.dispatch({ type: 'UPDATE_USER_TOUCH', payload: Date.now() - time });
const open = (props: object, tripType = 2) =>
  render(
    <Provider store={store}>
      <InActivityPopUp criteria={search(tripType)} toggleFareAlertPopup={toggle} {...props} />
    </Provider>,
  );
const timedOutTitle = () => screen.queryByRole('header', { name: 'Refresh and get deals' });

test('times out after more than 20 minutes without a service step', async () => {
  idleFor(1_198_000);
  open({});
  await pass(2000);
  expect(timedOutTitle()).toBeNull();
  idleFor(1_199_000);
  await pass(2000);
  expect(timedOutTitle()).toBeTruthy();
  expect(toggle).toHaveBeenCalledWith(false);
});

test.each([
  ['the listing', true, 'listing=1'],
  ['the checkout', false, 'payment=1'],
])('every way out of the notice leads back into %s', async (_name, isListing, link) => {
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

test('the notice checks the address before it signs up, and does not wait for the answer', async () => {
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
  expect(signUp.mock.calls[0]!.slice(0, 2)).toEqual(['a@my-mail.example', 4]);
  expect(airHistory.location.pathname).toBe('/air/clienthandler');
});

describe('the fare alert', () => {
  const alert = { isListing: true, showFareAlertPopup: true };

  test('belongs to the listing, and shows where the trip ends', () => {
    open({ ...alert, isListing: false });
    expect(screen.queryByTestId('signupcta')).toBeNull();
    open(alert);
    expect(screen.getByText('LAS - JFK')).toBeTruthy();
    expect(screen.getByText('Mar 15 - Mar 22')).toBeTruthy();
    open(alert, 4);
    expect(screen.getByText('LAS - LAS')).toBeTruthy();
  });

  test.each([
    ['created', () => Promise.resolve(true), 2000],
    ['refused', () => Promise.resolve(undefined), 5000],
    ['failed', () => Promise.reject(new Error('no connection')), 5000],
  ])('%s: the page is free again and the pop-up closes once', async (_name, answer, closesAfter) => {
    signUp.mockImplementation(() => answer);
    const spinning = jest.fn();
    spinner.add(spinning);
    store.dispatch({ type: 'LOGIN_USER', userLogin: { Email: 'sam@mail.example' } });
    open(alert);
    await pass(0);
    expect(screen.getByTestId('emailInput').props.editable).toBe(false);
    fireEvent.press(screen.getByTestId('signupcta'));
    await pass(closesAfter - 100);
    expect(signUp).toHaveBeenCalledWith(
      'sam@mail.example',
      2,
      { origin: 'LAS', destination: 'JFK', fromDate: flights[0]!.flightDate, toDate: flights[1]!.flightDate },
      1,
      'AUG20',
    );
    expect(spinning.mock.calls).toEqual([[true], [false]]);
    expect(toggle).not.toHaveBeenCalled();
    await pass(10_000);
    expect(toggle).toHaveBeenCalledTimes(1);
    spinner.remove(spinning);
  });

  test('an answer after the pop-up was closed does not close the next one', async () => {
    signUp.mockImplementation(() => () => new Promise((resolve) => setTimeout(resolve, 3000, true)));
    const page = (props: object) => (
      <Provider store={store}>
        <InActivityPopUp criteria={search(2)} toggleFareAlertPopup={toggle} {...props} />
      </Provider>
    );
    const { rerender } = render(page(alert));
    fireEvent.changeText(screen.getByTestId('emailInput'), 'sam@mail.example');
    fireEvent.press(screen.getByTestId('signupcta'));
    fireEvent.press(screen.getByLabelText('Close'));
    rerender(page({}));
    rerender(page(alert));
    toggle.mockClear();
    await pass(10_000);
    expect(toggle).not.toHaveBeenCalled();
  });

  test('an account without an address takes one', () => {
    store.dispatch({ type: 'LOGIN_USER', userLogin: { FirstName: 'Sam' } });
    open(alert);
    expect(screen.getByTestId('emailInput').props.editable).toBe(true);
  });
});
