import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'react-native';
import { Provider } from 'react-redux';
import { pause, stopClock } from '../../../../test/waiting';
import { resetCars } from '../../../carinpath/store/actions';
import { store as carStore } from '../../../carinpath/store/carStore';
import { setSignedInPerson } from '../../../common/person';
import { CLOSE_ID } from '../../../common/ui/sheetFocus';
import { getDataFromSessionStorage } from '../../config/airStorage';
import { LOGIN_USER } from '../../store/session';
import { openCheckout, untilSettled } from '../checkout.fixture';
import { useBookPage } from '../payment/page/useBookPage';
import { selectLedger } from '../price/ledger';
import type { SelectedCar } from '../price/panel/panelProps';
import { readCar } from '../price/purchases';
import { CarInPath } from './CarInPath';

let removeFromPrice: () => void;
let shown: SelectedCar | null;

/** The part of the payment page that concerns cars. */
function Page() {
  const { selectedCar, setSelectedCar, removals, removeCar } = useBookPage({} as never);
  shown = selectedCar;
  removeFromPrice = removeCar;
  return <CarInPath {...{ selectedCar, setSelectedCar, removals }} />;
}

type Checkout = Awaited<ReturnType<typeof openCheckout>>;

const openPage = ({ store }: Checkout) =>
  render(
    <Provider store={store}>
      <Page />
    </Provider>,
  );

async function openCars(): Promise<void> {
  fireEvent.press(await screen.findByTestId('seeCarOptions'));
  await screen.findByTestId('car-card-0');
}

const add = (index: number) => fireEvent.press(screen.getAllByTestId('car-button')[index]!);
const paidNow = ({ state }: Checkout) => selectLedger(state()).carNow;
const booked = async ({ state }: Checkout) => (await readCar(state())).sent.SelectedCarDetails;

const logQXEvent = jest.fn();
const countEvents = (action: string) => logQXEvent.mock.calls.filter(([, told]) => told === action).length;

const { torvikSetting } = globalThis;
afterEach(() => {
  Object.assign(globalThis, { torvikSetting });
  setSignedInPerson(null);
});

beforeEach(() => {
  stopClock();
  logQXEvent.mockClear();
  globalThis.NativeUtility = {
    logQXEvent,
    logGAEvent() {},
    logGA4Event() {},
    logFirebaseEvent() {},
    addQXAttribute() {},
  };
  jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
  jest.spyOn(Image, 'getSize').mockImplementation((() => {}) as never);
  globalThis.uid = 'visitor-1';
  globalThis.Ombrix = {
    assignToTest: async (name, standard) => ({
      variation: name === 'app_car_in_path' ? 'variation' : standard,
    }),
  };
});

test('an added car survives reopening the page, and is gone once it is removed from the price', async () => {
  const checkout = await openCheckout();
  await checkout.ready();
  const page = openPage(checkout);
  await openCars();
  add(1);
  await waitFor(() => expect(shown?.carId).toBe('C0-1'));
  await waitFor(() => expect(paidNow(checkout)).toBe(50));
  const car = await booked(checkout);
  expect(car).toMatchObject({ carId: 'C0-1', TotalTaxesAndFees: 0, TotalCost: shown?.TotalCost });
  // The sheet closes by itself, and the hidden list takes over the car.
  await waitFor(() => expect(countEvents('car_in_path_car_selected')).toBe(2));
  expect(await booked(checkout)).toEqual(car);
  page.unmount();

  openPage(checkout);
  await waitFor(() => expect(shown?.carId).toBe('C0-1'));
  expect(checkout.callsOf('getdeals')).toHaveLength(1);
  expect(checkout.callsOf('VerifyCar')).toHaveLength(1);

  act(() => removeFromPrice());
  await waitFor(() => expect(paidNow(checkout)).toBe(0));
  expect(await getDataFromSessionStorage('selectedCar')).toBeNull();
  await openCars();
  expect(screen.queryByText(globalThis.iLn.CarResources.remove_from_trip)).toBeNull();
  expect(checkout.complaints).toEqual([]);
});

test('a car is dropped from the price when cars are no longer offered, and does not come back', async () => {
  const checkout = await openCheckout();
  await checkout.ready();
  const page = openPage(checkout);
  await openCars();
  add(0);
  await waitFor(() => expect(paidNow(checkout)).toBe(50));
  page.unmount();

  const ApplicationSettings = { ...torvikSetting.ApplicationSettings, ShowCarInPathMobileApp: false };
  globalThis.torvikSetting = { ...torvikSetting, ApplicationSettings };
  const pageWithoutCars = openPage(checkout);
  await waitFor(() => expect(shown?.carId).toBe('C0-0'));
  act(() => removeFromPrice());
  await waitFor(() => expect(paidNow(checkout)).toBe(0));
  expect(await booked(checkout)).toBeNull();
  pageWithoutCars.unmount();

  globalThis.torvikSetting = torvikSetting;
  openPage(checkout);
  await openCars();
  expect([shown, paidNow(checkout)]).toEqual([null, 0]);
});

