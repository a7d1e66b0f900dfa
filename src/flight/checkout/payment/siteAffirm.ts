import type { FlightThunk } from '../../store';
import {
  bookWithNonAffirmCard,
  callAffirmBooking,
  type LenderCard,
  SendServerRequestToLogTheResponse,
} from './affirmCheckout';
import { approvePurchase, startPurchase } from './purchase';

type KitResult = { cardsInfo: (LenderCard & { isAffirmCard?: boolean })[]; affirmCheckoutToken: string };

/** Books with the result of a checkout that ran in the lender's SDK. */
export const createSdkAffirmBooking =
  (result: KitResult): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const [card] = result.cardsInfo;
    const purchase = card && (await dispatch(startPurchase('affirmpay')));
    if (!purchase) return;
    const { cardType, accountHolder, cardNumber, cvvNumber, expiryDate, isAffirmCard } = card;
    const cardInfo = { cardType, accountHolder, cardNumber, cvvNumber, expiryDate };
    const booking = { cardInfo, affirmCheckoutToken: result.affirmCheckoutToken };
    if (!isAffirmCard) return dispatch(approvePurchase(purchase, bookWithNonAffirmCard(purchase, booking)));
    const sent = dispatch(approvePurchase(purchase, callAffirmBooking(purchase, booking)));
    void dispatch(SendServerRequestToLogTheResponse(result, true, false));
    await sent;
  };
