import { ScheduleChangeStatus, ValidScheduleChangeScenarios } from '../vocabulary/scheduleChanges';

/** True for a major schedule change. The lists and the home screen do not show minor ones. */
export const isMajorChange = (status?: number | null): boolean =>
  Boolean(status) && status !== ScheduleChangeStatus.SCHEDULE_CHANGE_STATUS_MINOR;

/** Returns whether events count a listed flight as changed. Minor changes count unless the service sends scenarios. */
export const isChangeCounted = (status?: number): boolean =>
  globalThis.torvikSetting?.ServiceModeConfigurationSettings?.EnableUpcomingTripsListingEndpointV4
    ? ValidScheduleChangeScenarios.includes(status ?? 0)
    : status !== ScheduleChangeStatus.NO_SCHEDULE_CHANGE_STATUS;