test.each([
  ['is verified again and stays in the price', '', 50, 1],
  ['stays in the price if the list of cars fails to load', 'noAnswer@getdeals', 50, 1],
  ['is removed from the price if it is no longer available', 'carGone', 0, 0],
])("after an app restart the fare's car %s, before anything is booked", async (_, cases, price, booked) => {
  const checkout = await openCheckout();
  await checkout.ready();
  const page = openPage(checkout);
  await openCars();
  add(0);
  await waitFor(() => expect(paidNow(checkout)).toBe(50));
  page.unmount();

  carStore.dispatch(resetCars());
  checkout.options.cases = cases;
  let showCars = () => {};
  checkout.options.intercept = ({ path }) =>
    path.endsWith('getdeals')
      ? new Promise<void>((resolve) => {
          showCars = resolve;
        })
      : undefined;
  openPage(checkout);
  await waitFor(() => expect(checkout.callsOf('getdeals')).toHaveLength(2));
  const press = checkout.payWithCard();
  await pause();
  expect(checkout.bookings()).toBe(0);
  showCars();
  await waitFor(() => expect(checkout.callsOf('VerifyCar')).toHaveLength(2));
  await waitFor(() => expect(Boolean(shown)).toBe(price > 0));
  expect(paidNow(checkout)).toBe(price);
  await untilSettled(press);
  expect(checkout.bookings()).toBe(booked);
});

test.each([
  ['the page was closed', false],
  ['the list of cars was opened', true],
])("the fare's car is verified again even if %s before the cars had loaded", async (_, isSheet) => {
  const checkout = await openCheckout();
  await checkout.ready();
  const page = openPage(checkout);
  await openCars();
  add(0);
  await waitFor(() => expect(paidNow(checkout)).toBe(50));
  page.unmount();

  carStore.dispatch(resetCars());
  const waiting: (() => void)[] = [];
  checkout.options.intercept = ({ path }) =>
    path.endsWith('getdeals') ? new Promise<void>((resolve) => waiting.push(resolve)) : undefined;
  const again = openPage(checkout);
  await waitFor(() => expect(waiting).toHaveLength(1));
  if (isSheet) fireEvent.press(await screen.findByTestId('seeCarOptions'));
  else again.unmount();
  await pause(500);
  for (const goOn of waiting) goOn();
  await pause();
  if (!isSheet) openPage(checkout);
  await waitFor(() => expect(shown?.carId).toBe('C0-0'));
  expect(checkout.callsOf('VerifyCar')).toHaveLength(2);
  await untilSettled(checkout.payWithCard());
  expect(checkout.bookings()).toBe(1);
});

test('the same flights under another contract start without the earlier car', async () => {
  const first = await openCheckout();
  await first.ready();
  const page = openPage(first);
  await openCars();
  add(0);
  await waitFor(() => expect(paidNow(first)).toBe(50));
  page.unmount();

  const second = await openCheckout();
  await second.ready();
  openPage(second);
  await openCars();
  expect(shown).toBeNull();
  expect(await booked(second)).toBeNull();
  expect(second.callsOf('getdeals')).toHaveLength(1);
});

test.each([
  ['has added', false],
  ['was still adding', true],
])("a car that a member %s is not in the next member's price", async (_, isAsking) => {
  const signIn = (PersonId: number) => ({ type: LOGIN_USER, userLogin: { PersonId } });
  const checkout = await openCheckout();
  checkout.dispatch(signIn(7));
  await checkout.ready();
  let answer = () => {};
  checkout.options.intercept = ({ path }) =>
    isAsking && path.endsWith('VerifyCar')
      ? new Promise<void>((resolve) => {
          answer = resolve;
        })
      : undefined;
  const page = openPage(checkout);
  await openCars();
  add(0);
  await waitFor(() => expect(checkout.callsOf('VerifyCar')).toHaveLength(1));
  if (!isAsking) await waitFor(() => expect(paidNow(checkout)).toBe(50));
  page.unmount();
  checkout.dispatch(signIn(8));
  answer();
  await pause();

  openPage(checkout);
  await openCars();
  expect([shown, paidNow(checkout), await booked(checkout)]).toEqual([null, 0, null]);
});

