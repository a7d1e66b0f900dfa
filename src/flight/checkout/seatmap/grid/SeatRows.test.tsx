import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { nativeStore } from '../../../app/nativeStore';
import { pickedSeat } from '../seatForPassenger';
import { passengers, row, segment } from '../seats.fixture';
import { SeatRows } from './SeatRows';

test('a seat chosen for the second traveller shows the number 2, even if it is the only one', () => {
  const party = passengers('ADULT', 'ADULT');
  const seats = row(12, 'AB');
  const flight = segment(0, [seats], party);
  const chosen = pickedSeat({ segment: flight, row: seats, seat: seats.Seats[0]!, paxId: 1 });
  render(
    <Provider store={nativeStore().store}>
      <SeatRows
        seatmap={flight.SeatMap!}
        passengers={party}
        selectedSeats={[chosen]}
        modalInfo={null}
        currency={{ code: 'USD', symbol: '$', ratio: 1 }}
        isAccessibleShown={false}
        targetRef={null}
        onPress={() => {}}
      />
    </Provider>,
  );
  expect(screen.getByTestId('seat-12A')).toHaveTextContent('2');
});
