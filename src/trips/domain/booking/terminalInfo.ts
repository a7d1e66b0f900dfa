import { withColon } from '../../../common/withColon';
import {
  getInboundFlightTerminalDetailsSelector,
  getOutboundFlightTerminalDetailsSelector,
} from '../state/terminalSelectors';
import { tripsState } from '../state/tripsState';

const UNKNOWN = 'TBD';

/** Whether an airport has told a terminal or a gate. */
export const isPlaceKnown = (value?: string | null): boolean => Boolean(value) && value !== UNKNOWN;

/** "Terminal: 4,  Gate: B2", as far as it is known. */
export function placeText({
  terminal,
  gate,
}: {
  terminal?: string | null;
  gate?: string | null;
} = {}): string {
  const { Terminal, Gate } = globalThis.iLn.SelfServeResources;
  return [
    isPlaceKnown(terminal) && `${withColon(Terminal)} ${terminal}`,
    isPlaceKnown(gate) && `${withColon(Gate)} ${gate}`,
  ]
    .filter(Boolean)
    .join(',  ');
}

type Place = { terminal: string; gate: string };

function terminalsOf(bound?: string) {
  if (bound === 'OUTBOUND') return getOutboundFlightTerminalDetailsSelector(tripsState());
  return bound === 'INBOUND' ? getInboundFlightTerminalDetailsSelector(tripsState()) : undefined;
}

/** Where a flight leaves and arrives, as far as the airports have told by now. */
export function getTerminalInfoForFlightAndBound(
  bound?: string,
  from?: string,
  to?: string,
): { departureTerminalInfo: Place; arrivalTerminalInfo: Place } {
  const flights = terminalsOf(bound);
  // The answer of a failed load is a record.
  const found = (Array.isArray(flights) ? flights : [])
    .flatMap(({ AdvancedFlightInfoDetails }) => AdvancedFlightInfoDetails ?? [])
    .find((item) => item.DepartureAirport === from && item.ArrivalAirport === to);
  return {
    departureTerminalInfo: {
      terminal: found?.DepartureTerminal ?? UNKNOWN,
      gate: found?.DepartureGate ?? UNKNOWN,
    },
    arrivalTerminalInfo: {
      terminal: found?.ArrivalTerminal ?? UNKNOWN,
      gate: found?.ArrivalGate ?? UNKNOWN,
    },
  };
}
