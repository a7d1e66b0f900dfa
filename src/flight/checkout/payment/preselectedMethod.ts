import { airHistory } from '../../config/airHistory';
import { saveInSessionStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import type { FlightPrice } from '../../store/payment/priceDetails';
import type { PaymentMethod, ProfileCard } from '../../store/payment/records';
import { isPayBrightSelected } from './methodActions';
import type { PaymentResponse } from './paymentResponse';

/** Returns the saved cards that the fare accepts, or null if there are none. */
export function getProfileCards(
  cards: ProfileCard[] | null | undefined,
  accepted: FlightPrice['CardFeeList'] | null | undefined,
): ProfileCard[] | null {
  const usable = cards?.filter(({ CardType }) => accepted?.some(({ Value }) => Value === CardType));
  return usable?.length ? usable : null;
}

export const defaultMethod = (hasCards: unknown): PaymentMethod => (hasCards ? 'savecard' : 'cardpay');

export const chosenMethod = (
  stored: PaymentMethod | null | undefined,
  cards: ProfileCard[] | null,
): PaymentMethod => (stored && (cards || stored !== 'savecard') ? stored : defaultMethod(cards));

/** Resets the selected method for a newly opened fare, whatever was used for the previous one. */
export const choosePaymentOption =
  ({ ProfileCardsList, PriceDetails, OmbrixTestList }: PaymentResponse): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    if (!OmbrixTestList?.showPaymentSdk) {
      const hasCards =
        !airHistory.location.pathname.includes('air/ccdpayment') &&
        getProfileCards(ProfileCardsList, PriceDetails.CardFeeList);
      await saveInSessionStorage('selectedPaymentOption', defaultMethod(hasCards));
    }
    dispatch(isPayBrightSelected(false));
  };
