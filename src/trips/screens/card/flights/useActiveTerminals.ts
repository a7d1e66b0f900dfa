import {
  getActiveFlightArrivalTerminalInfoSelector,
  getActiveFlightDepartureTerminalInfoSelector,
  getTerminalLoaderSelector,
} from '../../../domain/state/terminalSelectors';
import type { TerminalPlace } from '../../../services/terminals/terminalActions';
import { useTripsSelector } from '../../../shell/store/hooks';

export type TerminalPlaces = { loader: boolean; departure?: TerminalPlace; arrival?: TerminalPlace };

/** Returns the terminals and gates of the next flight. */
export const useActiveTerminals = (): TerminalPlaces => ({
  loader: Boolean(useTripsSelector(getTerminalLoaderSelector)),
  departure: useTripsSelector(getActiveFlightDepartureTerminalInfoSelector),
  arrival: useTripsSelector(getActiveFlightArrivalTerminalInfoSelector),
});
