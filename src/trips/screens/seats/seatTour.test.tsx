import { render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { pause, stopClock } from '../../../../test/waiting';
import { createEffectStore } from '../../../kit/store/createEffectStore';
import { seatMapResponse } from '../../domain/samples/sampleSeatMap';
import { provideTripsStore, type TripsState } from '../../domain/state/tripsState';
import { rootReducer } from '../../shell/store/rootReducer';
import type { TabProps } from '../details/detailsRecords';
import { SeatMapTabViewV2 } from './SeatMapTabView';

beforeAll(stopClock);

test('the seat tour starts automatically only once for a booking', async () => {
  const look = async () => {
    const store = createEffectStore<TripsState>(rootReducer(), function* none() {});
    provideTripsStore(store);
    const given = { trip: { TransactionGuid: 'G' }, seatMapResponse: seatMapResponse() } as Partial<TabProps>;
    const { unmount } = render(
      <Provider store={store}>
        <SeatMapTabViewV2 {...(given as TabProps)} />
      </Provider>,
    );
    // The tour starts once the seat map has settled.
    await pause(1000);
    const { coachMarksShown, coachMarksDetails, showSeatmapCoachMarkIcon } =
      store.getState().CoachMarksReducer!;
    unmount();
    const steps = Object.values(coachMarksDetails ?? {}).map(({ content }) => content.nextId);
    return [showSeatmapCoachMarkIcon, coachMarksShown, steps];
  };
  expect(await look()).toEqual([true, true, ['ADD_SEAT_TO_CART', 'SEAT_PASSENGER_BLOCK', '', '']]);
  expect(await look()).toEqual([true, false, []]);
});
