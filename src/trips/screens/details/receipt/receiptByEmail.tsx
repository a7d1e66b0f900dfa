import { rememberPerson } from '../../../../common/person';
import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { ConfirmIcon, FailureIcon } from '../../../domain/icons/feedbackIcons';
import { dispatchTrips, tripsState } from '../../../domain/state/tripsState';
import { type ReceiptAnswer, sendEmailReceipt } from '../../../services/emails/emailActions';
import { isReceiptBeingSent } from '../../../services/emails/sendingOnce';
import { answerMessage } from '../../../services/frame/answerMessage';
import { rememberOpenedBooking } from '../../../services/frame/bookingInFront';
import { rememberBookingNumber } from '../../../services/openBooking/rememberBookingNumber';
import { getUserSelector } from '../../../shell/user/userSelectors';
import type { SnackbarOptions } from '../../kit/snackbar/SnackbarWrapper';
import type { TripTypeName } from '../detailsRecords';

export function getEmailReceiptFeedback(
  answer?: ReceiptAnswer | null,
  message?: string | null,
  email?: string,
  tripType?: TripTypeName,
): SnackbarOptions {
  const texts = globalThis.iLn.SelfServeResources;
  if (message || !answer?.success)
    return { text: texts.EmailToFileFailedFeedback, icon: <FailureIcon height={28} width={28} /> };
  const sent =
    tripType === 'CANCELLED' ? texts.RefundDetailsSuccessFeedback : texts.BillingDetailsSuccessFeedback;
  return {
    text: email ? `${sent} ${email}` : texts.EmailSuccessFeedback,
    icon: <ConfirmIcon height={28} width={28} />,
  };
}

type Sending = {
  guid?: string;
  emailIds?: string[];
  tripType?: TripTypeName;
  /**
   * `isInFront` is false if another booking is open by now. The sheet belongs to that booking then and must stay open.
   */
  onFeedback: (feedback: SnackbarOptions, isInFront: boolean) => void;
};

/** Sends the receipt of a booking to the e-mail address on file. */
export function sendReceipt({ guid, emailIds, tripType, onFeedback }: Sending): void {
  if (isReceiptBeingSent(guid)) return;
  logEvent(EventNames.SEND_RECEIPT_EMAIL_PRESS, { emailIds, guid }, { emailIds });
  const isInFront = rememberOpenedBooking();
  const isSamePerson = rememberPerson();
  const addBookingNumber = rememberBookingNumber();
  dispatchTrips(
    sendEmailReceipt({ guid }, (result) => {
      if (!isSamePerson()) return;
      const email = getUserSelector(tripsState())?.Email;
      const feedback = getEmailReceiptFeedback(result.response, answerMessage(result), email, tripType);
      onFeedback({ ...feedback, text: addBookingNumber(feedback.text) }, isInFront());
    }),
  );
}
