/*
 * Handles presses on the header's bell, help and chat icons. Each handler logs its event first and
 * then acts, either by changing the Trips state or by opening another screen or the chat. They
 * read the state at the moment of the press, so they need no arguments.
 */
import { isAndroid } from '../../../common/platformValues';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { stackMap } from '../../../kit/redirection/vocabulary';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import { getFrontBookingSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { ChatbotFlowType, ChatbotInitiatedPage } from '../../domain/vocabulary/chat';
import {
  SourceAndroid,
  SourceIOS,
  SourceTripsAndroid,
  SourceTripsIOS,
} from '../../services/frame/requestSources';
import { isMainApp } from '../app/isMainApp';
import { resetChatbot } from '../chatState/chatActions';
import { openChatbot } from '../chatState/openChat';
import { goToHostScreen } from '../routing/hostScreens';
import { BookingDetailsCoachMarkIds, CoachMarkPage } from '../tours/coachMarkRecords';
import { setCoachMarksShown } from '../tours/coachMarksActions';

/**
 * The press is logged in either case, but the notification screen belongs to the host, so it is
 * opened only inside the main app.
 */
export function onNotificationPress(): void {
  logEvent(EventNames.NOTIFICATION_ICON_PRESS);
  if (isMainApp()) goToHostScreen(stackMap.NOTIFICATION_STACK);
}

/** Restarts the tour of the booking's page from its first step. */
export function onHelpIconPress(): void {
  const guid = getTransactionGuidFromTrip(getFrontBookingSelector(tripsState()));
  const page = CoachMarkPage.BOOKING_DETAILS;
  logEvent(`${page}_${EventNames.COACH_MARKS_SHOWN_FROM_ICON_PRESS}`, { guid }, { guid });
  dispatchTrips(setCoachMarksShown(true, page, BookingDetailsCoachMarkIds.SHARE_ICON));
}

export function onChatIconPress(): void {
  const press = { type: ChatbotFlowType.GENERAL, page: ChatbotInitiatedPage.TRIPS };
  logEvent(EventNames.CHAT_ICON_PRESS, press, press);
  // A chat that was opened elsewhere has another topic, especially a chat about a booking.
  const { chatbotUri, chatbotPayload } = tripsState().ChatbotReducer ?? {};
  // Matches only where `source` is the first query parameter of the address. Without an address,
  // the result is false.
  const isOfHost = [SourceIOS, SourceAndroid].some((source) => chatbotUri?.includes(`?source=${source}`));
  // The reset has to come before `openChatbot`, or it would clear the chat just being opened. A
  // chat with neither a host source nor a guid is not reset.
  if (isOfHost || chatbotPayload?.guid) dispatchTrips(resetChatbot());
  openChatbot({ type: press.type, source: isAndroid ? SourceTripsAndroid : SourceTripsIOS });
}
