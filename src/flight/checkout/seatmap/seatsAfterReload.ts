import { isOpenSeat } from '../../../common/seats/adjacentSeats';
import { getInitialSeatPriceSummary } from '../../store/payment/seatMapData';
import type { SeatMapSegment, SeatSelection, SegmentSelection } from '../../store/payment/seatRecords';
import { priceFor } from './seatForPassenger';

/** What the seat service answers for a contract or for a booking. */
export type SeatMapAnswer = {
  IsSeatMapAvailable: boolean;
  /** Without a map, the next fare brand may be offered instead. */
  IsEligibleForPopupUpsell?: boolean;
  IsGenericSeatSelectionAllowed?: boolean;
  IsGenericSeatSelectionAllowedPrebooking?: boolean;
  SeatMapSegment?: (SeatMapSegment | null)[] | null;
  Trips?: unknown[];
};

/** Whether a seat that was chosen earlier can still be had, by the same passenger and for the same price. */
function isStillOffered({ SeatMap, Passengers }: SeatMapSegment, choice: SeatSelection): boolean {
  if (Passengers?.length && !Passengers.some(({ PaxId }) => PaxId === choice.PaxId)) return false;
  const rows = SeatMap?.SeatRows;
  // Where the flight has no map, nothing speaks against the choice.
  if (!rows?.length || choice.BookedOnPayment) return true;
  const row = rows.find(({ RowIndex }) => RowIndex === Number(choice.RowNumber));
  const seat = row?.Seats.find(({ ColumnName }) => ColumnName === choice.ColumnNumber);
  if (!seat) return false;
  const { BasePrice, Tax } = priceFor(seat, choice.PaxId)?.SeatPriceDetail ?? choice;
  return isOpenSeat(seat) && BasePrice === choice.BasePrice && (Tax ?? 0) === (choice.Tax ?? 0);
}

/**
 * Puts earlier choices back into the flights. A seat that has gone or changed its price has to be chosen anew; one that was
 * sent to be booked is the traveller's own by now.
 */
export function restoreChoices(
  segments: readonly SeatMapSegment[],
  saved: readonly SeatSelection[][],
  isSent = false,
): { SeatMapsList: SeatMapSegment[]; TotalSelectedSeats: SegmentSelection[]; restored: SeatSelection[][] } {
  const restored = segments.map((segment, at) =>
    (saved[at] ?? []).filter((choice) => isSent || isStillOffered(segment, choice)),
  );
  return {
    restored,
    SeatMapsList: segments.map((segment, at) => ({
      ...segment,
      SeatPriceSummary: getInitialSeatPriceSummary(),
      SelectedSeats: restored[at]!,
    })),
    TotalSelectedSeats: segments.map(({ FlightDetail, EsaTotal }, at) => ({
      FlightDetail,
      SelectedSeats: restored[at]!,
      Passengers: [],
      EsaTotal,
      SeatPriceSummary: getInitialSeatPriceSummary(),
    })),
  };
}

/** The flight to open with: the first without a plan where kinds of seat are sold, else the first that has rows. */
export function firstSegment(
  segments: readonly SeatMapSegment[],
  isGenericAllowed: boolean,
): SeatMapSegment | undefined {
  const generic = isGenericAllowed ? segments.find(({ IsGeneric }) => IsGeneric) : undefined;
  return generic ?? segments.find(({ SeatMap }) => SeatMap?.SeatRows?.length);
}
