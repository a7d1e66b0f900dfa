import type { BookingData, Passenger } from '../records/confirmationTrip';
import { cabin, seatMapResponse, seatMapSegment } from '../samples/sampleSeatMap';
import { guids, packageTrip, roundTrip } from '../samples/sampleTrips';
import {
  checkCCDForBookedSeats,
  countLostSeats,
  getHeldSeats,
  getPurchasedSeatsFromBooking,
  getTotalPurchaseableSeats,
  hasAllSeatsPurchasedForTrip,
} from './boughtSeats';
import { getFirstPurchasableSeat, getFlightSegmentsForSeatMap, getSeatMapSegments } from './readSeatMap';
import { getBookSeatListSegmentWise, getSelectedSeatCartList } from './seatCart';
import { type SelectedSeat, stillFreeSeats } from './selectedSeats';
import {
  getFirstPaxWithSeatNotSelectedForSegment,
  getFirstSegmentWithPurchasableSeat,
} from './unseatedTravellers';

const chosen = (SegmentID: number, PaxId: number, SeatNumber = '14A', EsaTotal = 5) =>
  ({
    SegmentID,
    PaxId,
    SeatNumber,
    RowNumber: SeatNumber.slice(0, -1),
    ColumnNumber: SeatNumber.slice(-1),
    BasePrice: 10,
    Tax: 2,
    EsaTotal,
  }) as SelectedSeat;

const answer = seatMapResponse();
const [first] = getSeatMapSegments(answer);
const booked = (...pax: number[]) => pax.map((PaxId) => ({ PaxId, SegmentID: 0 }));

test.each([
  ['the first passenger if no seats are chosen', [], [], 0],
  ['the first passenger who has no seat', [0], [], 1],
  ['the first passenger if all have chosen a seat', [], [chosen(0, 0), chosen(0, 1, '14B')], 0],
  ['no passenger if all have bought a seat', [0, 1], [], -1],
])('the seat map starts with %s', (_, bought, list, expected) => {
  const passengers = [...(first?.Passengers ?? []), { PaxId: 2, PaxType: 'INFANTINLAP' }];
  expect(getFirstPaxWithSeatNotSelectedForSegment(passengers, booked(...bought), list, 0)).toBe(expected);
});

test('the seat map opens the first flight on which a passenger still needs a seat', () => {
  const allBought = { ...first, BookedSeats: booked(0, 1) };
  const withoutMap = seatMapSegment(1, 'ORD-LAX', { SeatMap: {} });
  const others = [seatMapSegment(3, 'ORD-JFK'), seatMapSegment(2, 'LAX-ORD')];
  const map = { IsSeatMapAvailable: true, SeatMapSegment: [...others, withoutMap, allBought] };
  expect(getFirstSegmentWithPurchasableSeat(map, [])).toBe(2);
  expect(getFirstSegmentWithPurchasableSeat(map, [chosen(2, 0), chosen(2, 1)])).toBe(3);
  expect(getFirstSegmentWithPurchasableSeat(null, [])).toBe(0);
});

test.each([
  [['xxxxxx', ' x..x.'], '2C'],
  [[' xxxxx'], '1B'],
  [[], ''],
])('in the cabin %j the first seat on sale is "%s"', (rows, expected) => {
  expect(getFirstPurchasableSeat(cabin(rows))).toBe(expected);
});

test('lap infants are not counted when seats are needed', () => {
  const segments = [seatMapSegment(0, 'JFK-ORD'), seatMapSegment(1, 'ORD-LAX', { SeatMap: {} })];
  expect(getTotalPurchaseableSeats(roundTrip, guids.roundTrip, { SeatMapSegment: segments })).toBe(4);
  expect(getTotalPurchaseableSeats(roundTrip, guids.roundTrip)).toBe(8);
});

test('pending seats count only with a seat number, and refused or declined seats count as lost', () => {
  const seat = (seatNumber: string, seatStatus: string) => ({ seatNumber, seatStatus });
  const bookedSeats = [
    seat('', 'Pending'),
    seat('', 'PENDING'),
    seat('', 'Confirmed'),
    seat('12C', 'Pending'),
  ];
  expect(getPurchasedSeatsFromBooking({ seatInfo: { bookedSeats } })).toEqual(bookedSeats.slice(2));
  const refused = { seatNumber: '12A', seatStatus: 'GDSConfirmationFailed' };
  const kept = { seatNumber: '12B', seatStatus: 'CONFIRMED' };
  const seatInfo = { bookedSeats: [refused, kept] };
  const declined = { emdDocumentNumber: '', verificationStatus: 10 };
  const paid = { emdDocumentNumber: '0161', verificationStatus: 20 };
  for (const [payments, held, losses] of [
    [[paid], [kept], [1, 0]],
    [[declined], [], [2, 1]],
    // The declined payment may have been for either seat.
    [[declined, paid], [], [1, 0]],
  ] as const) {
    const booking = { seatInfo: { ...seatInfo, bookedSeatDetailsList: [...payments] } };
    const lostTimes = [refused, kept].map((seat) => countLostSeats(booking, seat));
    expect([getHeldSeats(booking), lostTimes]).toEqual([held, losses]);
  }
});

