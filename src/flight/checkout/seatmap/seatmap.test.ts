import { connectServices } from '../../../../test/standIn';
import { isOpenSeat } from '../../../common/seats/adjacentSeats';
import { nativeStore } from '../../app/nativeStore';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import type { FlightDispatch, FlightState } from '../../store';
import { initialState } from '../../store/payment';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import type { SeatMapSegment, SeatSelection } from '../../store/payment/seatRecords';
import { autoAssignSeats } from './autoAssignSeats';
import { offersNothingFurther, SeatMapNotAvailableThenMoveToNextSegments } from './flightsWithSeats';
import { updateSeatMap } from './loadSeatMaps';
import { moveToSegment, RedirectToNextAvailableSegments } from './nextFlight';
import { readSeatMaps } from './readSeatMaps';
import { assignSeats } from './seatAssignment';
import { clearAll, dropUnsavedSeats, manageSeats, updateFlightSeats, updatePrice } from './seatChoice';
import { priceFor } from './seatForPassenger';
import { passengers, row, segment } from './seats.fixture';
import { restoreChoices } from './seatsAfterReload';
import { findBlock } from './sitTogether';

const answerOf = (...SeatMapSegment: SeatMapSegment[]) => ({ IsSeatMapAvailable: true, SeatMapSegment });

/** Opens the checkout of contract K1/1. The seat service responds with `answer`, or fails if there is none. */
function open(answer?: object, brandOrder = 0) {
  const { store } = nativeStore();
  const dispatch = store.dispatch as FlightDispatch;
  const payment = { ...initialState.payment, cid: 1, locatorkey: 'K1', brandOrder, isPaymentData: true };
  dispatch({ type: T.UPDATE_PAYMENT, payload: { ...initialState, payment } });
  const services = connectServices({ cases: answer ? '' : 'status500', intercept: () => answer });
  const state = () => (store.getState() as FlightState).airPayment;
  return { ...services, dispatch, state, seats: () => state().seatMapData };
}

const chosen = (SegmentID: number, SeatNumber: string, PaxId: number, price = 10, tax = 2) =>
  ({
    SegmentID,
    SeatNumber,
    PaxId,
    RowNumber: Number.parseInt(SeatNumber, 10),
    ColumnNumber: SeatNumber.slice(-1),
    BasePrice: price,
    Tax: tax,
    EsaTotal: 5,
    GenericSeatType: 'None',
    PaidSeatType: 'NONE',
  }) satisfies SeatSelection;

const KEY = '1_K1_0';
beforeEach(async () => {
  await saveInSessionStorage(`selected_seats_${KEY}`, null);
  await saveInSessionStorage(`auto_selected_seats_${KEY}`, null);
});

const paidRow = row(12, 'FEDCBA', { price: 10, tax: 2 });

test.each([
  ['null', { BasePrice: null }],
  ['text', { BasePrice: '10' }],
  ['negative', { Tax: -5 }],
  ['incomplete', { TotalPrice: undefined }],
  ['missing', null],
])('a seat whose price is %s is not available', (_name, price) => {
  const { SeatRows: _, ...map } = segment(0, []).SeatMap!;
  const paid = row(12, 'AB', { price: 10, tax: 2 });
  const [odd] = paid.Seats;
  const SeatPaxPriceDetails = price
    ? odd!.SeatPaxPriceDetails.map((one) => ({
        ...one,
        SeatPriceDetail: { ...one.SeatPriceDetail, ...price },
      }))
    : [null];
  // The child may not sit in the second seat, and has no price there.
  const child = { SeatPaxDetail: { PaxId: 2, SeatEligibleForPax: false }, SeatPriceDetail: null };
  const good = { ...paid.Seats[1]!, SeatPaxPriceDetails: [child, ...paid.Seats[1]!.SeatPaxPriceDetails] };
  const anybody = { SeatPaxDetail: { PaxId: -1, SeatEligibleForPax: true }, SeatPriceDetail: null };
  const free = { ...row(12, 'C').Seats[0]!, SeatPaxPriceDetails: [anybody] };
  const rows = [{ ...paid, Seats: [{ ...odd!, SeatPaxPriceDetails }, good, free] }];
  const [sorted] = readSeatMaps([{ ...segment(0, []), SeatMap: { ...map, SeatRows: rows } }] as never);
  const { Seats } = sorted!.SeatMap!.SeatRows[0]!;
  expect(Seats.map(isOpenSeat)).toEqual([false, true, true]);
  expect(Seats.map((seat) => priceFor(seat, 2)?.SeatPriceDetail.TotalPrice)).toEqual([
    undefined,
    undefined,
    0,
  ]);
});

