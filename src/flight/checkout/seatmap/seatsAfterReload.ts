import { isOpenSeat } from '../../../common/seats/adjacentSeats';
import { getInitialSeatPriceSummary } from '../../store/payment/seatMapData';
import type { SeatMapSegment, SeatSelection, SegmentSelection } from '../../store/payment/seatRecords';
import { priceFor } from './seatForPassenger';

export type SeatMapAnswer = {
  IsSeatMapAvailable: boolean;
  /** True if the next fare brand may be offered when there is no seat map. */
  IsEligibleForPopupUpsell?: boolean;
  IsGenericSeatSelectionAllowed?: boolean;
  IsGenericSeatSelectionAllowedPrebooking?: boolean;
  SeatMapSegment?: (SeatMapSegment | null)[] | null;
  Trips?: unknown[];
};

/** True if a previously chosen seat is still available to the same passenger at the same price. */
function isStillOffered({ SeatMap, Passengers }: SeatMapSegment, choice: SeatSelection): boolean {
  if (Passengers?.length && !Passengers.some(({ PaxId }) => PaxId === choice.PaxId)) return false;
  const rows = SeatMap?.SeatRows;
  // Without a seat map, nothing speaks against the earlier choice.
  if (!rows?.length || choice.BookedOnPayment) return true;
  const row = rows.find(({ RowIndex }) => RowIndex === Number(choice.RowNumber));
  const seat = row?.Seats.find(({ ColumnName }) => ColumnName === choice.ColumnNumber);
  if (!seat) return false;
  const { BasePrice, Tax } = priceFor(seat, choice.PaxId)?.SeatPriceDetail ?? choice;
  return isOpenSeat(seat) && BasePrice === choice.BasePrice && (Tax ?? 0) === (choice.Tax ?? 0);
}

/**
 * Restores earlier choices in the flights. Drops seats that are gone or have a new price, unless they were already sent
 * to be booked.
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

/**
 * Returns the flight to show first: the first that sells only kinds of seat (such as "Window") if that is allowed,
 * otherwise the first with a seat map.
 */
export function firstSegment(
  segments: readonly SeatMapSegment[],
  isGenericAllowed: boolean,
): SeatMapSegment | undefined {
  const generic = isGenericAllowed ? segments.find(({ IsGeneric }) => IsGeneric) : undefined;
  return generic ?? segments.find(({ SeatMap }) => SeatMap?.SeatRows?.length);
}
