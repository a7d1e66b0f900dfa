import { isProductionBuild } from '../../../../../common/safeLog';
import { logEvent } from '../../../../analytics/logEvent';
import type { FlightThunk } from '../../../../store';
import type { ServiceRecord } from '../../../../store/payment/records';
import { setLoadingClassLoader } from '../../../paymentActions';
import { callVenmoBooking } from '../../bookWithMethod';
import { listenToWallet } from '../../listenToWallet';
import { venmoError } from '../../methodActions';
import { approvePurchase, dropPurchase, isFareStillOpen, type Purchase, startPurchase } from '../../purchase';

declare global {
  /** Opens the wallet's app, or the page where it can be installed. The results arrive as events. */
  var startVenmo: ((merchant: string | undefined) => void) | undefined;
  /** Parses a record that the phone's system has written as text. */
  var javaObjStringToJSON: ((text: string) => ServiceRecord) | undefined;
}

type Approval = { nonce?: string; venmoAccount?: string; deviceData?: string };

const Category = 'airPayment';
const readText = (text: string) => globalThis.javaObjStringToJSON?.(text) as object | undefined;

const handleApproval =
  (purchase: Purchase, result: unknown): FlightThunk =>
  (dispatch) => {
    const record = typeof result === 'string' ? { response: readText(result) } : result;
    const response = (record as { response?: Approval } | null)?.response;
    const { nonce: Nonce, ...impersonal } = response ?? {};
    if (!isProductionBuild()) {
      logEvent({
        Category,
        Action: 'venmo_success_debug',
        Value: { ...(record as object), response: impersonal },
      });
    }
    if (!Nonce) {
      dispatch(handleFailure(purchase, { error: 'The wallet returned no payment token' }));
      return;
    }
    const accountData = { UserName: response?.venmoAccount ?? '', DeviceData: response?.deviceData ?? '' };
    logEvent({ Category, Action: 'venmo_success', Value: isProductionBuild() ? {} : accountData });
    dispatch(approvePurchase(purchase, callVenmoBooking(purchase, { Nonce, ...accountData }))).catch(
      (error: Error) => logEvent({ Category, Action: 'venmo_error', Value: error.message }),
    );
  };

/** Handles a wallet that was closed or could not pay. The traveller may press again. */
const handleFailure =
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

/** Opens the wallet for the total that the traveller sees now, and books once the wallet has approved. */
export const payWithVenmo =
  (merchant: string | undefined): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const purchase = await dispatch(startPurchase('venmo'));
    if (!purchase) return;
    // Ends the loading state, because the traveller may leave the wallet without an answer.
    dispatch(setLoadingClassLoader(false));
    dispatch(venmoError(''));
    if (!globalThis.startVenmo) {
      dispatch(handleFailure(purchase, { error: 'The host does not support Venmo' }));
      return;
    }
    listenToWallet('venmo', {
      succeed: (result) => dispatch(handleApproval(purchase, result)),
      fail: (failure) => dispatch(handleFailure(purchase, failure)),
    });
    globalThis.startVenmo(merchant);
  };
