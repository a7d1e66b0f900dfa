import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { Provider } from 'react-redux';
import { openTrip } from '../../../../../test/openTrip';
import { getConnectedBookings } from '../../../domain/booking/connectedBookings';
import { DpList } from './DpList';

test("a package's hotel and car show its booking number, expand and open their details", async () => {
  jest.spyOn(Image, 'getSize').mockImplementation((_, onSize) => onSize?.(300, 200));
  const { store } = await openTrip(2);
  const trip = store.getState().ConfirmationReducer?.confirmationTrip;
  const flight = store.getState().FrontBookingReducer?.frontBooking.TransactionGuid;
  const places = {};
  const dpBookings = getConnectedBookings(trip, flight, true);
  render(
    <Provider store={store}>
      <DpList dpBookings={dpBookings} isPackage confirmationTrip={trip} dataSourceCords={places} />
    </Provider>,
  );
  expect(screen.getAllByText(/4102802/)).toHaveLength(2);
  expect(Object.keys(places)).toEqual(
    dpBookings.map(({ data }) => `dp-${data?.transaction?.transactionGUID}`),
  );
  expect(screen.queryByTestId('view-details-button')).toBeNull();
  fireEvent.press(screen.getAllByTestId('view-pax-details-button')[0]!);
  await act(async () => void fireEvent.press(screen.getByTestId('view-details-button')));
  expect(screen.getByTestId('dp-trip-details-modal')).toBeTruthy();
});
