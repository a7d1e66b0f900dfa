import { needsSeat } from '../../../common/seats/needsSeat';
import type { SeatMapResponse } from '../../domain/records/seatMapResponse';
import { getPassengersFromSeatMap, getSeatMapSegment } from '../../domain/seats/bookedSeatMap';
import { doesAllSeatSelectedForSegment, doesAllSeatsPurchasedForSegment } from '../../domain/seats/seatOffer';
import type { SelectedSeat } from '../../domain/seats/selectedSeats';

/** Everybody has a seat on the flight, bought or also chosen. A flight of which no passengers are known is not done. */
export const checkForAllSeatsPurchasedForSegment = (
  answer: SeatMapResponse | null | undefined,
  segmentId: number,
  selectedSeats?: readonly SelectedSeat[],
): boolean =>
  getPassengersFromSeatMap(getSeatMapSegment(segmentId, answer)).some(({ PaxType }) => needsSeat(PaxType)) &&
  (doesAllSeatsPurchasedForSegment(answer, segmentId) ||
    Boolean(selectedSeats && doesAllSeatSelectedForSegment(selectedSeats, segmentId, answer)));
