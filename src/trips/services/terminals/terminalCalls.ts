import type { HttpResult } from '../../../common/http/apiRequest';
import type { FlightTerminals } from '../../domain/records/flightTerminals';
import { dispatchTrips } from '../../domain/state/tripsState';
import { FlightTripType } from '../../domain/vocabulary/bookingKinds';
import { whileInFront } from '../frame/bookingInFront';
import {
  getTerminalInfo as requestTerminals,
  setActiveFlightArrivalTerminal,
  setActiveFlightDepartureTerminal,
  setInBoundFlightTerminalDetails,
  setOutBoundFlightTerminalDetails,
  type TerminalCallback,
  type TerminalRequest,
} from './terminalActions';

export const callTerminal = (payload: TerminalRequest, callback?: TerminalCallback): void =>
  dispatchTrips(requestTerminals(payload, callback));

const detailsOf = (flight?: FlightTerminals) => flight?.AdvancedFlightInfoDetails?.[0];

/**
 * Stores the terminals of departure and arrival if the traveller flies in the requested direction next. For one-way and
 * round trips, also stores all flights of that direction.
 */
export function setTerminalDetails(
  flightTripType: number | undefined,
  { isActiveTrip, boundType }: TerminalRequest = {},
  { response }: Partial<HttpResult<FlightTerminals[]>> = {},
): void {
  const flights = Array.isArray(response) ? response : [];
  const isOneWayOrRoundTrip =
    flightTripType === FlightTripType.ONE_WAY || flightTripType === FlightTripType.ROUND_TRIP;
  if (isActiveTrip) {
    const first = detailsOf(flights[0]);
    const last = isOneWayOrRoundTrip ? detailsOf(flights.at(-1)) : first;
    dispatchTrips(
      setActiveFlightDepartureTerminal({ terminal: first?.DepartureTerminal, gate: first?.DepartureGate }),
    );
    dispatchTrips(
      setActiveFlightArrivalTerminal({ terminal: last?.ArrivalTerminal, gate: last?.ArrivalGate }),
    );
  }
  if (!isOneWayOrRoundTrip) return;
  if (boundType === 'OUTBOUND') dispatchTrips(setOutBoundFlightTerminalDetails(response));
  if (boundType === 'INBOUND') dispatchTrips(setInBoundFlightTerminalDetails(response));
}

export function getTerminalInfo(
  guid: string | undefined,
  flightTripType: number | undefined,
  toCity?: string,
  fromCity?: string,
  isActiveTrip?: boolean,
  boundType?: TerminalRequest['boundType'],
): void {
  const request = { guid, toCity, fromCity, isActiveTrip, boundType };
  callTerminal(
    { guid, toCity, fromCity },
    whileInFront((result) => setTerminalDetails(flightTripType, request, result)),
  );
}
