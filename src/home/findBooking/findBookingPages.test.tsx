import { fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import { sam } from '../../../test/bookingTraveller';
import { connectServices } from '../../../test/standIn';
import { pause } from '../../../test/waiting';
import { nativeStore } from '../../flight/app/nativeStore';
import { myBookingsReducer } from '../../flight/store/findBooking/myBookings';
import { myTripsHistory } from '../../flight/webcommon/findBooking/http';
import { XRWEmailItineraryScreen } from './GuestBookingsScreen';
import { XRWGetUserDetails } from './GuestEmailScreen';
import { XRWMyBookingsScreen } from './MemberBookingsScreen';

const texts = () => globalThis.iLn.MyTripsResources;
const press = (name: string | RegExp) => {
  fireEvent.press(screen.getAllByRole('button', { name })[0]!);
  return pause(200);
};

function open(Page: React.ComponentType, store = nativeStore(null, { myBookings: myBookingsReducer }).store) {
  globalThis.URL_PREFIX = 'https://m.zentaro.example';
  const page = render(
    <Provider store={store}>
      <Page />
    </Provider>,
  );
  return { store, page };
}

async function lookUp(address: string) {
  fireEvent.changeText(screen.getByLabelText(texts().EmailAddress), address);
  await pause(20);
  await press(texts().SendItineraryText);
}

test('each outcome of a search is told, and the next letter takes it away', async () => {
  const services = connectServices({ cases: 'noBookings' });
  open(XRWGetUserDetails);
  await lookUp('');
  expect(screen.getByText(texts().Requiredemail)).toBeTruthy();
  await lookUp('ann@example');
  expect(screen.getByText(texts().Invalidemail)).toBeTruthy();
  expect(services.sent).toHaveLength(0);

  await lookUp('Ann@Example.com');
  expect(services.sent[0]?.body).toMatchObject({ email: 'ann@example.com' });
  expect(screen.getByText(texts().BookingWithEmailNotFound)).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText(texts().EmailAddress), 'anna@example.com');
  await pause(20);
  expect(screen.queryByText(texts().BookingWithEmailNotFound)).toBeNull();

  services.options.cases = 'status500@GetBookingsByEmail';
  await press(texts().SendItineraryText);
  expect(screen.getByText(texts().LookupFailed)).toBeTruthy();
});

test.each(['GetBookingsByEmail', 'SendConfirmationEmail'])(
  'a sign-in page of the network in place of the answer to %s is a failure',
  async (call) => {
    const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
    connectServices({ meanwhile: ({ path }) => (path.endsWith(call) ? '<html>Sign in</html>' : undefined) });
    open(XRWGetUserDetails);
    await lookUp('one@example.com');
    expect(alert).not.toHaveBeenCalled();
    expect(screen.getByText(texts().LookupFailed)).toBeTruthy();
  },
);

test('an address that is mended while the search runs stays, and whoever comes back finds the last one', async () => {
  connectServices({ cases: 'noBookings,slow=400' });
  const { store, page } = open(XRWGetUserDetails);
  await lookUp('ann@exmaple.com');
  const field = () => screen.getByLabelText(texts().EmailAddress);
  fireEvent.changeText(field(), 'ann@example.com');
  await pause(1200);
  expect(screen.getByText(texts().BookingWithEmailNotFound)).toBeTruthy();
  expect(field()).toHaveProp('value', 'ann@example.com');
  page.unmount();
  open(XRWGetUserDetails, store);
  await pause(20);
  expect(field()).toHaveProp('value', 'ann@exmaple.com');
});

test('the itinerary of a single booking goes out at once, and a failure is told', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  const services = connectServices();
  open(XRWGetUserDetails);
  await lookUp('one@example.com');
  expect(alert.mock.lastCall?.[0]).toBe('Your itinerary has been sent to your email address!');
  services.options.cases = 'status500@SendConfirmationEmail';
  await press(texts().SendItineraryText);
  expect(alert).toHaveBeenCalledTimes(1);
  expect(screen.getByText(texts().LookupFailed)).toBeTruthy();
  expect(services.complaints).toEqual([]);
});

test('a double tap has an itinerary sent once', async () => {
  jest.spyOn(Alert, 'alert').mockImplementation();
  const services = connectServices({ cases: 'slow=50' });
  const sent = () => services.callsOf('SendConfirmationEmail').length;
  const tapTwice = async (name: string | RegExp) => {
    const button = screen.getAllByRole('button', { name })[0]!;
    fireEvent.press(button);
    fireEvent.press(button);
    await pause(400);
  };
  const { store, page } = open(XRWGetUserDetails);
  fireEvent.changeText(screen.getByLabelText(texts().EmailAddress), 'one@example.com');
  await tapTwice(texts().SendItineraryText);
  expect(sent()).toBe(1);
  await lookUp('sam.rivera@mail.example');
  page.unmount();
  open(XRWEmailItineraryScreen, store);
  await tapTwice(/4102803/);
  expect(sent()).toBe(2);
});

test('of several bookings each itinerary is sent by itself', async () => {
  const services = connectServices();
  const { store, page } = open(XRWGetUserDetails);
  await lookUp('sam.rivera@mail.example');
  expect(myTripsHistory.default.location.pathname).toBe('/mytrips/emailitinerary');
  page.unmount();

  open(XRWEmailItineraryScreen, store);
  services.options.cases = 'status500@SendConfirmationEmail';
  await press(/4102803/);
  expect(screen.getByText(texts().SendFailed)).toBeTruthy();
  services.options.cases = '';
  await press(/4102803/);
  expect([screen.queryByText(texts().SendFailed), screen.getAllByText(texts().ItinerarySent).length]).toEqual(
    [null, 1],
  );
  await press(/4102803/);
  expect(services.callsOf('SendConfirmationEmail')).toHaveLength(2);
});

/** On a busy machine the lists take longer than a press. */
const seen = (text: string) => screen.findByText(text, {}, { timeout: 4000 });
const tokenOf = (address: string) => `ST-${Buffer.from(address).toString('hex')}`;
const bookingsOf = (token: string) => () => <XRWMyBookingsScreen props={`?sessionToken=${token}`} />;

test("somebody else's session never shows the trips of the one before", async () => {
  const services = connectServices();
  const { store, page } = open(bookingsOf(sam['x-sessiontoken']));
  await seen('Upcoming Trips');
  page.unmount();

  // The same person sees the lists at once.
  const again = open(bookingsOf(sam['x-sessiontoken']), store);
  expect(screen.getByText('Upcoming Trips')).toBeTruthy();
  await pause(200);
  again.page.unmount();

  services.options.cases = 'slow=100';
  open(bookingsOf(tokenOf('new@mail.example')), store);
  expect(screen.queryByText('Upcoming Trips')).toBeNull();
  await seen('You have no scheduled trips');
});

test('trips that did not come are not called none', async () => {
  const services = connectServices({ cases: 'status500@v7/Trips' });
  open(bookingsOf(tokenOf('newer@mail.example')));
  await seen(texts().TripsFailed);
  expect(screen.queryByText('You have no scheduled trips')).toBeNull();
  services.options.cases = '';
  await press(texts().TryAgain);
  await seen('You have no scheduled trips');
});
