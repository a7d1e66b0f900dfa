import { cabinColumns } from '../../../common/seats/cabin';
import { normalizeWidth } from '../../../common/ui/normalize';
import { cabin, seatMapSegment, seatPrice } from '../../domain/samples/sampleSeatMap';
import { amenityOffsets, withoutAbsentSeats } from './cabinLayout';
import { getInitials } from './seatDrawing';
import { seatStates } from './seatsOnMap';
import { tooltipPlace } from './tooltipPlace';

test.each([
  [8, { left: 0 }],
  [12, {}],
  [30, { left: -12 }],
  [150, {}],
  [300, { right: -28 }],
])('the tooltip of a seat %i from the edge stays on the screen', (left, place) =>
  expect(tooltipPlace(left, 32, 360)).toEqual(place),
);

test.each([
  [[1, 2, 2, 3, 1], 2, 1.5],
  [[1, 3, 2, 2, 3, 1], 1.5, 1.5],
  [[1, 2, 2, 1], 2, 2],
  [[1, 3, 2, 2, 3, 2, 2, 3, 1], 0, 0],
])('the amenity icons of a cabin with columns %j are aligned with its seats', (types, left, right) => {
  const columns = cabinColumns({ SeatColumns: types.map((ColumnType) => ({ ColumnType })) });
  const at = (seats: number) => seats * normalizeWidth(32) + normalizeWidth(6);
  expect(amenityOffsets(columns)).toEqual({ left: at(left), right: at(right) });
});

test('rows that the aircraft lacks are not shown, and the others keep their numbers', () => {
  const map = cabin(['......', '......', '......'], 16);
  map.SeatRows![1]!.RowCharacteristics = [41];
  expect(withoutAbsentSeats(map).SeatRows.map(({ RowIndex }) => RowIndex)).toEqual([16, 18]);
});

test('each seat is shown as it applies to the active passenger', () => {
  const { SeatMap, Passengers = [] } = seatMapSegment(0, 'JFK-ORD', { SeatMap: cabin(['..x...'], 7) });
  const row = SeatMap!.SeatRows![0]!;
  row.Seats![0]!.SeatPaxPriceDetails = [seatPrice(1, 15, false), seatPrice(-1, 15)];
  // A seat without a class is free, even if the service sends null.
  row.Seats![5]!.CssClass = null as never;
  const look = (activePaxId: number) => {
    const stateOf = seatStates({
      activeSegmentId: 0,
      activePaxId,
      passengers: Passengers,
      selectedSeats: [],
      bookedSeats: [
        { PaxId: 0, SegmentID: 0, SeatNumber: '07B' },
        { PaxId: 1, SegmentID: 1, SeatNumber: '7D' },
      ],
      selectionDisabled: false,
      showHandicapSeats: false,
    });
    return row
      .Seats!.map((seat) => stateOf(row, seat, 1))
      .map((one) => `${one.look}${one.isLocked ? '!' : ''}`);
  };
  expect(look(0)).toEqual(['free', 'chosen!', 'taken!', 'free', 'free', 'free']);
  expect(look(1)).toEqual(['taken!', 'chosen!', 'taken!', 'free', 'free', 'free']);
});

test.each([
  ['  anna   maria lindqvist', 'am'],
  ['Jonas', 'J'],
  ['   ', ''],
])('the initials of "%s" are taken from its first two names only', (name, initials) =>
  expect(getInitials(name)).toBe(initials),
);