test('seat maps are loaded in order, and earlier choices are restored if still available', async () => {
  await saveInSessionStorage(`selected_seats_${KEY}`, [
    [chosen(0, '12C', 0), chosen(0, '12D', 1)],
    // In order: a changed price, a passenger who no longer travels, a seat that is on no map, and a negative price.
    [chosen(1, '12A', 0, 9), chosen(1, '12B', 7), chosen(1, '30A', 1), chosen(1, '14A', 1, -10)],
  ]);
  const missing = { ...row(13, ''), RowCharacteristics: [1] };
  const { dispatch, state, seats } = open(
    answerOf(
      segment(1, [paidRow, row(14, 'A', { price: -10, tax: 2 })]),
      segment(0, [paidRow, missing], undefined),
    ),
  );
  await dispatch(updateSeatMap(0, true));
  expect(seats().SeatMapsList.map(({ SegmentId }) => SegmentId)).toEqual([0, 1]);
  expect(seats().seatmap?.SeatRows.map(({ Seats }) => Seats.map((one) => one.ColumnName).join(''))).toEqual([
    'ABCDEF',
  ]);
  expect(seats().SeatMapsList[0]?.SeatMap?.SeatRows).toHaveLength(2);
  expect(seats().seatPriceSummary).toMatchObject({
    TotalSeatSelected: 2,
    Subtotal: 24,
    EsaTotal: 5,
    Total: 29,
  });
  expect(state().priceDetails.seatPrice).toMatchObject({ totalPrice: 29, isSeatSelected: true });
});

const nothing = null as never;
test.each<[string, (flight: SeatMapSegment) => SeatMapSegment]>([
  ['any data', () => nothing],
  ['a segment id', (flight) => ({ ...flight, SegmentId: nothing })],
  ['seat columns', (flight) => ({ ...flight, SeatMap: { ...flight.SeatMap!, SeatColumns: nothing } })],
])(
  'a flight for which the service does not send %s leaves the seats of the others available',
  async (_, leaveOut) => {
    await saveInSessionStorage(`selected_seats_${KEY}`, [[], [chosen(1, '12C', 0)]]);
    const { dispatch, seats } = open(answerOf(leaveOut(segment(0, [paidRow])), segment(1, [paidRow])));
    await dispatch(updateSeatMap(0, true));
    expect(seats()).toMatchObject({ isSeatMapAvailable: true, currSegment: 1 });
    expect(seats().selectedSeats).toMatchObject([{ SeatNumber: '12C' }]);
  },
);

test('a seat sold without a tax stays selected', () => {
  const map = segment(0, [row(12, 'A', { price: 10 })]);
  const untaxed = JSON.parse(JSON.stringify(map, (key, value) => (key === 'Tax' ? undefined : value)));
  expect(restoreChoices([untaxed], [[chosen(0, '12A', 0, 10, 0)]]).restored[0]).toHaveLength(1);
});

test('a seat map that arrives after a change of brand is ignored', async () => {
  const { dispatch, seats, options } = open(answerOf(segment(0, [paidRow])));
  const { intercept } = options;
  options.intercept = (...values) => {
    dispatch({ type: T.UPDATE_BRAND_ORDER, payload: { brandOrder: 1 } });
    return intercept?.(...values);
  };
  await dispatch(updateSeatMap(0, true));
  expect(seats().isSeatMapAvailable).toBe(false);
});

test('seats chosen before stay in the price when their map cannot be loaded', async () => {
  await saveInSessionStorage(`selected_seats_${KEY}`, [[chosen(0, '12C', 0)]]);
  await saveInSessionStorage(`seatmap_info_${KEY}`, [{ AirlineCode: 'UA' }]);
  const { dispatch, state, seats } = open();
  const done = jest.fn();
  await dispatch(updateSeatMap(0, true, true, true, done));
  expect([seats().isSeatMapLoadCompleted, done.mock.calls.length]).toEqual([true, 1]);
  expect(state().priceDetails.seatPrice.totalPrice).toBe(17);
});

