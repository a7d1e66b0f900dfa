import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { nativeStore } from '../../../app/nativeStore';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { seatModalInfo } from '../seatAssignment';
import { passengers, row, segment } from '../seats.fixture';
import { SeatSelectModal } from './SeatSelectModal';

test('a lap infant is listed without a button to select a seat', () => {
  const { store } = nativeStore();
  const party = passengers('ADULT', 'INFANTINLAP');
  const seats = row(12, 'AB');
  store.dispatch({ type: T.UPDATE_SEAT_DATA, payload: { passengers: party } });
  render(
    <Provider store={store}>
      <SeatSelectModal
        modalInfo={seatModalInfo(segment(0, [seats], party), seats, seats.Seats[0]!, false, null)}
        assignSeatToPassenger={() => {}}
        assignSitTogether={() => {}}
        closeModal={() => {}}
      />
    </Provider>,
  );
  expect(screen.getAllByText('Select')).toHaveLength(1);
  expect(screen.getByText('Infant on Lap')).toBeTruthy();
});
