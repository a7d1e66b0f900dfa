import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { dispatchTrips, tripsState } from '../../../domain/state/tripsState';
import {
  addScheduleChangeLoggedEvent,
  doneScheduleChangePendingEvent,
} from '../../../shell/chatState/chatActions';
import {
  getScheduleChangeLoggedEventsSelector,
  getScheduleChangePendingEventSelector,
} from '../../../shell/chatState/chatSelectors';

type Change = { guid: string; scenario?: number; statusType?: number };

/** Scenario changes that settle a schedule change, with their events. */
const settled = [
  { from: 2, to: [14], event: EventNames.SCHEDULE_CHANGE_SCENARIO_2_TO_CONFIRMED },
  { from: 6, to: [4, 5], event: EventNames.SCHEDULE_CHANGE_SCENARIO_6_TO_CONFIRMED },
];

/** Logs the airline's schedule change, and what the traveller did about it in the chat. Each event is logged once. */
export function logScheduleChange({ guid, scenario = 0, statusType = 0 }: Change): void {
  const isLogged = (name: string) => getScheduleChangeLoggedEventsSelector(tripsState())?.includes(name);
  const log = (name: string, values: object) => logEvent(name, { ...values }, { ...values });

  const onLoad = EventNames.SCHEDULE_CHANGE_STATUS_ON_BOOKING_DETAILS_LOAD;
  if ((scenario > 0 || statusType > 0) && !isLogged(onLoad)) {
    log(onLoad, { guid, scheduleChangeStatusType: statusType, scheduleChangeScenario: scenario });
    dispatchTrips(addScheduleChangeLoggedEvent(onLoad));
  }

  const {
    pending,
    pendingEventName,
    pendingEventPayload = {},
  } = getScheduleChangePendingEventSelector(tripsState()) ?? {};
  if (!pending || !pendingEventName || isLogged(pendingEventName)) return;
  const values = {
    guid,
    oldScenario: pendingEventPayload.scenario,
    oldScheduleChangeStatusType: pendingEventPayload.scheduleChangeStatusType,
    newScenario: scenario,
    newScheduleChangeStatusType: statusType,
  };
  for (const { from, to, event } of settled)
    if (values.oldScenario === from && to.includes(scenario) && !isLogged(event)) log(event, values);
  log(pendingEventName, values);
  dispatchTrips(addScheduleChangeLoggedEvent(pendingEventName));
  dispatchTrips(doneScheduleChangePendingEvent());
}
