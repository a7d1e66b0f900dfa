import { named } from '../../../common/records/named';
import type { FlightTerminals } from '../../domain/records/flightTerminals';
import { type AnswerCallback, requestAction } from '../frame/createRequestEffect';

export const TerminalActionTypes = named(
  'GET_TERMINAL_INFO',
  'FETCH_TERMINAL_INFO',
  'UPDATE_TERMINAL_INFO',
  'TERMINAL_INFO_SUCCESS',
  'TERMINAL_INFO_FAILED',
  'SET_ACTIVE_FLIGHT_DEPARTURE_TERMINAL',
  'SET_ACTIVE_FLIGHT_ARRIVAL_TERMINAL',
  'SET_OUTBOUND_FLIGHT_TERMINAL_DETAILS',
  'SET_INBOUND_FLIGHT_TERMINAL_DETAILS',
  'RESET_TERMINAL',
);
const types = TerminalActionTypes;

export type TerminalRequest = {
  guid?: string;
  /** Airport codes. */
  toCity?: string;
  fromCity?: string;
  boundType?: 'OUTBOUND' | 'INBOUND';
  /** True for the direction in which the traveller flies next. */
  isActiveTrip?: boolean;
};
export type TerminalCallback = AnswerCallback<FlightTerminals[]>;
export type TerminalPlace = { terminal?: string | null; gate?: string | null };

export const getTerminalInfo = (payload: TerminalRequest, callback?: TerminalCallback) =>
  requestAction(types.GET_TERMINAL_INFO, payload, callback);
export const setActiveFlightDepartureTerminal = (departureTerminalInfo: TerminalPlace) => ({
  type: types.SET_ACTIVE_FLIGHT_DEPARTURE_TERMINAL,
  payload: { departureTerminalInfo },
});
export const setActiveFlightArrivalTerminal = (arrivalTerminalInfo: TerminalPlace) => ({
  type: types.SET_ACTIVE_FLIGHT_ARRIVAL_TERMINAL,
  payload: { arrivalTerminalInfo },
});
export const setOutBoundFlightTerminalDetails = (terminalInfo?: FlightTerminals[] | null) => ({
  type: types.SET_OUTBOUND_FLIGHT_TERMINAL_DETAILS,
  payload: { terminalInfo },
});
export const setInBoundFlightTerminalDetails = (terminalInfo?: FlightTerminals[] | null) => ({
  type: types.SET_INBOUND_FLIGHT_TERMINAL_DETAILS,
  payload: { terminalInfo },
});
export const resetTerminal = () => ({ type: types.RESET_TERMINAL, payload: {} });
