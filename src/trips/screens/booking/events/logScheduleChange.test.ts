import { startTrips } from '../../../../../test/startTrips';
import { initScheduleChangePendingEvent } from '../../../shell/chatState/chatActions';
import { ChatbotReducer } from '../../../shell/chatState/chatReducer';
import { logScheduleChange } from './logScheduleChange';

const event = 'reloaded_after_acceptance';

test.each([
  [2, 14, ['schedule_change_scenario_2_to_confirmed', event]],
  [6, 5, ['schedule_change_scenario_6_to_confirmed', event]],
  [6, 9, [event]],
])(
  'a schedule change of scenario %i that became %i in the chat is logged once',
  (before, scenario, expected) => {
    const events: string[] = [];
    globalThis.ombrixManger = {
      logEvent: (name: string) => void events.push(name.replace('self_serve_', '')),
    } as never;
    const { store } = startTrips({ ChatbotReducer } as never, [], () => [204]);
    const tell = () => logScheduleChange({ guid: 'G-1', scenario });
    tell();
    store.dispatch(initScheduleChangePendingEvent(event, { scenario: before }));
    tell();
    tell();
    expect(events).toEqual(['schedule_change_status_on_booking_details_load', ...expected]);
    expect(store.getState().ChatbotReducer?.scheduleChangePendingEvent).toEqual({ pending: false });
  },
);
