import { columnWord, seatNumber } from '../../../common/seats/cabin';
import type {
  Seat,
  SeatCharacteristicText,
  SeatMapSegment,
  SeatPassenger,
  SeatRow,
  SeatSelection,
} from '../../store/payment/seatRecords';
import { columnType, pickedSeat, priceFor, seatedPassengers } from './seatForPassenger';
import { findBlock } from './sitTogether';

/** The seat whose pop-up is open, with what the pop-up tells of it. */
export type SeatModalInfo = {
  type: 'paidSeat';
  paidSeatType: string | null;
  seatNumber: string;
  seatType: string;
  price?: number;
  characteristics: SeatCharacteristicText[];
  row: SeatRow;
  seat: Seat;
  col: number;
  /** Letters of the seats in which the whole party sits together; none where that cannot be offered. */
  sitTogether: string[];
  startingIndex: number;
  isExitRow: boolean;
  airlineCode?: string;
};

/** The question whether all seats are to be taken back. */
export type ClearAllQuestion = { type: 'confirmAction'; action: 'clearAll' };
export type ModalInfo = SeatModalInfo | ClearAllQuestion;

/** Whose seat comes next: the first without one, else the first of the list. */
export function nextInLine(
  passengers: readonly SeatPassenger[] | null,
  chosen: readonly SeatSelection[] | null,
): number {
  const seated = seatedPassengers(passengers).map(({ PaxId }) => PaxId);
  const waiting = seated.filter((id) => !chosen?.some(({ PaxId }) => PaxId === id));
  if (waiting.length) return Math.min(...waiting);
  return seated.includes(0) ? 0 : (seated[0] ?? 0);
}

export function seatModalInfo(
  segment: SeatMapSegment,
  row: SeatRow,
  seat: Seat,
  isExitRow: boolean,
  chosen: readonly SeatSelection[] | null,
): SeatModalInfo {
  const { Passengers, SeatCharacteristicsDescriptionList: texts, FlightDetail } = segment;
  const seatMap = segment.SeatMap ?? { SeatColumns: [], IsSitTogetherPopUpDisabled: true };
  const col = columnType(seatMap, seat.ColumnName);
  const { sitTogether, startingIndex } = findBlock(seatMap, row, seat.ColumnName, Passengers);
  const price = priceFor(seat, nextInLine(Passengers, chosen))?.SeatPriceDetail.TotalPrice;
  return {
    type: 'paidSeat',
    paidSeatType: seat.PaidSeatType && seat.PaidSeatType !== 'NONE' ? seat.PaidSeatType : null,
    seatNumber: seatNumber(row, seat),
    seatType: columnWord(col),
    price,
    characteristics: (seat.Characteristics ?? []).flatMap(
      (code) => texts?.find(({ Characteristic }) => Characteristic === code) ?? [],
    ),
    row,
    seat,
    col,
    sitTogether: seatMap.IsSitTogetherPopUpDisabled ? [] : sitTogether,
    startingIndex,
    isExitRow,
    airlineCode: FlightDetail?.AirlineCode,
  };
}

/** The seats after a passenger has taken one. Another one who sat there loses it; one who already holds it gives it up. */
export function assignSeats(
  segment: SeatMapSegment,
  { row, seat }: Pick<SeatModalInfo, 'row' | 'seat'>,
  paxId: number,
  before: readonly SeatSelection[],
): SeatSelection[] {
  const number = seatNumber(row, seat);
  const isGivenUp = before.some(({ PaxId, SeatNumber }) => PaxId === paxId && SeatNumber === number);
  const others = before.filter(({ PaxId, SeatNumber }) => PaxId !== paxId && SeatNumber !== number);
  return isGivenUp ? others : [...others, pickedSeat({ segment, row, seat, paxId })];
}
