import { startTrips } from '../../../../test/tripsServices';
import { addItemToCart, clearCartForATransaction } from '../../domain/cart/cart';
import type { SeatMapSegment } from '../../domain/records/seatMapResponse';
import { cabin, seatMapResponse, seatMapSegment } from '../../domain/samples/sampleSeatMap';
import { tripsState } from '../../domain/state/tripsState';
import { setActivePax } from '../../services/seatMap/seatMapActions';
import { SeatMapReducer } from '../../services/seatMap/seatMapReducer';
import { seatChoice } from './seatChoice';

const infant = { PaxId: 2, PaxType: 'INFANTINLAP', FirstName: 'Leo', LastName: 'Lindqvist' };

/** Two adults with an infant, in a cabin of free seats from row 12 on. */
function board(BookedSeats: SeatMapSegment['BookedSeats'] = []) {
  const { store } = startTrips({ SeatMapReducer }, [], () => 'none');
  const SeatMap = cabin(['......', '......', '......'], 12);
  const way = seatMapSegment(0, 'JFK-ORD', { SeatMap, BookedSeats });
  const answer = { ...seatMapResponse(), SeatMapSegment: [way] };
  way.Passengers = [...way.Passengers!, infant];
  const bar: boolean[] = [];
  const does = seatChoice({
    inputs: () => ({
      trip: { TransactionId: 7 },
      seatMapResponse: answer,
      handleCartForSeatmap: (isShown) => bar.push(isShown),
    }),
    showPassenger: () => {},
  });
  const press = (number: string) => {
    const [, row, column] = /^(\d+)(\w)$/.exec(number)!;
    const found = way.SeatMap?.SeatRows?.find(({ RowIndex }) => RowIndex === Number(row));
    const seat = found?.Seats?.find(({ ColumnName }) => ColumnName === column);
    does.onSeatSelection(seat!, Number(row), column!, number, {});
  };
  const told = (list: 'selectedSeats' | 'seatsAddedIntoCart' = 'selectedSeats') =>
    tripsState()
      .SeatMapReducer![list].map(({ PaxId, SeatNumber }) => `${PaxId}:${SeatNumber}`)
      .join(' ');
  const turn = (paxId: number) => store.dispatch(setActivePax(paxId));
  return { does, press, told, turn, bar, active: () => tripsState().SeatMapReducer!.activePaxId };
}

test.each<[string, (string | number)[], string, number]>([
  ['the next one has the turn', ['12A'], '0:12A', 1],
  ['an infant on a lap never has it', ['12A', '12B'], '0:12A 1:12B', 1],
  ["somebody else's seat is given back, and taken by nobody", ['12A', '12A'], '', 0],
  ['another seat stands in the place of the old one', ['12A', '12B', 0, '14C'], '0:14C 1:12B', 0],
  ['after the last it is the first one again', [1, '12B'], '1:12B', 0],
])('%s', (_, steps, seats, active) => {
  const { press, turn, told, active: now } = board();
  for (const step of steps) typeof step === 'number' ? turn(step) : press(step);
  expect([told(), now()]).toEqual([seats, active]);
});

test('who has bought a seat never has the turn', () => {
  const { press, told } = board([{ PaxId: 1, SegmentID: 0, SeatNumber: '14A' }]);
  press('12A');
  press('12B');
  expect(told()).toBe('0:12B');
});

test('what lies in the cart follows the choice, and its bar goes with the last seat', () => {
  const { does, press, told, bar } = board();
  press('12A');
  press('12B');
  expect(told('seatsAddedIntoCart')).toBe('');
  does.onConfirmSeats();
  press('12A');
  expect(told('seatsAddedIntoCart')).toBe('1:12B');
  expect(bar).toEqual([true]);
  press('12B');
  expect([told('seatsAddedIntoCart'), bar]).toEqual(['', [true, false]]);
  press('14C');
  expect(told('seatsAddedIntoCart')).toBe('');
});

test('the bar stays for what else lies in the cart', () => {
  const { does, press, bar } = board();
  addItemToCart(7, 'ANCILLARY_ADD_ONS', { id: 10 });
  press('12A');
  does.onConfirmSeats();
  does.onClearSeatSelections();
  clearCartForATransaction(7);
  expect(bar).toEqual([true]);
});
