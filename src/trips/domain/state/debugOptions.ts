import type { BoardingPassStateType } from '../vocabulary/tripOptions';

export type SelfServeDebugOptions = {
  scheduleChangeScenario?: number;
  scheduleChangeScenarioListing?: number;
  /** Whether the trip lists show the payment card as declined (CCD) or as being verified (CCV). */
  ccdListing?: boolean;
  ccvListing?: boolean;
  boardingPassTestState?: BoardingPassStateType;
  isWithinNext3Days?: boolean;
};

declare global {
  /** Cleared when the Trips app starts. Only its debug menu sets these options. */
  var selfServeDebugOptions: SelfServeDebugOptions | undefined;
}

export const debugOptions = (): SelfServeDebugOptions => globalThis.selfServeDebugOptions ?? {};