test.each([
  ['reported as gone', undefined],
  ['missing from the response', { IsVerificationCompleted: true }],
])(
  'a car that is %s removes the earlier car from the price and can no longer be chosen',
  async (_, answer) => {
    const checkout = await openCheckout({ cases: 'carGone=-1' });
    await checkout.ready();
    openPage(checkout);
    await openCars();
    add(0);
    await waitFor(() => expect(paidNow(checkout)).toBe(50));
    checkout.options.intercept = ({ path }) => (path.endsWith('VerifyCar') ? answer : undefined);
    add(1);
    await screen.findByText(globalThis.iLn.CarResources.soldoutMsg);
    await waitFor(() => expect(paidNow(checkout)).toBe(0));
    expect(shown).toBeNull();
    expect(screen.getAllByTestId('car-button')[1]).toBeDisabled();
  },
);

test.each([
  ['was lost', 'noAnswer@VerifyCar', undefined],
  ['is an error', 'status500@VerifyCar', { Message: 'An error has occurred.' }],
  ['is a web page', '', '<html>Sign in</html>'],
])(
  'a car whose response %s is reported as not added, not as sold out, and can be added again',
  async (_, cases, page) => {
    const checkout = await openCheckout({ cases });
    await checkout.ready();
    checkout.options.intercept = ({ path }) => (path.endsWith('VerifyCar') ? page : undefined);
    openPage(checkout);
    await openCars();
    add(0);
    await screen.findByText(globalThis.iLn.CarResources.CarNotAdded);
    expect(shown).toBeNull();
    Object.assign(checkout.options, { cases: '', intercept: undefined });
    add(0);
    await waitFor(() => expect(shown?.carId).toBe('C0-0'));
    expect(screen.queryByTestId('car-not-added')).toBeNull();
  },
);

test('tapping a car twice sends one request, and a list reopened meanwhile stays open', async () => {
  const checkout = await openCheckout();
  await checkout.ready();
  let answer = () => {};
  checkout.options.intercept = ({ path }) =>
    path.endsWith('VerifyCar')
      ? new Promise<void>((resolve) => {
          answer = resolve;
        })
      : undefined;
  openPage(checkout);
  await openCars();
  add(0);
  await pause();
  add(0);
  await pause();
  expect(checkout.callsOf('VerifyCar')).toHaveLength(1);
  fireEvent.press(screen.getByTestId(CLOSE_ID));
  await pause(1000);
  await openCars();
  answer();
  await waitFor(() => expect(shown?.carId).toBe('C0-0'));
  await pause(2000);
  expect(screen.getByTestId('car-card-0')).toBeTruthy();
});

test.each([
  ['is removed again', 0],
  ['is replaced by another car', 1],
])('the list of cars stays open when a car that was just added %s', async (_what, next) => {
  const checkout = await openCheckout();
  await checkout.ready();
  checkout.options.intercept = ({ body }) => (body?.CarID === 'C0-1' ? new Promise(() => {}) : undefined);
  openPage(checkout);
  await openCars();
  add(0);
  await waitFor(() => expect(shown?.carId).toBe('C0-0'));
  add(next);
  // By now, the sheet would have closed.
  for (const time of [1000, 1000]) await pause(time);
  expect(screen.queryByTestId('car-card-0')).toBeTruthy();
});

test('of two cars added in a row the later one is booked, whichever response comes last', async () => {
  const checkout = await openCheckout();
  await checkout.ready();
  let release = () => {};
  checkout.options.intercept = ({ body }) => {
    if (body?.CarID !== 'C0-0') return undefined;
    return new Promise<void>((resolve) => {
      release = resolve;
    });
  };
  openPage(checkout);
  await openCars();
  add(0);
  add(2);
  await waitFor(() => expect(shown?.carId).toBe('C0-2'));
  release();
  await pause();
  expect(shown?.carId).toBe('C0-2');
  expect(await booked(checkout)).toMatchObject({ carId: 'C0-2' });
  await checkout.payWithCard();
  expect(checkout.callsOf('book/book')).toHaveLength(1);
  expect(checkout.complaints).toEqual([]);
});

test("a car added while a booking's outcome is unknown is dropped once that booking is found", async () => {
  const checkout = await openCheckout();
  const { options, payWithCard, open, ready } = checkout;
  await ready();
  options.cases = 'lostAnswer@book/book,status500@getflightbookingstatus';
  await untilSettled(payWithCard());
  openPage(checkout);
  await openCars();
  add(0);
  await waitFor(() => expect(paidNow(checkout)).toBe(50));
  options.cases = '';
  // The app finds out that the first attempt was booked.
  await untilSettled(payWithCard());
  screen.unmount();
  await open('book');
  openPage(checkout);
  await openCars();
  expect([shown, paidNow(checkout), await booked(checkout)]).toEqual([null, 0, null]);
});
