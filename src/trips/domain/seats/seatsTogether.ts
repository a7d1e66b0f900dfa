import { findStartingIndex, isOpenSeat } from '../../../common/seats/adjacentSeats';
import { needsSeat } from '../../../common/seats/needsSeat';
import type {
  Seat,
  SeatMap,
  SeatMapPassenger,
  SeatMapResponse,
  SeatMapSegment,
} from '../records/seatMapResponse';
import { PaxType, PaxTypeStr } from '../vocabulary/passengerTypes';
import { getSeatPriceDetails, getTotalCostForPaxSeat } from './seatPrices';

export type SitTogetherSeat = {
  seat: Seat;
  rowIndex?: number;
  columnName?: string;
  paxId: number;
  seatNumber: string;
  totalPrice?: number;
  pax?: SeatMapPassenger;
};

/**
 * Result for each flight, keyed by segment id. `data` is missing if no search was made, and false if no block was
 * found.
 */
export type SitTogetherMap = Record<
  string,
  { isSitTogetherPossible: boolean; data?: SitTogetherSeat[] | false }
>;

type Row = { RowIndex?: number; Seats: Seat[] };
type Passengers = readonly SeatMapPassenger[];

const CHILDREN: readonly unknown[] = [PaxTypeStr.CHILD, PaxTypeStr.KID];

function seatPrice(seat: Seat, paxId: number): number | undefined {
  const [first] = seat.SeatPaxPriceDetails ?? [];
  const { BasePrice = 0, Tax = 0 } = getSeatPriceDetails(first);
  return getTotalCostForPaxSeat(seat, paxId) || (first && BasePrice + Tax);
}

/**
 * Returns the rows without the gaps between seats. Throws if data for the search is missing, so that no seats are
 * proposed.
 */
function readRows({ SeatRows = [], SeatColumns = [] }: SeatMap): Row[] {
  const columns = new Set(SeatColumns.map(({ ColumnName }) => ColumnName));
  return SeatRows.map(({ RowIndex, Seats }) => {
    const seats = Seats?.filter(({ ColumnName }) => columns.has(ColumnName));
    if (!seats?.every((seat) => seat.CssClass && (!isOpenSeat(seat) || seat.SeatPaxPriceDetails)))
      throw new Error(`Row ${RowIndex} of the seat map is incomplete`);
    return { RowIndex, Seats: seats };
  });
}

const hasOpenSeat = (row: Row, isWanted: (basePrice?: number) => boolean) =>
  row.Seats.some(
    (seat) =>
      isOpenSeat(seat) &&
      seat.SeatPaxPriceDetails?.some((detail) => isWanted(getSeatPriceDetails(detail).BasePrice)),
  );

/**
 * Returns the first block of neighbouring seats that holds all passengers, either all free of charge or all paid. The
 * search goes column by column: it tries the first column in every row before the second one.
 */
export function GetTogetherFromCommonExt(
  seatMap: SeatMap,
  rows: readonly Row[],
  passengers: Passengers,
  isFree: boolean,
): SitTogetherSeat[] {
  const isWanted = (price?: number) => price !== undefined && (isFree ? price === 0 : price > 0);
  for (const { ColumnName } of seatMap.SeatColumns ?? [])
    for (const { RowIndex, Seats } of rows) {
      const anchor = Seats.find((seat) => seat.ColumnName === ColumnName);
      if (!anchor || !isOpenSeat(anchor)) continue;

      const { startingIndex } = findStartingIndex(seatMap, anchor, Seats, passengers.length);
      const block = Seats.slice(startingIndex, startingIndex + passengers.length).map((seat, place) => {
        const pax = passengers[place];
        // An infant on a lap takes no seat but has an id, so ids may differ from places in the list.
        const paxId = pax?.PaxId ?? place;
        return {
          seat,
          rowIndex: RowIndex,
          columnName: seat.ColumnName,
          paxId,
          seatNumber: `${RowIndex}${seat.ColumnName}`,
          totalPrice: seatPrice(seat, paxId),
          pax,
        };
      });
      const fits = block.every(({ seat, totalPrice }) => isOpenSeat(seat) && isWanted(totalPrice));
      if (fits && block.length === passengers.length) return block;
    }
  return [];
}

/**
 * Returns seats side by side for passengers who need one. Free seats are only proposed to a family that the airline
 * lets sit together, or if no seat costs money. Otherwise, or if no free block is found, paid seats are proposed.
 */
export function getSitTogetherDataForSegment(
  seatMap: SeatMap | null | undefined,
  passengers: Passengers = [],
): SitTogetherSeat[] {
  if (!seatMap || passengers.length < 2) return [];
  try {
    const rows = readRows(seatMap);
    const freeRows = rows.filter((row) => hasOpenSeat(row, (price) => price === 0));
    const paidRows = rows.filter((row) => hasOpenSeat(row, (price = 0) => price > 0));
    const isFamily =
      Boolean(seatMap.IsEligibleForSitTogether) &&
      passengers.some(({ PaxType }) => CHILDREN.includes(PaxType));
    const found = GetTogetherFromCommonExt(seatMap, freeRows, passengers, isFamily || !paidRows.length);
    return found.length ? found : GetTogetherFromCommonExt(seatMap, paidRows, passengers, false);
  } catch {
    return [];
  }
}

/** True if any seat is closed to infants who have their own seat. */
export const disableSitTogetherForInfantOnSeat = (seatMap?: SeatMap | null): boolean =>
  (seatMap?.SeatRows ?? []).some(({ Seats }) =>
    Seats?.some(({ SeatPaxPriceDetails }) =>
      SeatPaxPriceDetails?.some(
        ({ SeatPaxDetail }) =>
          SeatPaxDetail?.PaxType === PaxType.INFANT_ON_SEAT && SeatPaxDetail.SeatEligibleForPax === false,
      ),
    ),
  );

function isRuledOut({ BookedSeats, SeatMap, AnySeatAvailableToBook, ...segment }: SeatMapSegment): boolean {
  const Passengers = segment.Passengers ?? [];
  const hasInfantOnSeat = Passengers.some((one) => one.PaxType === PaxTypeStr.INFANT_ON_SEAT);
  return (
    !SeatMap ||
    !AnySeatAvailableToBook ||
    Boolean(BookedSeats?.length) ||
    Passengers.length < 2 ||
    SeatMap.SeatRows?.length === 0 ||
    (hasInfantOnSeat && disableSitTogetherForInfantOnSeat(SeatMap))
  );
}

function sitTogetherIn(segment: SeatMapSegment): SitTogetherMap[string] {
  if (isRuledOut(segment)) return { isSitTogetherPossible: false };
  const seated = (segment.Passengers ?? []).filter(({ PaxType }) => needsSeat(PaxType));
  const block = getSitTogetherDataForSegment(segment.SeatMap, seated);
  return block.length
    ? { isSitTogetherPossible: true, data: block }
    : { isSitTogetherPossible: false, data: false };
}

export const getSitTogetherForSeatMap = (answer?: SeatMapResponse | null): SitTogetherMap =>
  Object.fromEntries(
    (answer?.SeatMapSegment ?? []).map((segment) => [segment.SegmentId, sitTogetherIn(segment)]),
  );

export const checkForSitTogetherInAnySegment = (map?: SitTogetherMap | null): boolean =>
  Object.values(map ?? {}).some(({ isSitTogetherPossible }) => isSitTogetherPossible);
