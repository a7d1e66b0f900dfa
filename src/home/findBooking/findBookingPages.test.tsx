import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import { sam } from '../../../test/bookingTraveller';
import { connectServices, type SentRequest } from '../../../test/standIn';
import { pause, until } from '../../../test/waiting';
import { nativeStore } from '../../flight/app/nativeStore';
import { updateUserLogin, updateUserLogout } from '../../flight/config/settingsBridge';
import { updateCulture } from '../../flight/config/startup';
import { myBookingsReducer } from '../../flight/store/findBooking/myBookings';
import { myTripsHistory } from '../../flight/webcommon/findBooking/http';
import { XRWEmailItineraryScreen } from './GuestBookingsScreen';
import { XRWGetUserDetails } from './GuestEmailScreen';
import { XRWMyBookingsScreen } from './MemberBookingsScreen';

const texts = () => globalThis.iLn.MyTripsResources;
const seen = (text: string) => screen.findByText(text);
const gone = (text: string) => waitFor(() => expect(screen.queryByText(text)).toBeNull());
/** Resolves to the button once it is no longer busy. */
const ready = async (name: string | RegExp) =>
  (await screen.findAllByRole('button', { name, busy: false }))[0]!;
const press = async (name: string | RegExp) => void fireEvent.press(await ready(name));
const field = () => screen.getByLabelText(texts().EmailAddress);

function open(Page: React.ComponentType, store = nativeStore(null, { myBookings: myBookingsReducer }).store) {
  globalThis.URL_PREFIX = 'https://m.zentaro.example';
  const drawing = () => (
    <Provider store={store}>
      <Page />
    </Provider>
  );
  const page = render(drawing());
  const speak = (culture: string) => {
    updateCulture(culture);
    page.rerender(drawing());
  };
  return { store, page, speak };
}

function lookUp(address: string) {
  fireEvent.changeText(field(), address);
  return press(texts().SendItineraryText);
}

/** Opens the list of itineraries by looking up an address with several bookings. */
async function openItineraries() {
  myTripsHistory.default.push('/');
  const { store, page } = open(XRWGetUserDetails);
  await lookUp('sam.rivera@mail.example');
  await until(() => myTripsHistory.default.location.pathname === '/mytrips/emailitinerary');
  page.unmount();
  open(XRWEmailItineraryScreen, store);
}

test('the booking search shows a message for each outcome and clears it when the address is edited', async () => {
  const services = connectServices({ cases: 'noBookings' });
  const { speak } = open(XRWGetUserDetails);
  await press(texts().SendItineraryText);
  await seen('Please enter your email address');
  // Screen readers announce the same mistake again after another press.
  const told = screen.getByRole('alert');
  await press(texts().SendItineraryText);
  await waitFor(() => expect(screen.getByRole('alert')).not.toBe(told));
  speak('fr-CA');
  await seen('Entrez votre courriel');
  speak('en-US');
  await lookUp('ann@example');
  await seen(texts().Invalidemail);
  await pause();
  expect(services.sent).toHaveLength(0);

  await lookUp(' Ann@Example.com ');
  await seen(texts().BookingWithEmailNotFound);
  expect(services.sent[0]?.body).toMatchObject({ email: 'ann@example.com' });
  fireEvent.changeText(field(), 'anna@example.com');
  await gone(texts().BookingWithEmailNotFound);

  services.options.cases = 'status500@GetBookingsByEmail';
  await press(texts().SendItineraryText);
  await seen(texts().LookupFailed);

  // The service may omit empty lists.
  services.options.intercept = () => ({});
  services.options.cases = '';
  await press(texts().SendItineraryText);
  await seen(texts().BookingWithEmailNotFound);
});

const SIGN_IN_PAGE = '<html>Sign in</html>';

test.each([
  ['GetBookingsByEmail', SIGN_IN_PAGE],
  ['SendConfirmationEmail', SIGN_IN_PAGE],
  ['SendConfirmationEmail', { success: false }],
])('an invalid response to %s is shown as a failure: %j', async (call, body) => {
  const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
  connectServices({ intercept: ({ path }) => (path.endsWith(call) ? body : undefined) });
  open(XRWGetUserDetails);
  await lookUp('one@example.com');
  await seen(texts().LookupFailed);
  expect(alert).not.toHaveBeenCalled();
});

