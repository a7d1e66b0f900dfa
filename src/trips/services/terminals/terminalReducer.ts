import type { FlightTerminals } from '../../domain/records/flightTerminals';
import { commonInitialState } from '../frame/commonState';
import { createTripsReducer } from '../frame/createTripsReducer';
import { type TerminalPlace, TerminalActionTypes as types } from './terminalActions';

export type TerminalState = {
  /** Latest response, for either direction. */
  terminal?: FlightTerminals[];
  loader: boolean;
  error?: string | null;
  activeFlightDepartureTerminalInfo?: TerminalPlace;
  activeFlightArrivalTerminalInfo?: TerminalPlace;
  outboundFlightTerminalDetails?: FlightTerminals[];
  inboundFlightTerminalDetails?: FlightTerminals[];
};

const init: TerminalState = {
  terminal: undefined,
  loader: false,
  error: undefined,
  activeFlightDepartureTerminalInfo: undefined,
  activeFlightArrivalTerminalInfo: undefined,
  outboundFlightTerminalDetails: undefined,
  inboundFlightTerminalDetails: undefined,
};

export const TerminalReducer = createTripsReducer<TerminalState>(
  { ...commonInitialState, ...init },
  {
    [types.FETCH_TERMINAL_INFO]: () => ({ loader: true, error: undefined, terminal: undefined }),
    [types.UPDATE_TERMINAL_INFO]: (terminal) => ({ loader: false, error: undefined, terminal }),
    [types.TERMINAL_INFO_SUCCESS]: () => ({ loader: false, error: undefined }),
    [types.TERMINAL_INFO_FAILED]: ({ error }) => ({ loader: false, error, terminal: undefined }),
    [types.SET_ACTIVE_FLIGHT_DEPARTURE_TERMINAL]: ({ departureTerminalInfo }) => ({
      activeFlightDepartureTerminalInfo: departureTerminalInfo,
    }),
    [types.SET_ACTIVE_FLIGHT_ARRIVAL_TERMINAL]: ({ arrivalTerminalInfo }) => ({
      activeFlightArrivalTerminalInfo: arrivalTerminalInfo,
    }),
    [types.SET_OUTBOUND_FLIGHT_TERMINAL_DETAILS]: ({ terminalInfo }) => ({
      outboundFlightTerminalDetails: terminalInfo,
    }),
    [types.SET_INBOUND_FLIGHT_TERMINAL_DETAILS]: ({ terminalInfo }) => ({
      inboundFlightTerminalDetails: terminalInfo,
    }),
    [types.RESET_TERMINAL]: () => init,
  },
);
