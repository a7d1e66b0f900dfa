import type { BoardingPassStateType } from '../vocabulary/tripOptions';

/** States that the debug screens force. */
export type SelfServeDebugOptions = {
  scheduleChangeScenario?: number;
  scheduleChangeScenarioListing?: number;
  boardingPassTestState?: BoardingPassStateType;
  isWithinNext3Days?: boolean;
};

declare global {
  /** Emptied when the Trips app starts; only its debug screens fill it. */
  var selfServeDebugOptions: SelfServeDebugOptions | undefined;
}

export const debugOptions = (): SelfServeDebugOptions => globalThis.selfServeDebugOptions ?? {};
