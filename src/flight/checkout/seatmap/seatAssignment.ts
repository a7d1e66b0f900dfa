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
  /** Letters of the seats where the whole party can sit together. Empty if that cannot be offered. */
  sitTogether: string[];
  startingIndex: number;
  isExitRow: boolean;
  airlineCode?: string;
};

export type ClearAllQuestion = { type: 'confirmAction'; action: 'clearAll' };
export type ModalInfo = SeatModalInfo | ClearAllQuestion;

/** Returns the id of the next passenger to seat: the first without a seat, or the first of all if everyone has one. */
export function nextPassengerId(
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
  const price = priceFor(seat, nextPassengerId(Passengers, chosen))?.SeatPriceDetail.TotalPrice;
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

/**
 * Returns the seats after a passenger has picked one. Another passenger who held the seat loses it. Picking one's own
 * seat again releases it.
 */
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
