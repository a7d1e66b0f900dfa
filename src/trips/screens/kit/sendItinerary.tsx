import { rememberPerson } from '../../../common/person';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { ConfirmIcon, FailureIcon } from '../../domain/icons/feedbackIcons';
import { dispatchTrips } from '../../domain/state/tripsState';
import { sendEmailItinerary } from '../../services/emails/emailActions';
import { isItineraryBeingSent } from '../../services/emails/sendingOnce';
import { answerMessage } from '../../services/frame/answerMessage';
import { rememberOpenedBooking } from '../../services/frame/bookingInFront';
import { rememberBookingNumber } from '../../services/openBooking/rememberBookingNumber';
import type { SnackbarOptions } from './snackbar/SnackbarWrapper';

const ICON = { height: 28, width: 28 };

export function getEmailItineraryFeedback(
  addresses: readonly string[] = [],
  response?: unknown,
  message?: string | null,
): SnackbarOptions {
  const { EmailSentSuccessfully, EmailFailedFeedback } = globalThis.iLn.SelfServeResources;
  return response && !message
    ? { text: `${EmailSentSuccessfully} ${addresses.join(', ')}!`, icon: <ConfirmIcon {...ICON} /> }
    : { text: EmailFailedFeedback, icon: <FailureIcon {...ICON} /> };
}

type Sending = {
  guid?: string;
  portalId?: number;
  addresses?: string[];
  /** Name of the press in analytics. */
  event: string;
  /** `isOpen` is true if the sheet stays open for another try. It then covers notices on the page below. */
  showFeedback?: (feedback: SnackbarOptions, isOpen?: boolean) => void;
  /** Called if the request succeeded and the same booking is still open, so that the sheet can close. */
  onSent: () => void;
};

export function sendItinerary({ guid, portalId, addresses = [], event, ...callbacks }: Sending): void {
  // A second press does not send the same e-mail again.
  if (isItineraryBeingSent(guid, addresses)) return;
  const request = { BookingGuid: guid, PortalId: portalId, EmailIds: addresses };
  logEvent(event, { ...request, guid }, { EmailIds: addresses });
  if (!guid || !addresses.length) return;
  const isInFront = rememberOpenedBooking();
  const isSamePerson = rememberPerson();
  const addBookingNumber = rememberBookingNumber();
  dispatchTrips(
    sendEmailItinerary(request, (result) => {
      if (!isSamePerson()) return;
      const message = answerMessage(result);
      const feedback = getEmailItineraryFeedback(addresses, result.response, message);
      const isOpen = (result.statusCode !== 200 || message !== '') && isInFront();
      callbacks.showFeedback?.({ ...feedback, text: addBookingNumber(feedback.text) }, isOpen);
      // If another booking is open by now, its sheet must not close as if its itinerary had been sent.
      if (!isOpen && isInFront()) callbacks.onSent();
    }),
  );
}
