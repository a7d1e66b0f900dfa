import type {
  Seat,
  SeatMapFlight,
  SeatMapPassenger,
  SeatMapResponse,
  SeatMapSegment,
  SeatPriceDetail,
} from '../records/seatMapResponse';
import { getAllBookedSeats, getColumnType, getSeatMapSegment } from './readSeatMap';
import { getSeatPriceDetails, priceDetailForTaking } from './seatPrices';

/** Sent unchanged in the purchase request. */
export type SelectedSeat = {
  SegmentID: number;
  PaxId: number;
  EsaTotal?: number;
  /** Row and column, such as "12C". */
  SeatNumber: string;
  RowNumber: string;
  ColumnNumber: string;
  BasePrice?: number;
  Tax?: number;
  GenericSeatType: 'None';
  IsGenericSeat: false;
  PaidSeatType?: Seat['PaidSeatType'];
  SeatColumnType?: number;
  SeatType?: string;
  SeatDescription?: string;
  OriTFSeatDescription?: string;
  SeatCode?: string;
  OfferID?: string;
  OfferItemRefID?: string;
  PaxSegmentRefID?: string;
  TripKey: string;
  SeatPaxPriceDetails?: SeatPriceDetail[];
  FlightDetail?: SeatMapFlight;
  Passenger?: SeatMapPassenger;
  HandicappedSeat?: boolean;
};

type Chosen = readonly SelectedSeat[] | null | undefined;
/** A row or a column. Rows are numbers in the seat map, but strings in chosen seats. */
type Label = string | number | undefined;

const isSeat = (segmentId: number | undefined, row: Label, column: Label) => (chosen: SelectedSeat) =>
  chosen.SegmentID === segmentId &&
  chosen.RowNumber === String(row) &&
  chosen.ColumnNumber === String(column);

const isOfPax = (segmentId: number | undefined, paxId: number | undefined) => (chosen: SelectedSeat) =>
  chosen.SegmentID === segmentId && chosen.PaxId === paxId;

export const getSelectedSeatsForSegment = (segmentId: number | undefined, list: Chosen): SelectedSeat[] =>
  (list ?? []).filter(({ SegmentID }) => SegmentID === segmentId);

/** Returns the seats of `list` that `others` does not contain for the same flight and traveller. */
export const seatsWithout = (list: Chosen, others: Chosen): SelectedSeat[] =>
  (list ?? []).filter(
    ({ SegmentID, PaxId, SeatNumber }) =>
      !others?.some((seat) => isOfPax(SegmentID, PaxId)(seat) && seat.SeatNumber === SeatNumber),
  );

export const getAlreadySelectedSeat = (
  segmentId: number | undefined,
  row: Label,
  column: Label,
  list: Chosen,
): SelectedSeat | undefined => list?.find(isSeat(segmentId, row, column));

export const getSelectedSeatIndex = (
  segmentId: number | undefined,
  row: Label,
  column: Label,
  list: Chosen,
): number => (list ?? []).findIndex(isSeat(segmentId, row, column));

export const getPaxSelectedSeatIndex = (
  list: Chosen,
  segmentId: number | undefined,
  paxId: number | undefined,
): number => (list ?? []).findIndex(isOfPax(segmentId, paxId));

type SeatTaking = {
  segmentId: number;
  paxId: number;
  row: Label;
  column: Label;
  segment: SeatMapSegment | null | undefined;
  seat?: Seat | null;
};