test('an address edited during the search is kept, and restored when the page opens again', async () => {
  let answer = () => {};
  const held = new Promise<void>((resolve) => (answer = resolve));
  const services = connectServices({ cases: 'noBookings', intercept: () => held });
  const { store, page } = open(XRWGetUserDetails);
  await lookUp('ann@exmaple.com');
  await until(() => services.sent.length === 1);
  fireEvent.changeText(field(), 'ann@example.com');
  answer();
  await ready(texts().SendItineraryText);
  // The result for the first address must not be shown for the corrected one.
  expect(screen.queryByText(texts().BookingWithEmailNotFound)).toBeNull();
  expect(field()).toHaveProp('value', 'ann@example.com');
  fireEvent(field(), 'submitEditing');
  await seen(texts().BookingWithEmailNotFound);
  page.unmount();
  open(XRWGetUserDetails, store);
  await waitFor(() => expect(field()).toHaveProp('value', 'ann@example.com'));
});

test('a late confirmation for one address is not shown after another address was searched', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
  let answer = () => {};
  const services = connectServices({
    intercept: ({ path }) =>
      path.endsWith('SendConfirmationEmail') ? new Promise<void>((resolve) => (answer = resolve)) : undefined,
  });
  open(XRWGetUserDetails);
  await lookUp('one@example.com');
  await until(() => services.callsOf('SendConfirmationEmail').length === 1);
  services.options.cases = 'noBookings';
  fireEvent.changeText(field(), 'ann@example.com');
  fireEvent(field(), 'submitEditing');
  await seen(texts().BookingWithEmailNotFound);
  answer();
  await pause();
  expect(alert).not.toHaveBeenCalled();
});

test('bookings that arrive after the traveller signed out are not stored', async () => {
  let answer = () => {};
  const held = new Promise<void>((resolve) => (answer = resolve));
  const services = connectServices({ intercept: () => held });
  const { store, page } = open(XRWGetUserDetails);
  store.dispatch(updateUserLogin({ Email: 'sam.rivera@mail.example' }));
  await lookUp('sam.rivera@mail.example');
  await until(() => services.sent.length === 1);
  page.unmount();
  store.dispatch(updateUserLogout());
  answer();
  await pause();
  expect(store.getState().myTrips).toMatchObject({ bookings: null, userMail: '' });
});

test('the message that no booking was found is cleared when the traveller signs out', async () => {
  connectServices({ cases: 'noBookings' });
  const { store, page } = open(XRWGetUserDetails);
  store.dispatch(updateUserLogin({ Email: 'sam.rivera@mail.example' }));
  await lookUp('sam.rivera@mail.example');
  await seen(texts().BookingWithEmailNotFound);
  page.unmount();
  store.dispatch(updateUserLogout());
  open(XRWGetUserDetails, store);
  expect(screen.queryByText(texts().BookingWithEmailNotFound)).toBeNull();
  expect(JSON.stringify(store.getState().myTrips)).not.toContain('sam');
});

test('a late search result opens no list after leaving the page, and sends nothing for an old address', async () => {
  const answers: (() => void)[] = [];
  const services = connectServices({
    intercept: () => new Promise<void>((resolve) => answers.push(resolve)),
  });
  myTripsHistory.default.push('/');
  const { page, store } = open(XRWGetUserDetails);
  await lookUp('sam.rivera@mail.example');
  await until(() => services.sent.length === 1);
  page.unmount();
  answers[0]!();
  await until(() => store.getState().myTrips.bookings !== null);
  await pause();
  expect(myTripsHistory.default.location.pathname).toBe('/');

  open(XRWGetUserDetails);
  await lookUp('one@exmaple.com');
  await until(() => services.sent.length === 2);
  fireEvent.changeText(field(), 'sam.rivera@mail.example');
  fireEvent(field(), 'submitEditing');
  await until(() => services.sent.length === 3);
  answers[2]!();
  await until(() => myTripsHistory.default.location.pathname === '/mytrips/emailitinerary');
  answers[1]!();
  await pause();
  expect(services.callsOf('SendConfirmationEmail')).toHaveLength(0);
});

test('the itinerary of a single booking is sent at once, and a failure is shown', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
  const services = connectServices();
  open(XRWGetUserDetails);
  await lookUp('one@example.com');
  await waitFor(() =>
    expect(alert.mock.lastCall?.[0]).toBe('Your itinerary has been sent to your email address!'),
  );
  services.options.cases = 'status500@SendConfirmationEmail';
  await press(texts().SendItineraryText);
  await seen(texts().LookupFailed);
  expect(alert).toHaveBeenCalledTimes(1);
  expect(services.complaints).toEqual([]);
});

