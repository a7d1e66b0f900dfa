import { isAnotherPerson, onPersonLeft } from '../../../common/person';
import { alertDialog } from '../../../platform/alertDialog';
import { getFrontBookingSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { getUserSelector } from '../../shell/user/userSelectors';
import { isSameGuid, openedBookingGuid } from '../frame/bookingInFront';
import { getTransactionIdFromTrip } from '../openBooking/bookingFields';
import { buyerLeft } from './purchaseActions';

/** Time after which a notice on the page counts as read, in ms. */
const READ_MS = 5000;

/**
 * Makes sure that a buyer learns the result of a purchase, even if the session ends first and the page closes. The
 * result is then shown anywhere in the app, unless another traveller has signed in.
 */
export function watchBuyer(guid?: string) {
  const buyer = getUserSelector(tripsState());
  const number = getTransactionIdFromTrip(getFrontBookingSelector(tripsState()));
  /** Adds the booking number, because the page may show another booking by now. */
  const showMessage = (text: string) => {
    const { PaymentNewsTitle, CommonBookingNumberLabel } = globalThis.iLn.SelfServeResources;
    alertDialog(PaymentNewsTitle, number ? `${CommonBookingNumberLabel}${number}\n\n${text}` : text);
  };
  let notice: { text: string; at: number } | undefined;
  let hasBuyerLeft = false;

  const stop = onPersonLeft((currentPerson) => {
    stop();
    hasBuyerLeft = true;
    if (currentPerson || (notice && Date.now() - notice.at > READ_MS)) return;
    const { SignedOutWhilePayingTitle, SignedOutWhilePayingText } = globalThis.iLn.SelfServeResources;
    alertDialog(SignedOutWhilePayingTitle, notice?.text ?? SignedOutWhilePayingText);
    dispatchTrips(buyerLeft({ guid, buyer }));
  });

  return {
    /**
     * Takes the message about the result. Shows it if another booking is open or the session has ended since the
     * payment, unless another traveller has signed in. Returns whether the buyer has signed in again and the booking is
     * open again.
     */
    answer(text: string, isInFront: boolean): boolean {
      notice = { text, at: Date.now() };
      if (!hasBuyerLeft) {
        if (!isInFront) showMessage(text);
        return false;
      }
      const currentPerson = getUserSelector(tripsState());
      if (currentPerson && isAnotherPerson(buyer ?? null, currentPerson)) return false;
      showMessage(text);
      return Boolean(currentPerson) && isSameGuid(openedBookingGuid(), guid);
    },
  };
}
