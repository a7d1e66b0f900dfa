import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { nativeStore } from '../app/nativeStore';
import { spinner } from '../ui/spinner';
import { FareAlertPopUp } from './FareAlertPopUp';
import { subscribe } from './fareAlertSignUp';

jest.mock('../../platform/WebPage', () => ({ WebPage: () => null }));
jest.mock('./fareAlertSignUp', () => ({
  ...jest.requireActual('./fareAlertSignUp'),
  subscribe: jest.fn(),
}));

const flight = (originAirportCode: string, destinationAirportCode: string, flightDate: string) => ({
  originAirportCode,
  destinationAirportCode,
  flightDate,
});
const OUT = '2027-03-15T00:00:00';
const BACK = '2027-03-22T00:00:00';
const roundTrip = [flight('LAS', 'JFK', OUT), flight('JFK', 'LAS', BACK)];

const onClose = jest.fn();
const signUp = subscribe as unknown as jest.Mock<() => Promise<unknown>>;
let store: ReturnType<typeof nativeStore>['store'];

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  signUp.mockImplementation(() => () => Promise.resolve(true));
  store = nativeStore().store;
});
afterEach(() => jest.useRealTimers());

const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const open = (tripType = 2, flights = roundTrip) =>
  render(
    <Provider store={store}>
      <FareAlertPopUp criteria={{ tripType, flights } as never} onClose={onClose} />
    </Provider>,
  );
const create = () => fireEvent.press(screen.getByTestId('signupcta'));

test.each([
  ['a round trip', 2, roundTrip, 'LAS - JFK'],
  ['a multi-city trip', 3, [flight('LAS', 'JFK', OUT), flight('JFK', 'MIA', BACK)], 'LAS - MIA'],
])(
  '%s: the pop-up shows the destination, and the alert is set for the first flight',
  async (_name, type, flights, told) => {
    open(type, flights);
    expect(screen.getByText(told)).toBeTruthy();
    expect(screen.getByText('Mar 15 - Mar 22')).toBeTruthy();
    fireEvent.changeText(screen.getByTestId('emailInput'), 'sam@mail.example');
    create();
    await pass(0);
    const route = { origin: 'LAS', destination: 'JFK', fromDate: OUT, toDate: BACK };
    expect(signUp).toHaveBeenCalledWith(expect.objectContaining({ route }));
  },
);

test.each([
  ['the alert is created', () => Promise.resolve(true), 2000],
  ['the alert is refused', () => Promise.resolve(undefined), 5000],
  ['the request fails', () => Promise.reject(new Error('no connection')), 5000],
])(
  'tapping twice sends one request, and the pop-up closes once afterwards: %s',
  async (_name, answer, closesAfter) => {
    signUp.mockImplementation(() => answer);
    const spinning = jest.fn();
    spinner.add(spinning);
    store.dispatch({ type: 'LOGIN_USER', userLogin: { Email: 'sam@mail.example' } });
    open();
    await pass(0);
    expect(screen.getByTestId('emailInput').props.editable).toBe(false);
    create();
    create();
    await pass(closesAfter - 100);
    expect(signUp.mock.calls).toEqual([
      [expect.objectContaining({ email: 'sam@mail.example', type: 2, listingPromoCode: 'AUG20' })],
    ]);
    expect(spinning.mock.calls).toEqual([[true], [false]]);
    expect(onClose).not.toHaveBeenCalled();
    await pass(10_000);
    expect(onClose).toHaveBeenCalledTimes(1);
    spinner.remove(spinning);
  },
);

test('closing the pop-up hides the loader, and a late response does not close the next pop-up', async () => {
  signUp.mockImplementation(() => () => new Promise((resolve) => setTimeout(resolve, 3000, true)));
  const spinning = jest.fn();
  spinner.add(spinning);
  const { unmount } = open();
  fireEvent.changeText(screen.getByTestId('emailInput'), 'sam@mail.example');
  create();
  fireEvent.press(screen.getByLabelText('Close'));
  unmount();
  expect(spinning).toHaveBeenLastCalledWith(false);
  open();
  onClose.mockClear();
  await pass(10_000);
  expect(onClose).not.toHaveBeenCalled();
  expect(spinning).toHaveBeenCalledTimes(2);
  spinner.remove(spinning);
});

test('a member without an email address can enter one for the fare alert', () => {
  store.dispatch({ type: 'LOGIN_USER', userLogin: { FirstName: 'Sam' } });
  open();
  expect(screen.getByTestId('emailInput').props.editable).toBe(true);
});
