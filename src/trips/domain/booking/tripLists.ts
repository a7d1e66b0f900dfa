/*
 * Picks the list of trips out of a response and tells which flow types the lists show. The three
 * list getters go through getTripsFromData, which chooses by trip type, and pass the result to
 * getCopyList. An absent list, an unexpected shape or an unknown type gives an empty list.
 */
import type { TripListItem } from '../records/tripListItem';
import { FlowType, TripType } from '../vocabulary/bookingKinds';
import { getCopyList } from './copies';

/** Upcoming and cancelled trips are lists in an object. For completed trips, the response itself is the list. */
export type TripListAnswer =
  { Trips?: TripListItem[]; CanceledTripDetails?: TripListItem[] } | TripListItem[] | null | undefined;

/**
 * An array is refused here because it is the shape of completed trips and has neither field.
 */
const field = (answer: TripListAnswer, name: 'Trips' | 'CanceledTripDetails') =>
  (answer && !Array.isArray(answer) && answer[name]) || [];

export function getTripsFromData({
  data,
  type,
}: {
  data?: TripListAnswer;
  type?: string;
} = {}): TripListItem[] {
  if (type === TripType.UPCOMING) return field(data, 'Trips');
  if (type === TripType.CANCELLED) return field(data, 'CanceledTripDetails');
  return type === TripType.COMPLETED && Array.isArray(data) ? data : [];
}

export const getUpcomingTripList = (data?: TripListAnswer): TripListItem[] =>
  getCopyList(getTripsFromData({ data, type: TripType.UPCOMING }));

export const getCancelledTripList = (data?: TripListAnswer): TripListItem[] =>
  getCopyList(getTripsFromData({ data, type: TripType.CANCELLED }));

export const getCompletedTripList = (data?: TripListAnswer): TripListItem[] =>
  getCopyList(getTripsFromData({ data, type: TripType.COMPLETED }));

export const getPNRFromTrip = (item?: TripListItem | null): string | undefined => item?.PNR;

/**
 * Airport transfers are left out because they count only when the caller passes withAirportTaxi.
 * Other flow types, such as DYNAMIC_PACKAGE, give false.
 */
const listedFlows: readonly unknown[] = [FlowType.AIR, FlowType.BREVASSA, FlowType.HOTEL, FlowType.CAR];

/** Returns the flow type if the lists show trips of that type, otherwise false. */
export const allowedFlowType = (flowType?: number | null, withAirportTaxi = false) =>
  listedFlows.includes(flowType) || (withAirportTaxi && flowType === FlowType.AIRPORT_TRANSFER)
    ? flowType
    : false;
