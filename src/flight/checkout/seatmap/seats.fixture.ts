import type { Seat, SeatMapSegment, SeatPassenger, SeatRow } from '../../store/payment/seatRecords';

export const passengers = (...types: string[]): SeatPassenger[] =>
  types.map((PaxType, PaxId) => ({ PaxId, PaxType }));

type SeatOptions = { price?: number; tax?: number; isOpen?: boolean; refused?: number[] };

const seat = (ColumnName: string, { price = 0, tax = 0, isOpen = true, refused = [] }: SeatOptions): Seat => {
  const SeatPriceDetail = { BasePrice: price, Tax: tax, TotalPrice: price + tax, Code: '', Key: '' };
  return {
    ColumnName,
    CssClass: isOpen ? 'seat avail' : 'seat occupied',
    IsIncludeSeat: price === 0,
    Characteristics: [],
    PaidSeatType: 'NONE',
    SeatPaxPriceDetails: [...refused, -1].map((PaxId) => ({
      SeatPaxDetail: { PaxId, SeatEligibleForPax: PaxId === -1 },
      SeatPriceDetail,
    })),
  };
};

/** Creates a row with one seat per letter. The seats in `taken` are occupied. */
export const row = (RowIndex: number, letters: string, options: SeatOptions = {}, taken = ''): SeatRow => ({
  RowIndex,
  RowCharacteristics: [],
  Seats: [...letters].map((letter) => seat(letter, { ...options, isOpen: !taken.includes(letter) })),
});

/** Creates a flight whose cabin has three seats on each side of the aisle. */
export const segment = (
  SegmentId: number,
  SeatRows: SeatRow[],
  Passengers = passengers('ADULT', 'ADULT'),
  more: Partial<SeatMapSegment> = {},
): SeatMapSegment => ({
  SegmentId,
  ContractLocatorKey: 'K1',
  XmlID: 1,
  FlightDetail: { AirlineCode: 'UA', FlightNumber: `${100 + SegmentId}` },
  Passengers,
  SeatMap: {
    SeatColumns: [...'ABCDEF'].map((ColumnName, at) => ({ ColumnName, ColumnType: [1, 0, 2, 2, 0, 1][at]! })),
    SeatRows,
    RowsCount: SeatRows.length,
    IsChildSeatingWithAdultMandatory: false,
  },
  EsaTotal: 5,
  IsGeneric: false,
  TotalSegments: 2,
  EnableSeatSelection: true,
  AnySeatAvailableToBook: true,
  SeatCharacteristicsDescriptionList: [],
  SeatMapVerbiage: {},
  SeatMapTopVerbiage: null,
  HandicappedAccessibleSeatsExist: false,
  ...more,
});