test('a seat on a flight without a seat map does not count for another passenger', () => {
  const bookedSeats = [0, 1].map((segmentId) => ({ segmentId, paxId: 0, seatNumber: '12C' }));
  const passengerDetails = [{ paxType: 'ADULT' }, { paxType: 'ADULT' }] as Passenger[];
  const data: BookingData = { seatInfo: { bookedSeats }, passengerInfo: { passengerDetails } };
  const segments = [seatMapSegment(0, 'JFK-ORD', { SeatMap: undefined }), seatMapSegment(1, 'ORD-LAX')];
  const trip = { bookings: [{ flowType: 1, data }] };
  expect(hasAllSeatsPurchasedForTrip(trip, { SeatMapSegment: segments })).toBe(false);
});

test.each([
  ['CONFIRMED', true],
  // Shown to the traveller as pending.
  ['CANCELLED', true],
  ['GDSCONFIRMATIONFAILED', false],
])('a seat with the status %s counts as purchased: %s', (seatStatus, isHad) => {
  const seatInfo = { bookedSeats: [{ segmentId: 0, paxId: 0, seatNumber: '12C', seatStatus }] };
  const passengerInfo = { passengerDetails: [{ paxType: 'ADULT' }] as Passenger[] };
  const trip = { bookings: [{ flowType: 1, data: { seatInfo, passengerInfo } }] };
  const SeatMapSegment = [seatMapSegment(0, 'JFK-ORD', { SeatMap: cabin(['$$']) })];
  expect(hasAllSeatsPurchasedForTrip(trip, { SeatMapSegment })).toBe(isHad);
});

test('seats that were sold meanwhile are deselected, and the remaining ones get their new price', () => {
  const SeatMap = cabin(['$$', '$x']);
  const BookedSeats = booked(0);
  const map = { SeatMapSegment: [seatMapSegment(0, 'JFK-ORD', { SeatMap, BookedSeats, EsaTotal: 9 })] };
  const list = [chosen(0, 0, '1A'), chosen(0, 1, '1B'), chosen(0, 2, '2B'), chosen(1, 1, '1A')];
  expect(stillFreeSeats(list, map)).toEqual([
    expect.objectContaining({ PaxId: 1, SeatNumber: '1B', BasePrice: 15, EsaTotal: 9 }),
  ]);
});

test.each([
  [undefined, 10, true],
  ['0161234567890', 10, false],
  ['', 0, false],
])(
  'a seat with document number %p and status %i counts as declined: %p',
  (emdDocumentNumber, status, expected) => {
    const details = [{ emdDocumentNumber, verificationStatus: status }];
    const data: BookingData = { seatInfo: { bookedSeatDetailsList: details } };
    expect(checkCCDForBookedSeats({ bookings: [{ flowType: 1, data }] })).toBe(expected);
  },
);

test('the cart lists each seat with its passenger, and the seat fee once', () => {
  const list = [chosen(1, 0, '14A', 15), chosen(0, 1, '12D', 20)];
  expect(getSelectedSeatCartList(list, roundTrip)).toEqual([
    expect.objectContaining({ displayTitle: 'Maria Lindqvist 14A (ORD - LAX)', TotalAmount: 12 }),
    expect.objectContaining({ displayTitle: 'Jonas Lindqvist 12D (JFK - ORD)', row: '12', col: 'D' }),
    { type: 'SEAT_SELECTION', displayTitle: 'Seat service fee', TotalAmount: 15, disabled: true },
  ]);
  expect(getSelectedSeatCartList([], roundTrip)).toEqual([]);
  expect(getSelectedSeatCartList(list, packageTrip)[0]?.displayTitle).toMatch(/^Maria Lindqvist/);
});

test('the seat purchase has an entry for every flight', () => {
  const tabs = getFlightSegmentsForSeatMap([...getSeatMapSegments(answer).slice(0, 2), { SegmentId: 2 }]);
  const seat = chosen(1, 0);
  expect(getBookSeatListSegmentWise(tabs, [seat])).toEqual([
    { SeatList: [], FlightNumber: '401', AirlineCode: 'UA', SegmentOrder: 0 },
    { SeatList: [seat], FlightNumber: '402', AirlineCode: 'UA', SegmentOrder: 1 },
  ]);
  expect(getBookSeatListSegmentWise(tabs, [])).toEqual([]);
});
