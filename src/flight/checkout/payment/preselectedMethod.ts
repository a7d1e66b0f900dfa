import { airHistory } from '../../config/airHistory';
import { saveInSessionStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import type { FlightPrice } from '../../store/payment/priceDetails';
import type { PaymentMethod, ProfileCard } from '../../store/payment/records';
import { isPayBrightSelected } from './methodActions';
import type { PaymentResponse } from './paymentAnswer';

/** The saved cards that the fare accepts; null for none. */
export function getProfileCards(
  cards: ProfileCard[] | null | undefined,
  accepted: FlightPrice['CardFeeList'] | null | undefined,
): ProfileCard[] | null {
  const usable = cards?.filter(({ CardType }) => accepted?.some(({ Value }) => Value === CardType));
  return usable?.length ? usable : null;
}

/** What a payment page begins with: a saved card where there is one, else a new card. */
export const firstMethod = (hasCards: unknown): PaymentMethod => (hasCards ? 'savecard' : 'cardpay');

/** What was chosen before stays. Saved cards that are gone, or that this fare does not accept, can't pay for it. */
export const chosenMethod = (
  stored: PaymentMethod | null | undefined,
  cards: ProfileCard[] | null,
): PaymentMethod => (stored && (cards || stored !== 'savecard') ? stored : firstMethod(cards));

/** A fare that has just been opened begins anew, whatever paid for the last one. */
export const choosePaymentOption =
  ({ ProfileCardsList, PriceDetails, OmbrixTestList }: PaymentResponse): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    if (!OmbrixTestList?.showPaymentSdk) {
      const hasCards =
        !airHistory.location.pathname.includes('air/ccdpayment') &&
        getProfileCards(ProfileCardsList, PriceDetails.CardFeeList);
      await saveInSessionStorage('selectedPaymentOption', firstMethod(hasCards));
    }
    dispatch(isPayBrightSelected(false));
  };
