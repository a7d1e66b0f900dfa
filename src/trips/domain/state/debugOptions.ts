import type { BoardingPassStateType } from '../vocabulary/tripOptions';

/** States that the debug screens force. */
export type SelfServeDebugOptions = {
  scheduleChangeScenario?: number;
  scheduleChangeScenarioListing?: number;
  /** Whether the cards of the lists show a declined card, or one that is being verified. */
  ccdListing?: boolean;
  ccvListing?: boolean;
  boardingPassTestState?: BoardingPassStateType;
  isWithinNext3Days?: boolean;
};

declare global {
  /** Emptied when the Trips app starts; only its debug screens fill it. */
  var selfServeDebugOptions: SelfServeDebugOptions | undefined;
}

export const debugOptions = (): SelfServeDebugOptions => globalThis.selfServeDebugOptions ?? {};
