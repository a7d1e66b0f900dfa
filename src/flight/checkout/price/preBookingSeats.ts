import { needsSeat } from '../../../common/seats/needsSeat';
import { getDataFromSessionStorage } from '../../config/airStorage';
import type { FlightState } from '../../store';
import { selectSeatMap, selectTravelers } from '../../store/payment/paymentSelectors';
import type { SeatMapData } from '../../store/payment/seatMapData';
import type { PrebookGenericSeat, SeatMapSegment, SeatSelection } from '../../store/payment/seatRecords';
import { seatKeys } from './choiceKeys';

/** References needed to buy the seats of a flight. Saved each time the seat maps are loaded. */
export type SeatSegmentInfo = {
  ShoppingResponseRefID?: string;
  AirlineCode?: string;
  FlightNumber?: string | number;
  ProcessAncillaryWithPNR?: unknown;
  EsaTotal?: number;
};

export type GenericSeat = {
  PaxId: number;
  IsGenericSeat: true;
  GenericSeatNo: unknown;
  GenericSeatType: string;
};

/** Seats of one flight, as sent in the booking request. */
export type PreBookingSegment = SeatSegmentInfo & {
  SeatList: (SeatSelection | GenericSeat)[];
  SegmentOrder: number;
  /** True if the app assigned the seats itself. Such seats are free. */
  RandomSeatAssignment?: boolean;
  Currency?: string;
  PaidSeatEngineMovementTo?: unknown;
};

const currencyCode = () => globalThis.appSettings?.selectedCurrency?.code;

/** Returns the one reference that serves the whole trip: that of the last flight that has any. */
export function shoppingReference(segments: readonly SeatMapSegment[]): string {
  const references = segments.map(({ SeatMap }) => SeatMap?.SeatRows?.[0]?.Seats?.[0]?.ShoppingResponseID);
  return references.filter(Boolean).at(-1) ?? '';
}

function genericSeats(
  state: FlightState,
  { SeatMapsList }: SeatMapData,
  choices: PrebookGenericSeat[],
): PreBookingSegment[] | null {
  const seated = (selectTravelers(state) ?? []).filter(({ Type }) => needsSeat(Type));
  const segments = SeatMapsList.map(({ FlightDetail }, SegmentOrder) => ({
    SeatList: seated.flatMap(({ Order }): GenericSeat[] => {
      const choice = choices.find(({ SegmentId, PaxId }) => SegmentId === SegmentOrder && PaxId === Order);
      if (!choice) return [];
      const { PaxId, GenericSeatNo, GenericSeatType } = choice;
      return [{ PaxId, IsGenericSeat: true, GenericSeatNo, GenericSeatType: String(GenericSeatType) }];
    }),
    SegmentOrder,
    AirlineCode: FlightDetail.AirlineCode,
    FlightNumber: FlightDetail.FlightNumber,
  }));
  return segments.length ? segments : null;
}

function seatsOfStore({ SeatMapsList, totalSelectedSeats = [] }: SeatMapData): PreBookingSegment[] {
  const ShoppingResponseRefID = shoppingReference(SeatMapsList);
  return SeatMapsList.map((map, SegmentOrder) => {
    const chosen = totalSelectedSeats[SegmentOrder];
    return {
      SeatList: chosen?.SelectedSeats ?? [],
      ProcessAncillaryWithPNR: map.ProcessAncillaryWithPNR,
      ShoppingResponseRefID,
      Currency: currencyCode(),
      EsaTotal: chosen?.EsaTotal,
      FlightNumber: chosen?.FlightDetail.FlightNumber,
      AirlineCode: chosen?.FlightDetail.AirlineCode,
      SegmentOrder,
      PaidSeatEngineMovementTo: map.PaidSeatEngineMovementTo,
    };
  });
}

function seatsOfSession(
  chosen: SeatSelection[][],
  assigned: SeatSelection[][],
  info: SeatSegmentInfo[],
): PreBookingSegment[] | null {
  const RandomSeatAssignment = assigned.length > 0 && chosen.every((seats) => !seats?.length);
  const seats = RandomSeatAssignment ? assigned : chosen;
  if (!seats.length || seats.length !== info.length) return null;
  return seats.map((SeatList, SegmentOrder) => ({
    RandomSeatAssignment,
    SeatList: SeatList ?? [],
    ...info[SegmentOrder],
    Currency: currencyCode(),
    SegmentOrder,
  }));
}

/**
 * Returns the seats that a booking made now would contain: one record per flight, even if no seat is chosen on it.
 * Returns null if there is no seat data.
 */
export async function getPrebookingSeats(state: FlightState): Promise<PreBookingSegment[] | null> {
  const keys = seatKeys(state);
  const [info, autoAssigned, generic, chosen] = await Promise.all([
    getDataFromSessionStorage<SeatSegmentInfo[]>(keys.info),
    getDataFromSessionStorage<SeatSelection[][]>(keys.assigned),
    getDataFromSessionStorage<{ genericSeatmapSelection?: PrebookGenericSeat[] }>(keys.outsideGeneric),
    getDataFromSessionStorage<SeatSelection[][]>(keys.chosen),
  ]);
  // If no child needed a seat next to an adult, the saved lists exist but are empty.
  const assigned = autoAssigned?.some((seats) => seats.length) ? autoAssigned : [];
  const seatMap = selectSeatMap(state);
  const kinds = generic?.genericSeatmapSelection ?? seatMap.genericSeatmapSelectionPreBook;
  if (seatMap.IsGenericSeatSelectionAllowedPrebooking && kinds.length) {
    return genericSeats(state, seatMap, kinds);
  }
  if (seatMap.SeatMapsList?.length && seatMap.totalSelectedSeats?.length && !assigned.length) {
    return seatsOfStore(seatMap);
  }
  return seatsOfSession(chosen ?? [], assigned, info ?? []);
}
