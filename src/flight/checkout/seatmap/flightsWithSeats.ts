import { UPGRADE_NOTED_AT_SEATS } from '../../config/upgradingAirlines';
import type { SeatMapData } from '../../store/payment/seatMapData';
import type { SeatMapSegment } from '../../store/payment/seatRecords';
import type { ContractFlight, ContractTrip } from '../../store/types';

type Segments = readonly SeatMapSegment[] | null;
/** What the step knows of the flight on show and the others. */
export type SeatFlow = Pick<SeatMapData, 'totalSeatMapSegmentst' | 'currSegment' | 'seatMapSegment'>;

/** Airlines that sell seats with a better fare brand. */
export const isSpecificAirLine = (
  segment: Pick<SeatMapSegment, 'FlightDetail'> | null | undefined,
  airlines: readonly string[] = UPGRADE_NOTED_AT_SEATS,
): boolean => airlines.includes(segment?.FlightDetail?.AirlineCode ?? '');

export const upgradeBannerApplicable = (segment: SeatMapSegment | null): boolean =>
  Boolean(segment?.IsPrebooking && segment.IsFlightUpgradable && !segment.IsUpgradedToUpperClass) &&
  isSpecificAirLine(segment);

/** Whether there is a plan with seats to choose from. */
export const offersSeats = ({
  SeatMap,
  AnySeatAvailableToBook,
  IsGeneric,
  IsUpgradedToUpperClass,
}: SeatMapSegment): boolean =>
  Boolean(SeatMap && AnySeatAvailableToBook && (!IsGeneric || IsUpgradedToUpperClass));

const offersUpgrade = ({ EnableSeatSelection, IsFlightUpgradable, IsUpgradedToUpperClass }: SeatMapSegment) =>
  !EnableSeatSelection && Boolean(IsFlightUpgradable) && !IsUpgradedToUpperClass;

const isSelectable = (segment: SeatMapSegment): boolean => offersSeats(segment) || offersUpgrade(segment);

const lowest = (segments: readonly SeatMapSegment[]): number | undefined =>
  segments.length ? Math.min(...segments.map(({ SegmentId }) => SegmentId)) : undefined;

export const firstSelectable = (segments: Segments): number | undefined =>
  lowest((segments ?? []).filter(isSelectable));

export const firstWithChoices = (segments: Segments): number | undefined =>
  lowest((segments ?? []).filter(({ SelectedSeats }) => SelectedSeats?.length));

/** The first flight after `base` that has something to offer, else the one that was wanted. */
export const getSegmentId = (candidate: number, segments: readonly SeatMapSegment[], base: number): number =>
  firstSelectable(segments.filter(({ SegmentId }) => SegmentId > base)) ?? candidate;

/** The flight to show where one is wanted that may offer nothing. */
export function SeatMapNotAvailableThenMoveToNextSegments(
  { totalSeatMapSegmentst: segments, currSegment }: SeatFlow,
  candidate: number,
  fromStart = false,
): number {
  if (!segments) return candidate;
  if (segments.every(({ SeatMap }) => !SeatMap)) return 0;
  const isOffered = segments.some(
    (segment) => segment.SeatMap && segment.SegmentId === candidate && isSelectable(segment),
  );
  return isOffered ? candidate : getSegmentId(candidate, segments, fromStart ? 0 : currSegment);
}

/** Whether nothing is left to choose after the flight on show. */
export function offersNothingFurther({
  totalSeatMapSegmentst: segments,
  currSegment,
  seatMapSegment,
}: SeatFlow): boolean {
  if (!segments || currSegment + 1 >= segments.length) return false;
  const later = segments.filter(({ SegmentId, SeatMap }) => SegmentId > currSegment && SeatMap);
  const isUpgradeLeft = later.some((one) => isSpecificAirLine(one) && !one.IsUpgradedToUpperClass);
  if (isUpgradeLeft && seatMapSegment?.EnableSeatSelection === false) return false;
  return !later.some(offersSeats);
}

/** The same, for those who know it by a name that says the opposite. */
export const SeatMapAvailableInNextSegments = offersNothingFurther;

/** The flights for which seats are chosen: one that only lands on the way counts as one with the next. */
export function ReturnFlights({ ListOfFlight }: Pick<ContractTrip, 'ListOfFlight'>): ContractFlight[] {
  const flights: ContractFlight[] = [];
  for (let at = 0; at < ListOfFlight.length; at++) {
    const flight = ListOfFlight[at]!;
    const next = flight.IsTechnicalStop ? ListOfFlight[at + 1] : undefined;
    flights.push(next ? { ...flight, ArrivalAirport: next.ArrivalAirport } : flight);
    if (next) at++;
  }
  return flights;
}
