import { startTrips } from '../../../../test/startTrips';
import { addItemToCart, clearCartForATransaction } from '../../domain/cart/cart';
import type { SeatMapSegment } from '../../domain/records/seatMapResponse';
import { cabin, seatMapResponse, seatMapSegment } from '../../domain/samples/sampleSeatMap';
import { tripsState } from '../../domain/state/tripsState';
import { setActivePax } from '../../services/seatMap/seatMapActions';
import { SeatMapReducer } from '../../services/seatMap/seatMapReducer';
import { createSeatMapHandlers } from './seatMapHandlers';

const infant = { PaxId: 2, PaxType: 'INFANTINLAP', FirstName: 'Leo', LastName: 'Lindqvist' };

/** Sets up two adults with an infant, in a cabin of free seats from row 12 on. */
function board(BookedSeats: SeatMapSegment['BookedSeats'] = []) {
  const { store } = startTrips({ SeatMapReducer }, [], () => 'none');
  const SeatMap = cabin(['......', '......', '......'], 12);
  const way = seatMapSegment(0, 'JFK-ORD', { SeatMap, BookedSeats });
  const answer = { ...seatMapResponse(), SeatMapSegment: [way] };
  way.Passengers = [...way.Passengers!, infant];
  const bar: boolean[] = [];
  const handlers = createSeatMapHandlers({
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
    handlers.onSeatSelection(seat!, Number(row), column!, number, {});
  };
  const told = (list: 'selectedSeats' | 'seatsAddedIntoCart' = 'selectedSeats') =>
    tripsState()
      .SeatMapReducer![list].map(({ PaxId, SeatNumber }) => `${PaxId}:${SeatNumber}`)
      .join(' ');
  const turn = (paxId: number) => store.dispatch(setActivePax(paxId));
  return { handlers, press, told, turn, bar, active: () => tripsState().SeatMapReducer!.activePaxId };
}

test.each<[string, (string | number)[], string, number]>([
  ['the next passenger becomes active', ['12A'], '0:12A', 1],
  ['a lap infant never becomes active', ['12A', '12B'], '0:12A 1:12B', 1],
  ["pressing another passenger's seat frees it", ['12A', '12A'], '', 0],
  ['a new seat replaces the previous one', ['12A', '12B', 0, '14C'], '0:14C 1:12B', 0],
  ['the first passenger becomes active after the last one', [1, '12B'], '1:12B', 0],
])('choosing seats for each passenger in turn: %s', (_, steps, seats, active) => {
  const { press, turn, told, active: now } = board();
  for (const step of steps) typeof step === 'number' ? turn(step) : press(step);
  expect([told(), now()]).toEqual([seats, active]);
});

test('a passenger who has already bought a seat is skipped', () => {
  const { press, told } = board([{ PaxId: 1, SegmentID: 0, SeatNumber: '14A' }]);
  press('12A');
  press('12B');
  expect(told()).toBe('0:12B');
});

test('seats in the cart follow changes of the selection, and the cart bar hides with the last seat', () => {
  const { handlers, press, told, bar } = board();
  press('12A');
  press('12B');
  expect(told('seatsAddedIntoCart')).toBe('');
  handlers.onConfirmSeats();
  press('12A');
  expect(told('seatsAddedIntoCart')).toBe('1:12B');
  expect(bar).toEqual([true]);
  press('12B');
  expect([told('seatsAddedIntoCart'), bar]).toEqual(['', [true, false]]);
  press('14C');
  expect(told('seatsAddedIntoCart')).toBe('');
});

test('the cart bar stays while other items are in the cart', () => {
  const { handlers, press, bar } = board();
  addItemToCart(7, 'ANCILLARY_ADD_ONS', { id: 10 });
  press('12A');
  handlers.onConfirmSeats();
  handlers.onClearSeatSelections();
  clearCartForATransaction(7);
  expect(bar).toEqual([true]);
});
