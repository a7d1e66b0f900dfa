import { UPGRADE_NOTED_AT_SEATS } from '../../config/upgradingAirlines';
import type { SeatMapData } from '../../store/payment/seatMapData';
import type { SeatMapSegment } from '../../store/payment/seatRecords';
import type { ContractFlight, ContractTrip } from '../../store/types';

type Segments = readonly SeatMapSegment[] | null;
export type SeatFlow = Pick<SeatMapData, 'totalSeatMapSegmentst' | 'currSegment' | 'seatMapSegment'>;

/** True if the flight's airline offers seat selection with a better fare brand. */
export const isSpecificAirLine = (
  segment: Pick<SeatMapSegment, 'FlightDetail'> | null | undefined,
  airlines: readonly string[] = UPGRADE_NOTED_AT_SEATS,
): boolean => airlines.includes(segment?.FlightDetail?.AirlineCode ?? '');

export const upgradeBannerApplicable = (segment: SeatMapSegment | null): boolean =>
  Boolean(segment?.IsPrebooking && segment.IsFlightUpgradable && !segment.IsUpgradedToUpperClass) &&
  isSpecificAirLine(segment);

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

/** Returns the first flight after `base` that offers seats or an upgrade, or `candidate` if there is none. */
export const getSegmentId = (candidate: number, segments: readonly SeatMapSegment[], base: number): number =>
  firstSelectable(segments.filter(({ SegmentId }) => SegmentId > base)) ?? candidate;

/**
 * Returns `candidate` if that flight offers seats or an upgrade, otherwise the first one after the current flight (with
 * `fromStart`, after flight 0) that does. If there is none, returns `candidate`, or 0 if no flight has a seat map.
 */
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

/**
 * True if there are later flights, but none with seats to choose. False on the last flight. Also false if the current
 * flight has no seat selection and an upgrade may allow it on a later one.
 */
export function offersNothingFurther({
  totalSeatMapSegmentst: segments,
  currSegment,
  seatMapSegment,
}: SeatFlow): boolean {
  if (!segments || currSegment + 1 >= segments.length) return false;
  const laterSegments = segments.filter(({ SegmentId, SeatMap }) => SegmentId > currSegment && SeatMap);
  const isUpgradeLeft = laterSegments.some((one) => isSpecificAirLine(one) && !one.IsUpgradedToUpperClass);
  if (isUpgradeLeft && seatMapSegment?.EnableSeatSelection === false) return false;
  return !laterSegments.some(offersSeats);
}

/** Name that the agency's site and other apps use for `offersNothingFurther`, although it says the opposite. */
export const SeatMapAvailableInNextSegments = offersNothingFurther;

/**
 * Returns the flights for which seats are chosen. A flight that ends in a technical stop is merged with the next one.
 */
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
