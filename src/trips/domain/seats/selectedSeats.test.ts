import { seatMapSegment, seatPrice } from '../samples/sampleSeatMap';
import { isPaxEligibleForSeat } from './seatPrices';
import {
  getUpdatedSelectedSeatsAfterDeSelect,
  getUpdatedSelectedSeatsAfterSelect,
  type SelectedSeat,
  takeSeat,
} from './selectedSeats';

const segment = seatMapSegment(0, 'JFK-ORD');
const seatAt = (row: number | string, column: string) =>
  segment.SeatMap?.SeatRows?.find(({ RowIndex }) => RowIndex === Number(row))?.Seats?.find(
    ({ ColumnName }) => ColumnName === column,
  );

/** A step has the form "0 takes 12A", where 0 is the passenger's id. */
function takeSeats(steps: string[], list: SelectedSeat[] = []): SelectedSeat[] {
  return steps.reduce((before, step) => {
    const [, pax, row = '', column = ''] = /^(\d) takes (\d+)(.)$/.exec(step)!;
    const seat = seatAt(row, column);
    return takeSeat(before, { segmentId: 0, paxId: Number(pax), row, column, segment, seat });
  }, list);
}
const formatSeats = (list: SelectedSeat[]) =>
  list.map(({ PaxId, SeatNumber }) => `${PaxId}:${SeatNumber}`).join(' ');

test.each([
  ['a second seat in place of the first one', ['0 takes 14A', '1 takes 14B', '0 takes 14C'], '0:14C 1:14B'],
  ["another passenger's seat", ['0 takes 14A', '1 takes 14B', '2 takes 14A'], '2:14A 1:14B'],
  ["another passenger's seat in place of their own", ['0 takes 14A', '1 takes 14B', '0 takes 14B'], '0:14B'],
  ['the same seat again', ['0 takes 14A', '1 takes 14B', '0 takes 14A'], '0:14A 1:14B'],
  ['an occupied seat', ['0 takes 14A', '0 takes 13A'], '0:14A'],
])('the chosen seats are correct after a passenger takes %s', (_, steps, expected) =>
  expect(formatSeats(takeSeats(steps))).toBe(expected),
);

test("a seat's row matches whether it is given as a number or as text", () => {
  const list = takeSeats(['0 takes 14A', '1 takes 14B']);
  const after = getUpdatedSelectedSeatsAfterSelect(0, 0, 14, 'B', segment, list, seatAt(14, 'B'));
  expect(formatSeats(after)).toBe('0:14B');
  expect(getUpdatedSelectedSeatsAfterDeSelect(0, 14, 'B', after)).toEqual([]);
});

test('choosing a seat on one flight keeps the seats of another flight', () => {
  const other = { ...takeSeats(['0 takes 14A'])[0]!, SegmentID: 1 };
  expect(takeSeats(['0 takes 14A', '0 takes 14B'], [other]).map(({ SegmentID }) => SegmentID)).toEqual([
    1, 0,
  ]);
});

test.each([
  [
    "the general one if the passenger's own price does not apply",
    [seatPrice(0, 40, false), seatPrice(-1, 15)],
    false,
    15,
  ],
  ["the passenger's own one if there is one", [seatPrice(-1, 15), seatPrice(0, 40)], true, 40],
  ['missing if no price applies', [seatPrice(0, 40, false), seatPrice(-1, 15, false)], false, undefined],
])('the price of a seat is %s', (_, SeatPaxPriceDetails, isEligible, price) => {
  const seat = { ...seatAt(14, 'A'), SeatPaxPriceDetails };
  const [taken] = takeSeat([], { segmentId: 0, paxId: 0, row: '14', column: 'A', segment, seat });
  expect(taken?.BasePrice).toBe(price);
  expect(isPaxEligibleForSeat(seat, 0)).toBe(isEligible);
});

test('a chosen seat contains all data that its purchase needs', () => {
  expect(takeSeats(['1 takes 11F'])).toEqual([
    {
      SegmentID: 0,
      EsaTotal: 5,
      SeatNumber: '11F',
      BasePrice: 15,
      Tax: 3,
      GenericSeatType: 'None',
      PaidSeatType: 'PAIDSEAT',
      PaxId: 1,
      RowNumber: '11',
      ColumnNumber: 'F',
      IsGenericSeat: false,
      SeatColumnType: 1,
      SeatType: 'Standard seat',
      SeatDescription: 'Standard seat',
      SeatCode: '0',
      OfferItemRefID: 'OI--1',
      TripKey: 'UA-401',
      SeatPaxPriceDetails: [seatPrice(-1, 15)],
      FlightDetail: segment.FlightDetail,
      Passenger: segment.Passengers?.[1],
      HandicappedSeat: false,
    },
  ]);
});
