import { isReleased } from '../../../../../common/safeLog';
import { logEvent } from '../../../../analytics/logEvent';
import type { FlightThunk } from '../../../../store';
import type { ServiceRecord } from '../../../../store/payment/records';
import { setLoadingClassLoader } from '../../../paymentActions';
import { callVenmoBooking } from '../../bookWithMethod';
import { venmoError } from '../../methodActions';
import { approvePurchase, dropPurchase, isFareStillOpen, type Purchase, startPurchase } from '../../purchase';
import { hearWallet } from '../../walletAnswers';

declare global {
  /** Opens the wallet's app, or the page where it can be had. Its answers arrive as events. */
  var startVenmo: ((merchant: string | undefined) => void) | undefined;
  /** Reads a record that a phone's system has written as text. */
  var javaObjStringToJSON: ((text: string) => ServiceRecord) | undefined;
}

type Approval = { nonce?: string; venmoAccount?: string; deviceData?: string };

const Category = 'airPayment';
const readText = (text: string) => globalThis.javaObjStringToJSON?.(text) as object | undefined;

/** Books with what the wallet has approved. */
const takeApproval =
  (purchase: Purchase, result: unknown): FlightThunk =>
  (dispatch) => {
    const record = typeof result === 'string' ? { response: readText(result) } : result;
    const response = (record as { response?: Approval } | null)?.response;
    const { nonce: Nonce, ...impersonal } = response ?? {};
    if (!isReleased()) {
      logEvent({
        Category,
        Action: 'venmo_success_debug',
        Value: { ...(record as object), response: impersonal },
      });
    }
    if (!Nonce) {
      dispatch(takeFailure(purchase, { error: 'The wallet gave nothing to pay with' }));
      return;
    }
    const known = { UserName: response?.venmoAccount ?? '', DeviceData: response?.deviceData ?? '' };
    logEvent({ Category, Action: 'venmo_success', Value: isReleased() ? {} : known });
    dispatch(approvePurchase(purchase, callVenmoBooking(purchase, { Nonce, ...known }))).catch(
      (error: Error) => logEvent({ Category, Action: 'venmo_error', Value: error.message }),
    );
  };

/** The wallet was closed, or could not pay. The traveller may press again. */
const takeFailure =
  (purchase: Purchase, failure: unknown): FlightThunk =>
  (dispatch, getState) => {
    const record = (typeof failure === 'string' ? readText(failure) : failure) as { error?: string } | null;
    logEvent({ Category, Action: 'venmo_error', Value: record });
    dispatch(dropPurchase(purchase));
    if (!isFareStillOpen(getState(), purchase)) return;
    const { VenmoErrorMsg, VenmoErrorMsgShort } = globalThis.iLn.PaymentResources;
    const reason = String(record?.error ?? '');
    const isClosed = reason.includes('canceled by user') || reason === 'USER_CANCELLED';
    dispatch(venmoError((!isClosed && VenmoErrorMsgShort) || VenmoErrorMsg));
  };

/** Opens the wallet for what the traveller sees now, and books once it has approved. */
export const payWithVenmo =
  (merchant: string | undefined): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const purchase = await dispatch(startPurchase('venmo'));
    if (!purchase) return;
    // The wallet covers the page, and may be left.
    dispatch(setLoadingClassLoader(false));
    dispatch(venmoError(''));
    if (!globalThis.startVenmo) {
      dispatch(takeFailure(purchase, { error: 'The host has no Venmo' }));
      return;
    }
    hearWallet('venmo', {
      succeed: (result) => dispatch(takeApproval(purchase, result)),
      fail: (failure) => dispatch(takeFailure(purchase, failure)),
    });
    globalThis.startVenmo(merchant);
  };
