import { isOpenSeat } from '../../../common/seats/adjacentSeats';
import { routeText } from '../booking/flightSegments';
import type {
  SeatMap,
  SeatMapFlight,
  SeatMapPassenger,
  SeatMapResponse,
  SeatMapSegment,
} from '../records/seatMapResponse';

type Answer = SeatMapResponse | null | undefined;
type Segment = SeatMapSegment | null | undefined;
export type SeatOfSegment = NonNullable<SeatMapSegment['BookedSeats']>[number];

export const getIsSeatMapAvailable = (answer: Answer): boolean => answer?.IsSeatMapAvailable ?? false;

/** Returns one segment per flight, in flight order. */
export const getSeatMapSegments = (answer: Answer): SeatMapSegment[] =>
  [...(answer?.SeatMapSegment ?? [])].sort((one, other) => (one.SegmentId ?? 0) - (other.SegmentId ?? 0));

export const getSeatMapSegment = (
  segmentId: number | undefined,
  answer: Answer,
): SeatMapSegment | undefined => getSeatMapSegments(answer).find(({ SegmentId }) => SegmentId === segmentId);

export const getSeatMapDataForSegment = (segmentId: number | undefined, answer: Answer): SeatMapSegment =>
  getSeatMapSegment(segmentId, answer) ?? {};

export const getSeatMapFromSeatMapSegmentData = (segment: Segment): SeatMap => segment?.SeatMap ?? {};

export const getSeatMapLegendsFromSeatMapSegmentData = (segment: Segment): object =>
  segment?.SeatMapVerbiage?.Legends ?? {};

export const getPassengersFromSeatMap = (segment: Segment): SeatMapPassenger[] => segment?.Passengers ?? [];

export const getBookedSeatsFromSeatMap = (segment: Segment): SeatOfSegment[] => segment?.BookedSeats ?? [];

export const getAllBookedSeats = (answer: Answer): SeatOfSegment[] =>
  getSeatMapSegments(answer).flatMap(getBookedSeatsFromSeatMap);

export type SegmentTab = SeatMapFlight & { SegmentId?: number; id?: number; title: string };

export const getFlightSegmentsForSeatMap = (
  segments?: readonly SeatMapSegment[] | null,
): (SegmentTab | undefined)[] =>
  (segments ?? []).map(
    ({ FlightDetail, SegmentId }) =>
      FlightDetail && {
        ...FlightDetail,
        SegmentId,
        id: SegmentId,
        title: routeText(FlightDetail.Origin, FlightDetail.Destination),
      },
  );

export const getColumnType = (column: string | undefined, seatMap?: SeatMap | null): number | undefined =>
  seatMap?.SeatColumns?.find(({ ColumnName }) => ColumnName === column)?.ColumnType;

export const getAvailableSeatsCountInSegment = (segmentId: number | undefined, answer: Answer): number =>
  (getSeatMapSegment(segmentId, answer)?.SeatMap?.SeatRows ?? [])
    .flatMap(({ Seats }) => Seats ?? [])
    .filter(({ IsSeatAvailableToBook }) => IsSeatAvailableToBook).length;

/** Returns the first free seat, such as "12C", or the very first seat if none is free. */
export function getFirstPurchasableSeat(seatMap?: SeatMap | null): string {
  const seats = (seatMap?.SeatRows ?? []).flatMap(({ RowIndex, Seats }) =>
    (seatMap?.SeatColumns ?? []).flatMap(({ ColumnName }) => {
      const seat = Seats?.find((one) => one.ColumnName === ColumnName);
      return seat ? [{ label: `${RowIndex}${ColumnName}`, isOpen: isOpenSeat(seat) }] : [];
    }),
  );
  return (seats.find(({ isOpen }) => isOpen) ?? seats[0])?.label ?? '';
}
