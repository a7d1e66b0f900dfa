import type { FlightThunk } from '../../store';
import type { BillingInfo, CardInfo } from '../../store/payment/records';
import { book } from './bookWithMethod';
import { pazePayError } from './methodActions';

export type PazePayload = {
  billingInfo: BillingInfo;
  cardInfo: CardInfo;
  pazePayCompleteToken: unknown;
  paymentCardNetwork: string;
};

export const createPazePayBooking = (isRecommend: boolean, payload: PazePayload, isRebook = false) => {
  const { billingInfo, cardInfo, pazePayCompleteToken, paymentCardNetwork } = payload;
  const fields = {
    pazePayTokenId: JSON.stringify(pazePayCompleteToken),
    pazePayPaymentNetwork: paymentCardNetwork.toLowerCase(),
  };
  return book({ method: 'paze', isRecommend, billingInfo, details: { cardInfo }, fields }, isRebook);
};

type PazeCheckout = (
  first: unknown,
  second: unknown,
  onSuccess: (payload: PazePayload) => void,
  onFailure: (error: unknown) => void,
) => void;

export const createPazePayBookingPriceChange =
  (
    checkout: PazeCheckout,
    first: unknown,
    second: unknown,
    onFailure: (error: unknown) => void,
  ): FlightThunk =>
  (dispatch) =>
    checkout(
      first,
      second,
      (payload) => {
        dispatch(pazePayError(false));
        void dispatch(createPazePayBooking(false, payload, true));
      },
      (error) => {
        onFailure(error);
        dispatch(pazePayError(true));
      },
    );
