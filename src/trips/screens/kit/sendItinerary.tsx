import { notePerson } from '../../../common/person';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { ConfirmIcon, FailureIcon } from '../../domain/icons/feedbackIcons';
import { dispatchTrips } from '../../domain/state/tripsState';
import { sendEmailItinerary } from '../../services/emails/emailActions';
import { isItineraryOnItsWay } from '../../services/emails/sendingOnce';
import { answerMessage } from '../../services/frame/answerMessage';
import { isStillInFront } from '../../services/frame/bookingInFront';
import { namingBooking } from '../../services/openBooking/namingBooking';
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
  /** What the press is called in the events. */
  event: string;
  /** `isOpen`: the sheet stays for another try, and covers whatever stands below it. */
  showFeedback?: (feedback: SnackbarOptions, isOpen?: boolean) => void;
  /** The service has answered: the sheet can go. It stays for another try when the call itself failed. */
  onAnswered: () => void;
};

/** Sends a booking's itinerary to the addresses that the traveller chose. */
export function sendItinerary({ guid, portalId, addresses = [], event, ...then }: Sending): void {
  // A second press on the button sends nothing more.
  if (isItineraryOnItsWay(guid, addresses)) return;
  const request = { BookingGuid: guid, PortalId: portalId, EmailIds: addresses };
  logEvent(event, { ...request, guid }, { EmailIds: addresses });
  if (!guid || !addresses.length) return;
  const isInFront = isStillInFront();
  const isSamePerson = notePerson();
  const named = namingBooking();
  dispatchTrips(
    sendEmailItinerary(request, (result) => {
      if (!isSamePerson()) return;
      const message = answerMessage(result);
      const feedback = getEmailItineraryFeedback(addresses, result.response, message);
      const isOpen = (result.statusCode !== 200 || message !== '') && isInFront();
      then.showFeedback?.({ ...feedback, text: named(feedback.text) }, isOpen);
      // Another booking's sheet would close, as if its itinerary had been sent.
      if (!isOpen && isInFront()) then.onAnswered();
    }),
  );
}
