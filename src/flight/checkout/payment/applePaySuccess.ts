import { logEvent } from '../../analytics/logEvent';
import { airHistory } from '../../config/airHistory';
import type { FlightDispatch, FlightThunk } from '../../store';
import { updateBookCount } from '../../store/userActivityActions';
import { bookingLife } from '../bookingLife';
import { openPage } from '../checkoutRoutes';
import { toAmountText } from '../price/money';
import { type ApplePayPayload, createApplePayBooking } from './creators';
import { applePayError } from './methodActions';

declare global {
  /** A wallet's payment that lacks a name or an address: the next page asks for them and books. */
  var applePayPayload: ApplePayPayload | null | undefined;
}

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

type WalletOptions = {
  travelerEmail?: string;
  /** What was shown when the sheet opened: `newPrice` for a changed fare. */
  newPrice?: number | string;
  totalPriceWithDiscount?: number | string;
  isRebook?: boolean;
};

const Category = 'airPayment';
const isReleased = () => globalThis.BUILD_ENV === 'production';

function payloadOf(result: WalletResult, options: WalletOptions): ApplePayPayload {
  const { street, city, state, postalCode, country } = result.billingDetails ?? {};
  const amount = Number(options.newPrice ?? options.totalPriceWithDiscount);
  const payload = {
    billingInfo: {
      address1: street,
      address2: '',
      city,
      state,
      postalCode,
      country: country?.toUpperCase(),
      email: options.travelerEmail,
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

const askForMissingDetails =
  (payload: ApplePayPayload, isRebook: boolean): FlightThunk =>
  (_dispatch, getState) => {
    globalThis.applePayPayload = payload;
    bookingLife(getState).isWalletRebook = isRebook;
    openPage('/air/applePayError', airHistory.location.search.replace(/^\?/, ''));
  };

/** Books with what the wallet gave, or has the traveller add what it lacks. */
export function applePaySuccessHandler(
  result: WalletResult,
  onError: (error: unknown) => void,
  dispatch: FlightDispatch,
  options: WalletOptions,
): void {
  const { isRebook = false } = options;
  const { paymentData: _, ...impersonal } = result;
  if (!isReleased()) logEvent({ Category, Action: 'applepay_success_debug', Value: impersonal });
  if (result.error) {
    onError(result.error);
    return;
  }
  try {
    const payload = payloadOf(result, options);
    const asksForMore = globalThis.torvikSetting.VersionSettings.Codes?.includes('applepay_form');
    if (asksForMore && !isComplete(result)) {
      dispatch(askForMissingDetails(payload, isRebook));
      return;
    }
    if (!result.billingDetails?.country) throw new Error('The wallet gave no billing country');
    const { applePayTokenId: __, ...shown } = payload;
    logEvent({ Category, Action: 'applepay_success', Value: isReleased() ? {} : shown });
    dispatch(applePayError(false));
    void dispatch(createApplePayBooking(false, payload, isRebook));
  } catch (error) {
    onError(error);
  }
  dispatch(updateBookCount(0));
}
