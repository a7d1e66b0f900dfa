import type {
  Seat,
  SeatMap,
  SeatMapPassenger,
  SeatMapResponse,
  SeatMapSegment,
} from '../records/seatMapResponse';
import { PaxType } from '../vocabulary/passengerTypes';

const [window, aisle, middle] = [1, 2, 3];
const columns = { A: window, B: middle, C: aisle, D: aisle, E: middle, F: window };

/** A `PaxId` of -1 stands for all passengers. */
export const seatPrice = (PaxId: number, BasePrice: number, SeatEligibleForPax = true) => ({
  OfferItemRefID: `OI-${PaxId}`,
  SeatPaxDetail: { PaxId, PaxType: PaxType.ALL, SeatEligibleForPax },
  SeatPriceDetail: { BasePrice, Tax: BasePrice / 5, TotalPrice: BasePrice * 1.2 },
});

const seat = (ColumnName: string, look: string): Seat => ({
  ColumnName,
  CssClass: look === 'x' ? 'seat occupied' : 'seat avail',
  IsSeatAvailableToBook: look !== 'x',
  PaidSeatType: look === '$' ? 'PAIDSEAT' : 'NONE',
  SeatDescription: 'Standard seat',
  SeatCode: '0',
  IsHandicapped: false,
  SeatPaxPriceDetails: [seatPrice(-1, look === '$' ? 15 : 0)],
});

/**
 * Returns a cabin from one string per row, such as '..x$$ ': '.' is free of charge, 'x' taken, '$' paid, a space no
 * seat.
 */
export const cabin = (rows: readonly string[], firstRow = 1): SeatMap => ({
  IsEligibleForSitTogether: true,
  SeatColumns: Object.entries(columns).map(([ColumnName, ColumnType]) => ({ ColumnName, ColumnType })),
  SeatRows: rows.map((looks, index) => ({
    RowIndex: firstRow + index,
    Seats: Object.keys(columns).flatMap((column, at) =>
      looks[at] === ' ' ? [] : [seat(column, looks[at] ?? '.')],
    ),
  })),
});

const family: SeatMapPassenger[] = [
  { PaxId: 0, PaxType: 'ADULT', FirstName: 'Maria', LastName: 'Lindqvist' },
  { PaxId: 1, PaxType: 'ADULT', FirstName: 'Jonas', LastName: 'Lindqvist' },
];

export const seatMapSegment = (
  SegmentId: number,
  route: string,
  changes?: Partial<SeatMapSegment>,
): SeatMapSegment => {
  const [Origin, Destination] = route.split('-');
  return {
    SegmentId,
    FlightDetail: { Origin, Destination, AirlineCode: 'UA', FlightNumber: String(401 + SegmentId) },
    SeatMap: cabin(['$$xx$$', '$$$$$$', '..x...', 'x.....', '......'], 10),
    SeatMapVerbiage: { Legends: {} },
    Passengers: family,
    BookedSeats: [],
    EsaTotal: 5,
    AnySeatAvailableToBook: true,
    ...changes,
  };
};

/** Returns the seat maps of the round trip. Maria has bought 12C on the first flight. */
export const seatMapResponse = (): SeatMapResponse => ({
  IsSeatMapAvailable: true,
  SeatMapSegment: [
    seatMapSegment(0, 'JFK-ORD', { BookedSeats: [{ PaxId: 0, SegmentID: 0, TotalAmount: 18 }] }),
    seatMapSegment(1, 'ORD-LAX'),
    seatMapSegment(2, 'LAX-ORD'),
    seatMapSegment(3, 'ORD-JFK'),
  ],
});
