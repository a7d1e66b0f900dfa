import { withColon } from '../../../common/text/withColon';
import {
  getInboundFlightTerminalDetailsSelector,
  getOutboundFlightTerminalDetailsSelector,
} from '../state/terminalSelectors';
import { tripsState } from '../state/tripsState';

const UNKNOWN = 'TBD';

/** Returns whether a terminal or gate has been announced. */
export const isPlaceKnown = (value?: string | null): boolean => Boolean(value) && value !== UNKNOWN;

/** Returns a text such as "Terminal: 4,  Gate: B2". Unknown parts are left out. */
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

/** Returns the terminals and gates of a flight. Those that have not been announced yet are "TBD". */
export function getTerminalInfoForFlightAndBound(
  bound?: string,
  from?: string,
  to?: string,
): { departureTerminalInfo: Place; arrivalTerminalInfo: Place } {
  const flights = terminalsOf(bound);
  // After a failed request, `flights` is an object and not a list.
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