function selectedSeat(
  { segmentId, paxId, row, column, segment }: SeatTaking,
  seat: Seat,
  detail: SeatPriceDetail,
): SelectedSeat {
  const { BasePrice, Tax } = getSeatPriceDetails(detail);
  const flight = segment?.FlightDetail;
  return {
    SegmentID: segmentId,
    EsaTotal: segment?.EsaTotal,
    SeatNumber: `${row}${column}`,
    BasePrice,
    Tax,
    GenericSeatType: 'None',
    PaidSeatType: seat.PaidSeatType,
    PaxId: paxId,
    RowNumber: String(row),
    ColumnNumber: String(column),
    IsGenericSeat: false,
    SeatColumnType: getColumnType(String(column), segment?.SeatMap),
    SeatType: seat.SeatDescription,
    OriTFSeatDescription: seat.OriTFSeatDescription,
    SeatCode: seat.SeatCode,
    OfferID: seat.OfferID,
    OfferItemRefID: detail.OfferItemRefID,
    PaxSegmentRefID: seat.PaxSegmentRefID,
    SeatDescription: seat.SeatDescription,
    TripKey: `${flight?.AirlineCode}-${flight?.FlightNumber}`,
    SeatPaxPriceDetails: seat.SeatPaxPriceDetails,
    FlightDetail: flight,
    Passenger: segment?.Passengers?.find(({ PaxId }) => PaxId === paxId),
    HandicappedSeat: seat.IsHandicapped,
  };
}

/**
 * Returns the list after a passenger has taken a seat. The passenger's earlier seat on the flight becomes free, and
 * another passenger who had chosen the new seat loses it. The new choice keeps the place in the list. If the seat is
 * not available, the list stays the same.
 */
export function takeSeat(list: Chosen, taking: SeatTaking): SelectedSeat[] {
  const { segmentId, paxId, row, column, seat } = taking;
  const before = [...(list ?? [])];
  const detail = priceDetailForTaking(seat, paxId);
  if (!seat?.IsSeatAvailableToBook || !detail) return before;

  const newSeat = selectedSeat(taking, seat, detail);
  const hasSeat = isOfPax(segmentId, paxId);
  const isThisSeat = isSeat(segmentId, row, column);
  if (!before.some(isThisSeat))
    return before.some(hasSeat) ? before.map((one) => (hasSeat(one) ? newSeat : one)) : [...before, newSeat];
  return before
    .filter((one) => isThisSeat(one) || !hasSeat(one))
    .map((one) => (isThisSeat(one) ? newSeat : one));
}

/**
 * Returns the chosen seats that a new seat map still offers, at their current prices. Leaves out passengers who have
 * bought a seat in the meantime, because the response to their purchase may have been lost.
 */
export function stillFreeSeats(list: Chosen, answer: SeatMapResponse | null | undefined): SelectedSeat[] {
  const bought = getAllBookedSeats(answer);
  return (list ?? []).reduce<SelectedSeat[]>((freeSeats, { SegmentID, PaxId, RowNumber, ColumnNumber }) => {
    if (bought.some((seat) => seat.PaxId === PaxId && seat.SegmentID === SegmentID)) return freeSeats;
    const segment = getSeatMapSegment(SegmentID, answer);
    const row = segment?.SeatMap?.SeatRows?.find(({ RowIndex }) => String(RowIndex) === RowNumber);
    const seat = row?.Seats?.find(({ ColumnName }) => ColumnName === ColumnNumber);
    const place = { segmentId: SegmentID, paxId: PaxId, row: RowNumber, column: ColumnNumber };
    return takeSeat(freeSeats, { ...place, segment, seat });
  }, []);
}

/** Like `takeSeat`, with the positional parameters that the agency's other apps use. */
export const getUpdatedSelectedSeatsAfterSelect = (
  segmentId: number,
  paxId: number,
  row: Label,
  column: Label,
  segment: SeatMapSegment | null | undefined,
  list: Chosen,
  seat?: Seat | null,
): SelectedSeat[] => takeSeat(list, { segmentId, paxId, row, column, segment, seat });

export const getUpdatedSelectedSeatsAfterDeSelect = (
  segmentId: number | undefined,
  row: Label,
  column: Label,
  list: Chosen,
): SelectedSeat[] => {
  const isThisSeat = isSeat(segmentId, row, column);
  return (list ?? []).filter((one) => !isThisSeat(one));
};

/** True if at least one seat is chosen. Despite the name, some passengers or flights may still lack one. */
export const hasAllPurchasbleSeatsSelected = (list: Chosen): boolean => Boolean(list?.length);

/** Returns the key that holds the value in a record, or an empty string. */
export const getAlreadySelectedSeatForPax = (
  value: unknown,
  seats?: Record<string, unknown> | null,
): string => Object.entries(seats ?? {}).find(([, held]) => held === value)?.[0] ?? '';
