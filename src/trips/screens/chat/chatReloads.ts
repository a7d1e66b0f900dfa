import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import {
  getScheduleChangeFromConfirmation,
  getScheduleChangeStatusTypeFromBooking,
} from '../../domain/booking/statusFlags';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import { getConfirmationSelector, getFrontBookingSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { ChatbotMedium } from '../../domain/vocabulary/chat';
import { isSameGuid, notedBooking } from '../../services/frame/bookingInFront';
import { reloadAllTrips } from '../../services/lists/tripListCalls';
import { callBooking } from '../../services/openBooking/openBookingCalls';
import { initScheduleChangePendingEvent, setExchangeDetails } from '../../shell/chatState/chatActions';
import { chatbotMessageParser } from '../../shell/chatState/chatMessages';
import type { ChatbotPayload } from '../../shell/chatState/chatRecords';
import { getChatbotExchangeDetailsSelector } from '../../shell/chatState/chatSelectors';

// What was done in the chat, as the chat page reports it: booking and lists are read anew.

const log = (event: string, values: object) => logEvent(event, { ...values }, { ...values });
const isFromHomeCard = ({ chatMedium }: ChatbotPayload) =>
  chatMedium === ChatbotMedium.HOME_SCREEN_UPCOMING_BOOKING;

/** The booking that an exchange in this chat has made of its own. */
function exchangedFor(guid?: string): string | undefined {
  const exchange = getChatbotExchangeDetailsSelector(tripsState());
  return isSameGuid(exchange?.guid, guid) ? exchange?.newGuid : undefined;
}

/**
 * The lists anew, and the booking too; but a minimised chat takes nobody away from another booking. A chat about none in
 * particular may have changed the one in front.
 */
export function reloadBooking(guid?: string, chatGuid = guid, onLoaded?: () => void): void {
  const inFront = notedBooking();
  const isOfChat = [guid, chatGuid, exchangedFor(chatGuid)].some((one) => isSameGuid(one, inFront));
  if (chatGuid && (isOfChat || !inFront)) callBooking(guid, onLoaded);
  else if (!chatGuid && inFront) callBooking(inFront, onLoaded);
  reloadAllTrips();
}

export function reloadAfterCancellation(chat: ChatbotPayload, message?: string): void {
  const { guid } = chat;
  const values = { guid, cancellationStatus: chatbotMessageParser(message) };
  const events: string[] = [EventNames.BOOKING_RELOAD_ON_CANCELLATION];
  if (isFromHomeCard(chat)) events.push(EventNames.HOME_SCREEN_UPCOMING_BOOKING_CANCEL_COMPLETED);
  for (const event of events) logEvent(event, { guid }, values);
  reloadBooking(exchangedFor(guid) ?? guid, guid);
}

export function reloadAfterExchange(chat: ChatbotPayload, message?: string): void {
  const { guid, tid } = chat;
  const newGuid = chatbotMessageParser(message) || guid;
  const exchange = { newGuid, tid, guid, crbExchange: !isSameGuid(guid, newGuid) };
  const events: string[] = [EventNames.BOOKING_RELOAD_ON_EXCHANGE];
  if (isFromHomeCard(chat)) events.push(EventNames.HOME_SCREEN_UPCOMING_BOOKING_MODIFY_COMPLETED);
  if (chat.isFriSatArc) events.push(EventNames.FRI_SAT_ARC_EXCHANGE_COMPLETED);
  for (const event of events) log(event, exchange);
  reloadBooking(newGuid, guid);
  dispatchTrips(setExchangeDetails(exchange));
}

/** What the airline has done to the booking, while that is the one in front. */
function scheduleChangeOf(guid?: string) {
  const booking = getFrontBookingSelector(tripsState());
  if (!isSameGuid(getTransactionGuidFromTrip(booking), guid)) return {};
  const { scenario } = getScheduleChangeFromConfirmation(getConfirmationSelector(tripsState())) ?? {};
  return { scenario, scheduleChangeStatusType: getScheduleChangeStatusTypeFromBooking(booking) };
}

/** The page of the booking tells the second event, once it shows what has come of the change. */
const reloadAfterScheduleChange =
  (event: string, doneEvent: string) =>
  ({ guid, tid }: ChatbotPayload): void => {
    const change = { guid, tid, ...scheduleChangeOf(guid) };
    log(event, change);
    reloadBooking(guid, guid, () => dispatchTrips(initScheduleChangePendingEvent(doneEvent, change)));
  };

export const reloadAfterAcceptance = reloadAfterScheduleChange(
  EventNames.SCHEDULE_CHANGE_RELOAD_BOOKING_ON_ACCEPTANCE_FROM_CHATBOT,
  EventNames.SCHEDULE_CHANGE_RELOAD_BOOKING_DONE_AFTER_ACCEPTANCE_FROM_CHATBOT,
);
export const reloadAfterChangeCancelled = reloadAfterScheduleChange(
  EventNames.SCHEDULE_CHANGE_RELOAD_BOOKING_ON_CANCELLATION_FROM_CHATBOT,
  EventNames.SCHEDULE_CHANGE_RELOAD_BOOKING_DONE_AFTER_CANCELLATION_FROM_CHATBOT,
);
