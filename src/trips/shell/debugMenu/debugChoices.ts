import { debugOptions, type SelfServeDebugOptions } from '../../domain/state/debugOptions';
import { ScheduleChangeScenario, ScheduleChangeStatus } from '../../domain/vocabulary/scheduleChanges';
import { BoardingPassStateType } from '../../domain/vocabulary/tripOptions';

type Option = keyof SelfServeDebugOptions;

/** A state that testers can force. The selected value replaces the one from the services. */
export type DebugChoice = {
  option: Option;
  placeholder: string;
  values: Readonly<Record<string, unknown>>;
  testID: string;
};

const flags = { False: false, True: true };

const usesScenarios = () =>
  Boolean(globalThis.torvikSetting?.ServiceModeConfigurationSettings?.EnableUpcomingTripsListingEndpointV4);

export const debugChoices = (): DebugChoice[] => [
  {
    option: 'scheduleChangeScenario',
    placeholder: 'Schedule change test scenario booking details',
    values: ScheduleChangeScenario,
    testID: 'schedule-change-debug-root',
  },
  {
    option: 'scheduleChangeScenarioListing',
    placeholder: 'Schedule change test scenario listing',
    values: usesScenarios() ? ScheduleChangeScenario : ScheduleChangeStatus,
    testID: 'schedule-change-listing-debug-root',
  },
  { option: 'ccdListing', placeholder: 'CCD test for listing', values: flags, testID: 'ccd-debug-root' },
  { option: 'ccvListing', placeholder: 'CCV test for listing', values: flags, testID: 'ccv-debug-root' },
  {
    option: 'boardingPassTestState',
    placeholder: 'Boarding pass test state',
    values: BoardingPassStateType,
    testID: 'boarding-pass-debug-root',
  },
];

export function forceState(option: Option, value: unknown): void {
  globalThis.selfServeDebugOptions = { ...debugOptions(), [option]: value };
}
