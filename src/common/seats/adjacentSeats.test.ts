import { findStartingIndex } from './adjacentSeats';

const cabin = (letters: string, types: number[]) => ({
  SeatColumns: [...letters].map((ColumnName, index) => ({ ColumnName, ColumnType: types[index] })),
});
const narrow = cabin('ABCDEF', [1, 3, 2, 2, 3, 1]);
const wide = cabin('ABCDEFGHJ', [1, 3, 2, 2, 3, 2, 2, 3, 1]);

test.each([
  ['none', 'A', 2, 0, false, narrow],
  ['none', 'B', 3, 0, false, narrow],
  ['none', 'C', 3, 0, false, narrow],
  ['none', 'D', 2, 3, false, narrow],
  ['none', 'F', 3, 3, false, narrow],
  ['none', 'B', 4, 0, true, narrow],
  ['none', 'E', 4, 2, true, narrow],
  ['A', 'C', 2, 1, false, narrow],
  ['F', 'D', 3, 2, true, narrow],
  ['C', 'E', 3, 3, false, narrow],
  ['BE', 'A', 2, 0, true, narrow],
  ['none', 'A', 7, 0, true, narrow],
  ['none', 'E', 4, 2, true, wide],
])(
  'with seat %s taken, the block around seat %s for %i travellers starts at column %i',
  (taken, seat, size, start, isAisle, seatMap) => {
    const row = seatMap.SeatColumns.map(({ ColumnName }) => ({
      ColumnName,
      CssClass: taken.includes(ColumnName) ? 'seat occupied' : 'seat avail',
    }));
    expect(findStartingIndex(seatMap, { ColumnName: seat }, row, size)).toEqual({
      isAisle,
      startingIndex: start,
    });
  },
);
