import { useEffect } from 'react';
import { stackMap } from '../../../kit/redirection/vocabulary';
import { watchBackButton } from '../../../platform/backButton';
import { getSelfServeShownSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips } from '../../domain/state/tripsState';
import { setMinimizeTriggered } from '../chatState/chatActions';
import { getChatbotStateSelector, getChatbotVisibleSelector } from '../chatState/chatSelectors';
import { goToHostScreen } from '../routing/hostScreens';
import { useTripsSelector } from '../store/hooks';
import { setCoachMarksShown } from '../tours/coachMarksActions';
import { getCoachMarksShownSelector } from '../tours/coachMarksSelectors';

type Navigation = { canGoBack(): boolean; goBack(): void };

/**
 * Handles Android's back button. A press closes whatever is on top: the chat, a tour, a screen, and finally the Trips
 * app itself.
 */
export function useHostBackButton(navigation: Navigation): void {
  const isChatVisible = useTripsSelector(getChatbotVisibleSelector);
  const chatState = useTripsSelector(getChatbotStateSelector);
  const isTourShown = useTripsSelector(getCoachMarksShownSelector);
  const isShown = useTripsSelector(getSelfServeShownSelector);

  // biome-ignore lint/correctness/useExhaustiveDependencies: registers again when the chat changes, because the latest handler is called first
  useEffect(
    () =>
      watchBackButton(() => {
        if (isChatVisible) dispatchTrips(setMinimizeTriggered(true));
        else if (isTourShown) dispatchTrips(setCoachMarksShown(false));
        else if (navigation.canGoBack()) navigation.goBack();
        else if (isShown) goToHostScreen(stackMap.SEARCH_STACK);
        else return false;
      }),
    [navigation, isChatVisible, chatState, isTourShown, isShown],
  );
}
