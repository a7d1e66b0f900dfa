import isEmpty from 'lodash/isEmpty';
import { isOpenSeat } from '../../../common/seats/adjacentSeats';
import { needsSeat } from '../../../common/seats/needsSeat';
import type { SeatMap, SeatMapPassenger, SeatMapResponse, SeatMapSegment } from '../records/seatMapResponse';
import {
  getAllBookedSeats,
  getBookedSeatsFromSeatMap,
  getIsSeatMapAvailable,
  getPassengersFromSeatMap,
  getSeatMapSegment,
  getSeatMapSegments,
  type SeatOfSegment,
} from './bookedSeatMap';
import {
  getPaxSelectedSeatIndex,
  getSelectedSeatsForSegment,
  type SelectedSeat,
  takeSeat,
} from './selectedSeats';

type Answer = SeatMapResponse | null | undefined;
type Passengers = readonly SeatMapPassenger[] | null | undefined;
type Booked = readonly SeatOfSegment[] | null | undefined;
type Chosen = readonly SelectedSeat[] | null | undefined;
type SegmentId = number | undefined;

const hasBookedSeat = (booked: Booked, segmentId: SegmentId) => (passenger: SeatMapPassenger) =>
  Boolean(booked?.some(({ PaxId, SegmentID }) => PaxId === passenger.PaxId && SegmentID === segmentId));

export const getPaxWithoutPurchasedSeatsForSegment = (
  passengers: Passengers,
  booked: Booked,
  segmentId: SegmentId,
): SeatMapPassenger[] => {
  const isSeated = hasBookedSeat(booked, segmentId);
  return (passengers ?? []).filter((passenger) => needsSeat(passenger.PaxType) && !isSeated(passenger));
};

/** Who still needs a seat on the flight; false without a seat map. */
export function getPaxWithoutPurchasedSeats(
  answer: Answer,
  segmentId: SegmentId,
): SeatMapPassenger[] | false {
  if (!getIsSeatMapAvailable(answer)) return false;
  const segment = getSeatMapSegment(segmentId, answer);
  return getPaxWithoutPurchasedSeatsForSegment(
    getPassengersFromSeatMap(segment),
    getBookedSeatsFromSeatMap(segment),
    segmentId,
  );
}

export const doesAllSeatsPurchasedForSegment = (answer: Answer, segmentId: SegmentId): boolean => {
  const waiting = getPaxWithoutPurchasedSeats(answer, segmentId);
  return waiting && waiting.length === 0;
};

export const doesAllSeatSelectedForSegment = (
  list: Chosen,
  segmentId: SegmentId,
  answer: Answer,
): boolean => {
  const waiting = getPaxWithoutPurchasedSeats(answer, segmentId);
  return waiting && waiting.length === getSelectedSeatsForSegment(segmentId, list).length;
};

/**
 * A choice as a new answer has it: each seat that is still free at today's price, for whoever has bought none meanwhile. The
 * answer to a purchase may have been lost.
 */
export function stillFreeSeats(list: Chosen, answer: Answer): SelectedSeat[] {
  const bought = getAllBookedSeats(answer);
  return (list ?? []).reduce<SelectedSeat[]>((kept, { SegmentID, PaxId, RowNumber, ColumnNumber }) => {
    if (bought.some((seat) => seat.PaxId === PaxId && seat.SegmentID === SegmentID)) return kept;
    const segment = getSeatMapSegment(SegmentID, answer);
    const row = segment?.SeatMap?.SeatRows?.find(({ RowIndex }) => String(RowIndex) === RowNumber);
    const seat = row?.Seats?.find(({ ColumnName }) => ColumnName === ColumnNumber);
    const place = { segmentId: SegmentID, paxId: PaxId, row: RowNumber, column: ColumnNumber };
    return takeSeat(kept, { ...place, segment, seat });
  }, []);
}

export const isSeatPurchasedForPaxInSegment = (
  segment: SeatMapSegment | null | undefined,
  paxId: number | undefined,
): SeatOfSegment | false => getBookedSeatsFromSeatMap(segment).find(({ PaxId }) => PaxId === paxId) ?? false;

/** Those who need a seat first. */
export const getPassengersForSeatMapSegment = (
  passengers: Passengers,
  booked: Booked,
  segmentId: SegmentId,
): SeatMapPassenger[] => [
  ...getPaxWithoutPurchasedSeatsForSegment(passengers, booked, segmentId),
  ...(passengers ?? []).filter(hasBookedSeat(booked, segmentId)),
];

/** For whom the traveller chooses next; -1 when everybody has bought a seat. */
export function getFirstPaxWithSeatNotSelectedForSegment(
  passengers: Passengers,
  booked: Booked,
  list: Chosen,
  segmentId: SegmentId,
): number {
  const waiting = getPaxWithoutPurchasedSeatsForSegment(passengers, booked, segmentId);
  const next = waiting.find(({ PaxId }) => getPaxSelectedSeatIndex(list, segmentId, PaxId) < 0) ?? waiting[0];
  return next?.PaxId ?? -1;
}

/** The flight to open first: one with a seat map on which somebody still has neither bought nor chosen a seat. */
export const getFirstSegmentWithPurchasableSeat = (answer: Answer, list: Chosen): number =>
  Math.max(
    0,
    getSeatMapSegments(answer).findIndex(
      (_, id) =>
        !isEmpty(getSeatMapSegment(id, answer)?.SeatMap) &&
        !doesAllSeatsPurchasedForSegment(answer, id) &&
        !doesAllSeatSelectedForSegment(list, id, answer),
    ),
  );

/** The first open seat, such as "12C", or the very first seat when none is open. */
export function getFirstPurchasableSeat(seatMap?: SeatMap | null): string {
  const seats = (seatMap?.SeatRows ?? []).flatMap(({ RowIndex, Seats }) =>
    (seatMap?.SeatColumns ?? []).flatMap(({ ColumnName }) => {
      const seat = Seats?.find((one) => one.ColumnName === ColumnName);
      return seat ? [{ label: `${RowIndex}${ColumnName}`, isOpen: isOpenSeat(seat) }] : [];
    }),
  );
  return (seats.find(({ isOpen }) => isOpen) ?? seats[0])?.label ?? '';
}
