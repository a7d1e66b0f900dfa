import { isProductionBuild } from '../../../common/safeLog';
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
import { listenToWallet } from './listenToWallet';
import { applePayError } from './methodActions';
import { approvePurchase, dropPurchase, isFareStillOpen, type Purchase, startPurchase } from './purchase';

/** Result of the host's Apple Pay sheet. */
export type WalletResult = {
  error?: unknown;
  name?: string;
  billingPhone?: string;
  billingDetails?: { street?: string; city?: string; state?: string; postalCode?: string; country?: string };
  applePayPaymentNetwork?: string;
  /** Payment token. Must never be logged. */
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
  // Fields that the wallet did not provide are undefined.
  return payload as unknown as ApplePayPayload;
}

function isComplete({ name, billingDetails }: WalletResult): boolean {
  const { street, city, state, postalCode, country } = billingDetails ?? {};
  return [name, street, city, state, postalCode, country].every(Boolean);
}

const askForMissingDetails =
  (purchase: Purchase, payload: ApplePayPayload): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    purchase.incompletePayment = payload;
    dispatch(setLoadingClassLoader(false));
    openPage('/air/applePayError', airHistory.location.search.replace(/^\?/, ''));
  };

/** Books with the wallet's details, or asks the traveller for the missing ones. */
const applePaySuccessHandler =
  (purchase: Purchase, result: WalletResult, onError: (error: unknown) => void): FlightThunk =>
  (dispatch, getState) => {
    const { paymentData: _, ...resultWithoutToken } = result;
    if (!isProductionBuild())
      logEvent({ Category, Action: 'applepay_success_debug', Value: resultWithoutToken });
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
      if (!result.billingDetails?.country) throw new Error('The wallet returned no billing country');
      const { applePayTokenId: __, ...payloadWithoutToken } = payload;
      logEvent({
        Category,
        Action: 'applepay_success',
        Value: isProductionBuild() ? {} : payloadWithoutToken,
      });
      void dispatch(approvePurchase(purchase, createApplePayBooking(purchase, payload)));
    } catch (error) {
      onError(error);
    }
    dispatch(updateBookCount(0));
  };

type ApplePayOptions = {
  /** True if the traveller pays the new price of a booking that was already sent. */
  isRebook?: boolean;
  /** Time before the sheet opens, in ms. A panel that covers the page must close first. */
  delay?: number;
  /** Called when the sheet has closed, with whether the payment failed. */
  onClose?: (hasFailed: boolean) => void;
};

/** Opens the Apple Pay sheet for the price that the traveller currently sees. Resolves to whether the sheet opens. */
export const payWithApplePay =
  ({ isRebook, delay = 0, onClose }: ApplePayOptions = {}): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!hasApplePay()) return false;
    const purchase = await dispatch(startPurchase('applepay', isRebook));
    if (!purchase) return false;
    // The sheet covers the page and can be closed without paying, so no loader may stay behind it.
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
    listenToWallet('applepay', {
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
