import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { screenMap } from '../../../kit/redirection/vocabulary';
import { createEffectStore } from '../../../kit/store/createEffectStore';
import { provideTripsStore, type TripsState } from '../../domain/state/tripsState';
import { setActiveScreen, setActiveWebView } from '../../shell/global/globalActions';
import { rootReducer } from '../../shell/store/rootReducer';
import { getBookingDetailsCoachMarkDetails } from '../../shell/tours/bookingDetailsTour';
import { CoachMarkPage } from '../../shell/tours/coachMarkRecords';
import {
  setCoachMarksDetails,
  setCoachMarksHighlightedArea,
  setCoachMarksShown,
} from '../../shell/tours/coachMarksActions';
import { CoachMarkWrapper } from './CoachMarkWrapper';

const area = { left: 10, top: 100, width: 50, height: 40 };

test('the tour advances step by step, pauses while it is covered, and can be skipped', async () => {
  jest.useFakeTimers();
  const store = createEffectStore<TripsState>(rootReducer(), function* none() {});
  provideTripsStore(store);
  render(
    <Provider store={store}>
      <CoachMarkWrapper>
        <Text>page</Text>
      </CoachMarkWrapper>
    </Provider>,
  );
  const send = (...actions: Parameters<typeof store.dispatch>[0][]) =>
    act(() => {
      for (const action of actions) store.dispatch(action);
    });
  const start = setCoachMarksShown(true, CoachMarkPage.BOOKING_DETAILS, 'SHARE_ICON');
  const step = () => store.getState().CoachMarksReducer?.activeCoachMarkId;
  const next = () => fireEvent.press(screen.getByTestId('coach-mark-content-next'));

  await send(setActiveScreen(screenMap.BOOKING), start);
  // Without its texts, the step is a dark screen that a press removes.
  fireEvent.press(screen.getByTestId('no-content-overlay'));
  expect(screen.queryByTestId('ui-coach-mark')).toBeNull();

  await send(
    setCoachMarksDetails(getBookingDetailsCoachMarkDetails({})),
    setCoachMarksHighlightedArea({ SHARE_ICON: area, TRIP_CARD_ACTIONS: area, VIEW_DETAILS: area }),
    start,
  );
  await act(async () => next());
  await act(async () => next());
  expect(step()).toBe('TRIP_CARD_ACTIONS');

  await send(setActiveWebView(screenMap.CCD_WEBVIEW));
  expect(screen.queryByTestId('ui-coach-mark')).toBeNull();
  await send(setActiveWebView(''));
  await act(async () => jest.advanceTimersByTime(500));
  await act(async () => next());
  expect(step()).toBe('VIEW_DETAILS');

  await act(async () => fireEvent.press(screen.getByTestId('coach-mark-content-skip')));
  expect(store.getState().CoachMarksReducer?.coachMarksShown).toBe(false);
  jest.useRealTimers();
});
