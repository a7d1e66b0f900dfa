import { isAnotherPerson, onPersonLeft } from '../../../common/person';
import { alertDialog } from '../../../platform/alertDialog';
import { getFrontBookingSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { getUserSelector } from '../../shell/user/userSelectors';
import { isSameGuid, notedBooking } from '../frame/bookingInFront';
import { getTransactionIdFromTrip } from '../openBooking/bookingFields';
import { buyerLeft } from './purchaseActions';

/** A notice on the page that was there for so long has been read. */
const READ_MS = 5000;

/**
 * The session of a buyer can end before he knows what he has bought, and the page that would tell him closes. He then
 * reads it wherever he is, unless somebody else has signed in.
 */
export function followBuyer(guid?: string) {
  const buyer = getUserSelector(tripsState());
  const number = getTransactionIdFromTrip(getFrontBookingSelector(tripsState()));
  /** Another booking may be on the page, for which nothing was bought. */
  const tell = (text: string) => {
    const { PaymentNewsTitle, CommonBookingNumberLabel } = globalThis.iLn.SelfServeResources;
    alertDialog(PaymentNewsTitle, number ? `${CommonBookingNumberLabel}${number}\n\n${text}` : text);
  };
  let notice: { text: string; at: number } | undefined;
  let hasLeft = false;

  const stop = onPersonLeft((present) => {
    stop();
    hasLeft = true;
    if (present || (notice && Date.now() - notice.at > READ_MS)) return;
    const { SignedOutWhilePayingTitle, SignedOutWhilePayingText } = globalThis.iLn.SelfServeResources;
    alertDialog(SignedOutWhilePayingTitle, notice?.text ?? SignedOutWhilePayingText);
    dispatchTrips(buyerLeft({ guid, buyer }));
  });

  return {
    /**
     * Takes what has come of it, and tells it a buyer who no longer looks at the booking. Whether he has signed in again,
     * and is back on it.
     */
    answer(text: string, isInFront: boolean): boolean {
      notice = { text, at: Date.now() };
      if (!hasLeft) {
        if (!isInFront) tell(text);
        return false;
      }
      const present = getUserSelector(tripsState());
      if (present && isAnotherPerson(buyer ?? null, present)) return false;
      tell(text);
      return Boolean(present) && isSameGuid(notedBooking(), guid);
    },
  };
}
