import isEmpty from 'lodash/isEmpty';
import { needsSeat } from '../../../common/seats/needsSeat';
import type { SeatMapPassenger, SeatMapResponse, SeatMapSegment } from '../records/seatMapResponse';
import {
  getBookedSeatsFromSeatMap,
  getIsSeatMapAvailable,
  getPassengersFromSeatMap,
  getSeatMapSegment,
  getSeatMapSegments,
  type SeatOfSegment,
} from './readSeatMap';
import { getPaxSelectedSeatIndex, getSelectedSeatsForSegment, type SelectedSeat } from './selectedSeats';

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

/** Returns the passengers who need a seat on the flight and have not bought one, or false if there is no seat map. */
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
  const unseated = getPaxWithoutPurchasedSeats(answer, segmentId);
  return unseated && unseated.length === 0;
};

export const doesAllSeatSelectedForSegment = (
  list: Chosen,
  segmentId: SegmentId,
  answer: Answer,
): boolean => {
  const unseated = getPaxWithoutPurchasedSeats(answer, segmentId);
  return unseated && unseated.length === getSelectedSeatsForSegment(segmentId, list).length;
};

/**
 * True if every passenger has a seat on the flight, bought or chosen in `selectedSeats`. False if no passengers are
 * known.
 */
export const checkForAllSeatsPurchasedForSegment = (
  answer: Answer,
  segmentId: SegmentId,
  selectedSeats?: Chosen,
): boolean =>
  getPassengersFromSeatMap(getSeatMapSegment(segmentId, answer)).some(({ PaxType }) => needsSeat(PaxType)) &&
  (doesAllSeatsPurchasedForSegment(answer, segmentId) ||
    Boolean(selectedSeats && doesAllSeatSelectedForSegment(selectedSeats, segmentId, answer)));

export const isSeatPurchasedForPaxInSegment = (
  segment: SeatMapSegment | null | undefined,
  paxId: number | undefined,
): SeatOfSegment | false => getBookedSeatsFromSeatMap(segment).find(({ PaxId }) => PaxId === paxId) ?? false;

/** Returns the passengers except infants on a lap, those without a bought seat first. */
export const getPassengersForSeatMapSegment = (
  passengers: Passengers,
  booked: Booked,
  segmentId: SegmentId,
): SeatMapPassenger[] => [
  ...getPaxWithoutPurchasedSeatsForSegment(passengers, booked, segmentId),
  ...(passengers ?? []).filter(hasBookedSeat(booked, segmentId)),
];

/** Returns the id of the passenger to choose a seat for next, or -1 if everybody has bought one. */
export function getFirstPaxWithSeatNotSelectedForSegment(
  passengers: Passengers,
  booked: Booked,
  list: Chosen,
  segmentId: SegmentId,
): number {
  const unseated = getPaxWithoutPurchasedSeatsForSegment(passengers, booked, segmentId);
  const next =
    unseated.find(({ PaxId }) => getPaxSelectedSeatIndex(list, segmentId, PaxId) < 0) ?? unseated[0];
  return next?.PaxId ?? -1;
}

/**
 * Returns the flight to open first: one with a seat map where a passenger has no seat yet, bought or chosen. Otherwise
 * 0.
 */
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