test('seats add to the price, are kept on continuing, dropped on skipping, and can be cleared', async () => {
  const { dispatch, state, seats } = open(answerOf(segment(0, [paidRow]), segment(1, [paidRow])));
  await dispatch(updateSeatMap(0, true));
  const pick = (column: string, paxId: number) => {
    const { seatMapSegment, selectedSeats } = seats();
    const [shown] = seatMapSegment!.SeatMap!.SeatRows;
    const seat = shown!.Seats.find(({ ColumnName }) => ColumnName === column)!;
    dispatch(
      updatePrice(assignSeats(seatMapSegment!, { row: shown!, seat }, paxId, selectedSeats!), selectedSeats!),
    );
    return [
      seats()
        .selectedSeats!.map((one) => `${one.PaxId}:${one.SeatNumber}`)
        .join(),
      seats().seatPriceSummary!.Total,
    ];
  };
  expect(pick('C', 0)).toEqual(['0:12C', 17]);
  expect(pick('D', 1)).toEqual(['0:12C,1:12D', 29]);
  // The second passenger takes the first one's seat and frees their own. Picking the same seat again releases it.
  expect(pick('C', 1)).toEqual(['1:12C', 17]);
  expect(pick('C', 1)).toEqual(['', 0]);
  pick('A', 0);
  await dispatch(updateFlightSeats(0, 1));
  expect(await getDataFromSessionStorage(`selected_seats_${KEY}`)).toMatchObject([
    [{ SeatNumber: '12A', AirlineCode: 'UA', FlightNumber: '100' }],
    [],
  ]);

  expect(pick('B', 0)).toEqual(['0:12B', 29]);
  dispatch(dropUnsavedSeats());
  await dispatch(manageSeats());
  expect(state().priceDetails.seatPrice.totalPrice).toBe(17);

  await dispatch(clearAll());
  expect(state().priceDetails.seatPrice).toMatchObject({ totalPrice: 0, isSeatSelected: false });
  expect(seats().totalSelectedSeats?.every(({ SelectedSeats }) => !SelectedSeats.length)).toBe(true);
  dispatch(RedirectToNextAvailableSegments(true));
  expect(seats().currSegment).toBe(0);
});

test('continuing skips flights without seats, while their tabs still open them', async () => {
  const full = { AnySeatAvailableToBook: false, TotalSegments: 3 };
  const maps = [0, 1, 2].map((id) =>
    segment(id, [paidRow], undefined, id === 1 ? full : { TotalSegments: 3 }),
  );
  const { dispatch, seats } = open(answerOf(...maps));
  await dispatch(updateSeatMap(0, true));
  expect(offersNothingFurther(seats())).toBe(false);
  expect(SeatMapNotAvailableThenMoveToNextSegments(seats(), 1)).toBe(2);
  await dispatch(moveToSegment(1, false, true));
  expect(seats().currSegment).toBe(1);
  await dispatch(moveToSegment(2));
  expect([seats().currSegment, offersNothingFurther(seats())]).toEqual([2, false]);
});

const free = row(1, 'ABCDEF');
test.each([
  ['two adults', free, ['ADULT', 'ADULT'], 'D', 'DE'],
  ['four travellers across the aisle', free, ['ADULT', 'ADULT', 'CHILD', 'CHILD'], 'E', 'CDEF'],
  ['two adults next to a gap in the row', row(1, 'ABCDEF', {}, 'BE'), ['ADULT', 'ADULT'], 'A', ''],
  ['two adults with a lap infant', free, ['ADULT', 'ADULT', 'INFANTINLAP'], 'A', ''],
  ['a child in an exit row', row(1, 'ABCDEF', { refused: [1] }), ['ADULT', 'CHILD'], 'A', ''],
])('a party is offered the right block of seats: %s', (_name, seats, party, column, letters) => {
  const { SeatMap } = segment(0, [seats]);
  expect(findBlock(SeatMap!, seats, column, passengers(...party)).sitTogether.join('')).toBe(letters);
});

const children = (count: number) => Array.from({ length: count }, () => 'CHILD');
const paid = row(3, 'ABCDEF', { price: 10 });
test.each([
  [
    'two children with one adult',
    ['ADULT', ...children(2), 'INFANTINLAP'],
    [row(10, 'ABC'), row(11, 'ABCDEF')],
    '0:11A,1:11B,2:11C',
  ],
  ['one child with three adults', ['ADULT', 'ADULT', 'ADULT', 'CHILD'], [free], '0:1A,3:1B'],
  ['no children', ['ADULT'], [free], ''],
  [
    'five children',
    ['ADULT', 'ADULT', ...children(5)],
    [free, row(2, 'ABCDEF')],
    '0:1A,2:1B,3:1C,4:1D,5:1E,1:2A,6:2B',
  ],
  ['seats that cost extra', ['ADULT', 'CHILD'], [paid], ''],
  ['a row that is too short', ['ADULT', ...children(3)], [row(1, 'ABCDEF', {}, 'ABC')], ''],
])(
  'children are automatically seated beside adults if free seats allow it: %s',
  async (_name, party, rows, seated) => {
    const { dispatch } = open();
    await dispatch(autoAssignSeats([segment(0, rows, passengers(...party))]));
    const [seats] = (await getDataFromSessionStorage<SeatSelection[][]>(`auto_selected_seats_${KEY}`))!;
    expect(seats!.map(({ PaxId, SeatNumber }) => `${PaxId}:${SeatNumber}`).join()).toBe(seated);
  },
);
