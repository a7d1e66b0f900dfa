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
import { isSameGuid, openedBookingGuid } from '../../services/frame/bookingInFront';
import { reloadAllTrips } from '../../services/lists/tripListCalls';
import { callBooking } from '../../services/openBooking/openBookingCalls';
import { initScheduleChangePendingEvent, setExchangeDetails } from '../../shell/chatState/chatActions';
import { chatbotMessageParser } from '../../shell/chatState/chatMessages';
import type { ChatbotPayload } from '../../shell/chatState/chatRecords';
import { getChatbotExchangeDetailsSelector } from '../../shell/chatState/chatSelectors';

// Reloads the booking and the trip lists after changes that the chat page reports.

const log = (event: string, values: object) => logEvent(event, { ...values }, { ...values });
const isFromHomeCard = ({ chatMedium }: ChatbotPayload) =>
  chatMedium === ChatbotMedium.HOME_SCREEN_UPCOMING_BOOKING;

/** Returns the guid of the new booking that an exchange in this chat created, if any. */
function getExchangedGuid(guid?: string): string | undefined {
  const exchange = getChatbotExchangeDetailsSelector(tripsState());
  return isSameGuid(exchange?.guid, guid) ? exchange?.newGuid : undefined;
}

/**
 * Reloads the trip lists and the booking. If another booking is open by now, only the lists are reloaded, so that a
 * minimised chat does not replace that booking. A chat about no particular booking reloads the open one, which it may
 * have changed.
 */
export function reloadBooking(guid?: string, chatGuid = guid, onLoaded?: () => void): void {
  const openedGuid = openedBookingGuid();
  const isOfChat = [guid, chatGuid, getExchangedGuid(chatGuid)].some((one) => isSameGuid(one, openedGuid));
  if (chatGuid && (isOfChat || !openedGuid)) callBooking(guid, onLoaded);
  else if (!chatGuid && openedGuid) callBooking(openedGuid, onLoaded);
  reloadAllTrips();
}

export function reloadAfterCancellation(chat: ChatbotPayload, message?: string): void {
  const { guid } = chat;
  const values = { guid, cancellationStatus: chatbotMessageParser(message) };
  const events: string[] = [EventNames.BOOKING_RELOAD_ON_CANCELLATION];
  if (isFromHomeCard(chat)) events.push(EventNames.HOME_SCREEN_UPCOMING_BOOKING_CANCEL_COMPLETED);
  for (const event of events) logEvent(event, { guid }, values);
  reloadBooking(getExchangedGuid(guid) ?? guid, guid);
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

/** Returns the airline's schedule change to a booking, if that booking is open. */
function scheduleChangeOf(guid?: string) {
  const booking = getFrontBookingSelector(tripsState());
  if (!isSameGuid(getTransactionGuidFromTrip(booking), guid)) return {};
  const { scenario } = getScheduleChangeFromConfirmation(getConfirmationSelector(tripsState())) ?? {};
  return { scenario, scheduleChangeStatusType: getScheduleChangeStatusTypeFromBooking(booking) };
}

/** The booking's page logs `doneEvent` once it shows the result of the change. */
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
