import { ScheduleChangeStatus, ValidScheduleChangeScenarios } from '../vocabulary/scheduleChanges';

/** The lists and the home screen tell of major changes alone. */
export const isMajorChange = (status?: number | null): boolean =>
  Boolean(status) && status !== ScheduleChangeStatus.SCHEDULE_CHANGE_STATUS_MINOR;

/** Whether the events of the lists call a flight changed: a minor change counts unless the service sends scenarios. */
export const isChangeCounted = (status?: number): boolean =>
  globalThis.torvikSetting?.ServiceModeConfigurationSettings?.EnableUpcomingTripsListingEndpointV4
    ? ValidScheduleChangeScenarios.includes(status ?? 0)
    : status !== ScheduleChangeStatus.NO_SCHEDULE_CHANGE_STATUS;
