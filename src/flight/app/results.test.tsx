import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Alert, Text } from 'react-native';
import { Provider } from 'react-redux';
import { connectServices } from '../../../test/standIn';
import { pause, stopClock, until } from '../../../test/waiting';
import { airRoutes } from '../../entry/routes';
import { updateFlightSearchDetailsAction } from '../../search/form/flightForm';
import { airHistory } from '../config/airHistory';
import { provideRoutes } from '../config/airRoutes';
import { listingStore, ROUND_TRIP } from '../listing/listing.fixture';
import { CustomRouter } from './CustomRouter';

jest.mock('../../platform/WebPage', () => ({ WebPage: () => null }));
beforeEach(stopClock);
provideRoutes({
  ...airRoutes,
  '/air/review': () => () => <Text>a fare</Text>,
  '/': () => () => <Text>the search form</Text>,
});

const texts = globalThis.iLn.ListingResources;

/** Opens the whole results page with the router, so that it follows the address. */
async function openResults(cases?: string) {
  const services = connectServices({ cases });
  const store = listingStore();
  airHistory.push(`/air/listing?${ROUND_TRIP}`);
  render(
    <Provider store={store}>
      <CustomRouter />
    </Provider>,
  );
  const found = () => until(() => store.getState().airListing.listing.isSearchCompleted);
  if (!cases) await found();
  return { services, found, store };
}
/** Waits until the page has finished what it does on its own. */
const settle = () => pause(1000);

test('the results always match the search in the address', async () => {
  const { services, found } = await openResults();
  const searches = () => services.callsOf('listing/listing').length;
  const lookAtFare = async () => {
    fireEvent.press(screen.getAllByTestId('contract-press')[1]!);
    await screen.findByText('a fare');
    const before = searches();
    act(() => airHistory.goBack());
    await settle();
    expect(searches()).toBe(before);
  };
  const days = () => screen.getAllByText(/Nov\s\d\d/).map(({ props }) => [props.children].flat().join(''));
  const first = days();
  await lookAtFare();
  fireEvent.press(screen.getAllByLabelText('next date')[1]!);
  fireEvent.press(screen.getByText(texts.SearchUpdate));
  fireEvent.press(screen.getByText(texts.SearchUpdate));
  await until(() => /^.sid=\d+$/.test(airHistory.location.search));
  fireEvent.press(screen.getByText(texts.SearchUpdate));
  await settle();
  await found();
  expect(days()).not.toEqual(first);
  expect(services.callsOf('validatesearch')).toHaveLength(1);

  act(() => airHistory.goBack());
  await waitFor(() => expect(days()).toEqual(first));
  await found();
  await lookAtFare();
  expect(days()).toEqual(first);
  screen.unmount();
});

test('the results page shows the searched date and destination while it loads', async () => {
  const { store } = await openResults('slow=1000@listing/listing');
  expect(await screen.findByText('Sun, Nov\u00a015')).toBeTruthy();
  expect(store.getState().airListing.listing.criteria).toBeNull();
  expect(screen.getByText(texts.AnimationMessage5.replace('#destination#', 'JFK'))).toBeTruthy();
  screen.unmount();
});

test('each step back closes one layer that was opened over the results', async () => {
  await openResults();
  fireEvent.press(screen.getAllByLabelText('select')[0]!);
  await screen.findByText(texts.Change);
  fireEvent.press(screen.getByText(texts.Stops));
  expect(airHistory.location.hash).toBe('#eachway|filter');
  act(() => airHistory.goBack());
  await settle();
  expect(screen.queryByText(texts.Change)).not.toBeNull();
  act(() => airHistory.goBack());
  await until(() => screen.queryByText(texts.Change) === null);
  screen.unmount();
});

test('a session that expires again at once leads to the search form with a message', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const { services } = await openResults();
  services.options.cases = 'expired';
  const before = services.sent.length;
  fireEvent.press(screen.getByRole('tab', { name: /Shortest/ }));
  await screen.findByText('the search form');
  expect(services.sent.length - before).toBeLessThan(10);
  expect(alert.mock.calls).toEqual([['', texts.SearchSessionOver]]);
  screen.unmount();
});

test('the response to an abandoned search does not change the search form of the home screen', async () => {
  const { store, found } = await openResults('slow=500@listing/listing');
  await until(() => store.getState().flightSearchDetails.segments[0]?.origin === 'LAX');
  screen.unmount();
  store.dispatch(
    updateFlightSearchDetailsAction({ ...store.getState().flightSearchDetails, serviceClass: 2 }),
  );
  await found();
  expect(store.getState().flightSearchDetails.serviceClass).toBe(2);
});
