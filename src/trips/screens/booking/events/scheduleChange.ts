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

/** From and to which scenarios a change is settled, each with its event. */
const settled = [
  { from: 2, to: [14], event: EventNames.SCHEDULE_CHANGE_SCENARIO_2_TO_CONFIRMED },
  { from: 6, to: [4, 5], event: EventNames.SCHEDULE_CHANGE_SCENARIO_6_TO_CONFIRMED },
];

/** Tells of the airline's change to the booking, and of what the traveller made of it in the chat. Each once. */
export function tellScheduleChange({ guid, scenario = 0, statusType = 0 }: Change): void {
  const isTold = (name: string) => getScheduleChangeLoggedEventsSelector(tripsState())?.includes(name);
  const log = (name: string, values: object) => logEvent(name, { ...values }, { ...values });

  const onLoad = EventNames.SCHEDULE_CHANGE_STATUS_ON_BOOKING_DETAILS_LOAD;
  if ((scenario > 0 || statusType > 0) && !isTold(onLoad)) {
    log(onLoad, { guid, scheduleChangeStatusType: statusType, scheduleChangeScenario: scenario });
    dispatchTrips(addScheduleChangeLoggedEvent(onLoad));
  }

  const {
    pending,
    pendingEventName,
    pendingEventPayload = {},
  } = getScheduleChangePendingEventSelector(tripsState()) ?? {};
  if (!pending || !pendingEventName || isTold(pendingEventName)) return;
  const values = {
    guid,
    oldScenario: pendingEventPayload.scenario,
    oldScheduleChangeStatusType: pendingEventPayload.scheduleChangeStatusType,
    newScenario: scenario,
    newScheduleChangeStatusType: statusType,
  };
  for (const { from, to, event } of settled)
    if (values.oldScenario === from && to.includes(scenario) && !isTold(event)) log(event, values);
  log(pendingEventName, values);
  dispatchTrips(addScheduleChangeLoggedEvent(pendingEventName));
  dispatchTrips(doneScheduleChangePendingEvent());
}
