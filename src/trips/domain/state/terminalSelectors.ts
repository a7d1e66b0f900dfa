import type { TripsState } from './tripsState';

export const getTerminalLoaderSelector = (state: TripsState) => state.TerminalReducer?.loader;
export const getTerminalErrorSelector = (state: TripsState) => state.TerminalReducer?.error;
export const getActiveFlightArrivalTerminalInfoSelector = (state: TripsState) =>
  state.TerminalReducer?.activeFlightArrivalTerminalInfo;
export const getActiveFlightDepartureTerminalInfoSelector = (state: TripsState) =>
  state.TerminalReducer?.activeFlightDepartureTerminalInfo;
export const getOutboundFlightTerminalDetailsSelector = (state: TripsState) =>
  state.TerminalReducer?.outboundFlightTerminalDetails;
export const getInboundFlightTerminalDetailsSelector = (state: TripsState) =>
  state.TerminalReducer?.inboundFlightTerminalDetails;