test('a double tap sends the itinerary only once', async () => {
  jest.spyOn(Alert, 'alert').mockImplementation();
  const services = connectServices();
  const sent = () => services.callsOf('SendConfirmationEmail').length;
  const tapTwice = async (name: string | RegExp) => {
    const button = await ready(name);
    fireEvent.press(button);
    fireEvent.press(button);
    await until(() => sent() > 0);
    await ready(name);
    await pause();
  };
  const { page } = open(XRWGetUserDetails);
  fireEvent.changeText(field(), 'one@example.com');
  await tapTwice(texts().SendItineraryText);
  expect(sent()).toBe(1);
  page.unmount();

  await openItineraries();
  services.sent.length = 0;
  await tapTwice(/4102803/);
  expect(sent()).toBe(1);
});

test('with several bookings, each itinerary is sent separately and can be retried after a failure', async () => {
  const services = connectServices();
  await openItineraries();
  services.options.cases = 'status500@SendConfirmationEmail';
  await press(/4102803/);
  await seen(texts().SendFailed);
  services.options.cases = '';
  await press(/4102803/);
  expect(await screen.findAllByText(texts().ItinerarySent)).toHaveLength(1);
  expect(screen.queryByText(texts().SendFailed)).toBeNull();
  await press(/4102803/);
  await pause();
  expect(services.callsOf('SendConfirmationEmail')).toHaveLength(2);
});

const tokenOf = (address: string) => `ST-${Buffer.from(address).toString('hex')}`;
const bookingsOf = (token: string) => () => <XRWMyBookingsScreen props={`?sessionToken=${token}`} />;

test("a new session never shows the previous traveller's trips, even when they arrive late", async () => {
  const services = connectServices();
  const { store, page } = open(bookingsOf(sam['x-sessiontoken']));
  await seen('Upcoming Trips');
  page.unmount();

  let answer = () => {};
  const held = new Promise<void>((resolve) => (answer = resolve));
  const upcoming = jest.fn(({ path }: SentRequest) => (path.endsWith('v7/Trips') ? held : undefined));
  services.options.intercept = upcoming;
  // The same member sees the stored lists at once.
  const again = open(bookingsOf(sam['x-sessiontoken']), store);
  expect(screen.getByText('Upcoming Trips')).toBeTruthy();
  await until(() => upcoming.mock.results.some(({ value }) => value === held));
  again.page.unmount();

  services.options.intercept = undefined;
  open(bookingsOf(tokenOf('new@mail.example')), store);
  expect(screen.queryByText('Upcoming Trips')).toBeNull();
  await seen('You have no scheduled trips');
  answer();
  await until(() => services.sent.length === 9);
  await pause();
  expect(screen.queryByText('Upcoming Trips')).toBeNull();
});

test('a ride is listed with its pick-up place, drop-off place and date', async () => {
  connectServices();
  open(bookingsOf(sam['x-sessiontoken']));
  const ride = await screen.findByRole('button', { name: /^Fiumicino/ });
  expect(ride).toHaveTextContent(/^Fiumicino \(FCO\) - Via dei Condotti 8, Rome\d\d\/\d\d$/);
});

/** Adds an empty entry to each list, as the service may do. */
const withEmptyEntries = (_: SentRequest, answer: unknown) =>
  JSON.parse(JSON.stringify(answer).replaceAll('[{', '[null,{'));

test("null entries in a member's trips do not hide the other trips", async () => {
  connectServices({ intercept: withEmptyEntries });
  open(bookingsOf(sam['x-sessiontoken']));
  await screen.findByRole('button', { name: /^Fiumicino/ });
});

test("null entries in a guest's bookings are skipped, and a booking without a number is listed", async () => {
  connectServices({
    intercept: (request, answer) =>
      withEmptyEntries(request, JSON.parse(JSON.stringify(answer).replace('4102803', 'null'))),
  });
  await openItineraries();
  const named = screen.getAllByLabelText(/^Send itinerary/).map(({ props }) => props.accessibilityLabel);
  expect(named.filter((name) => !/, \d{7}$/.test(name))).toEqual(['Send itinerary']);
});

test('a failed trips request shows an error with a retry, not "no scheduled trips"', async () => {
  const services = connectServices({ cases: 'status500@v7/Trips' });
  open(bookingsOf(tokenOf('newer@mail.example')));
  await seen(texts().TripsFailed);
  expect(screen.queryByText('You have no scheduled trips')).toBeNull();
  services.options.cases = '';
  await press(texts().TryAgain);
  await seen('You have no scheduled trips');
});

test.each([
  [SIGN_IN_PAGE, false],
  [{}, true],
])('trips response %j shows "no scheduled trips": %j', async (body, isNone) => {
  connectServices({ intercept: ({ path }) => (path.includes('/Trips') ? body : undefined) });
  open(bookingsOf(sam['x-sessiontoken']));
  await seen(isNone ? 'You have no scheduled trips' : texts().TripsFailed);
  expect(screen.queryByText(isNone ? texts().TripsFailed : 'You have no scheduled trips')).toBeNull();
});
