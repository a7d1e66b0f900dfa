import { isReleased } from '../../../common/safeLog';
import { hasApplePay, presentApplePay } from '../../../platform/applePay';
import { logEvent } from '../../analytics/logEvent';
import { airHistory } from '../../config/airHistory';
import type { FlightThunk } from '../../store';
import { selectPaymentMethods, selectTravelers } from '../../store/payment/paymentSelectors';
import { updateBookCount } from '../../store/userActivityActions';
import { openPage } from '../checkoutRoutes';
import { setLoadingClassLoader } from '../paymentActions';
import { toAmountText } from '../price/money';
import { type ApplePayPayload, createApplePayBooking } from './bookWithMethod';
import { applePayError } from './methodActions';
import { approvePurchase, dropPurchase, isFareStillOpen, type Purchase, startPurchase } from './purchase';
import { hearWallet } from './walletAnswers';

/** What the host's wallet sheet answers. */
export type WalletResult = {
  error?: unknown;
  name?: string;
  billingPhone?: string;
  billingDetails?: { street?: string; city?: string; state?: string; postalCode?: string; country?: string };
  applePayPaymentNetwork?: string;
  /** The payment itself: it never goes into a log. */
  paymentData?: unknown;
  transactionIdentifier?: string;
};

const Category = 'airPayment';

function payloadOf(result: WalletResult, email: string | undefined, amount: number): ApplePayPayload {
  const { street, city, state, postalCode, country } = result.billingDetails ?? {};
  const payload = {
    billingInfo: {
      address1: street,
      address2: '',
      city,
      state,
      postalCode,
      country: country?.toUpperCase(),
      email,
      billingPhone: result.billingPhone,
    },
    cardInfo: {
      cardType: '',
      accountHolder: result.name,
      cardNumber: '',
      cvvNumber: '',
      expiryDate: '',
      isDebitCard: false,
      amount: toAmountText(amount),
    },
    applePayPaymentNetwork: result.applePayPaymentNetwork,
    applePayTokenId: JSON.stringify(result.paymentData),
    applePayBuyerId: result.transactionIdentifier,
  };
  // What the wallet lacks stays unset.
  return payload as unknown as ApplePayPayload;
}

function isComplete({ name, billingDetails }: WalletResult): boolean {
  const { street, city, state, postalCode, country } = billingDetails ?? {};
  return [name, street, city, state, postalCode, country].every(Boolean);
}

/** The next page asks for what the wallet lacks, and books. */
const askForMissingDetails =
  (purchase: Purchase, payload: ApplePayPayload): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    purchase.lacking = payload;
    dispatch(setLoadingClassLoader(false));
    openPage('/air/applePayError', airHistory.location.search.replace(/^\?/, ''));
  };

/** Books with what the wallet gave, or has the traveller add what it lacks. */
const applePaySuccessHandler =
  (purchase: Purchase, result: WalletResult, onError: (error: unknown) => void): FlightThunk =>
  (dispatch, getState) => {
    const { paymentData: _, ...impersonal } = result;
    if (!isReleased()) logEvent({ Category, Action: 'applepay_success_debug', Value: impersonal });
    if (result.error) {
      onError(result.error);
      return;
    }
    try {
      const payload = payloadOf(result, selectTravelers(getState())?.[0]?.Email, purchase.due);
      const asksForMore = globalThis.torvikSetting.VersionSettings.Codes?.includes('applepay_form');
      if (asksForMore && !isComplete(result)) {
        void dispatch(approvePurchase(purchase, askForMissingDetails(purchase, payload)));
        return;
      }
      if (!result.billingDetails?.country) throw new Error('The wallet gave no billing country');
      const { applePayTokenId: __, ...shown } = payload;
      logEvent({ Category, Action: 'applepay_success', Value: isReleased() ? {} : shown });
      void dispatch(approvePurchase(purchase, createApplePayBooking(purchase, payload)));
    } catch (error) {
      onError(error);
    }
    dispatch(updateBookCount(0));
  };

type Opening = {
  /** The new price of a booking is paid. */
  isRebook?: boolean;
  /** Something has to be gone before the sheet can open. */
  delay?: number;
  /** The sheet is closed, and whether it has failed. */
  onClose?: (hasFailed: boolean) => void;
};

/** Opens the wallet's sheet for what the traveller sees now. Tells whether it opens. */
export const payWithApplePay =
  ({ isRebook, delay = 0, onClose }: Opening = {}): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!hasApplePay()) return false;
    const purchase = await dispatch(startPurchase('applepay', isRebook));
    if (!purchase) return false;
    // The wallet covers the page, and may be left.
    dispatch(setLoadingClassLoader(false));
    dispatch(applePayError(false));
    const fail = (Value: unknown) => {
      logEvent({ Category, Action: 'applepay_error', Value });
      if (!isFareStillOpen(getState(), purchase)) return;
      dispatch(dropPurchase(purchase));
      dispatch(updateBookCount(0));
      if (!isRebook) dispatch(applePayError(true));
      onClose?.(true);
    };
    hearWallet('applepay', {
      succeed: (result) => {
        if (!(result as WalletResult).error) onClose?.(false);
        dispatch(applePaySuccessHandler(purchase, result as WalletResult, fail));
      },
      fail,
    });
    const { ApplepaySetting } = selectPaymentMethods(getState()).paymentMethodSettings ?? {};
    const merchant = ApplepaySetting?.MerchantIdentifier as string | undefined;
    setTimeout(() => presentApplePay(merchant, toAmountText(purchase.due)), delay);
    return true;
  };
