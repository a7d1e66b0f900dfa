import { logEvent } from '../../../../analytics/logEvent';
import type { FlightThunk } from '../../../../store';
import type { ServiceRecord } from '../../../../store/payment/records';
import { callVenmoBooking } from '../../creators';
import { venmoError } from '../../methodActions';
import { forgetPurchase } from '../../purchaseNote';

declare global {
  /** Opens the wallet's app, or the page where it can be had. Its answers arrive as events. */
  var startVenmo: ((merchant: string | undefined) => void) | undefined;
  /** Reads a record that a phone's system has written as text. */
  var javaObjStringToJSON: ((text: string) => ServiceRecord) | undefined;
}

type Approval = { nonce?: string; venmoAccount?: string; deviceData?: string };

const Category = 'airPayment';
const isReleased = () => globalThis.BUILD_ENV === 'production';
const readText = (text: string) => globalThis.javaObjStringToJSON?.(text) as object | undefined;

/** Books with what the wallet has approved, and tells whether that was anything. */
export const takeApproval =
  (result: unknown): FlightThunk<boolean> =>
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
      logEvent({ Category, Action: 'venmo_error' });
      dispatch(forgetPurchase());
      return false;
    }
    const known = { UserName: response?.venmoAccount ?? '', DeviceData: response?.deviceData ?? '' };
    logEvent({ Category, Action: 'venmo_success', Value: isReleased() ? {} : known });
    dispatch(callVenmoBooking(false, { Nonce, ...known })).catch((error: Error) =>
      logEvent({ Category, Action: 'venmo_error', Value: error.message }),
    );
    dispatch(venmoError(''));
    return true;
  };

/** The traveller has left the wallet, or it could not pay. He may press again. */
export const takeFailure =
  (failure: unknown): FlightThunk =>
  (dispatch) => {
    const record = (typeof failure === 'string' ? readText(failure) : failure) as { error?: string } | null;
    const { VenmoErrorMsg, VenmoErrorMsgShort } = globalThis.iLn.PaymentResources;
    const reason = String(record?.error ?? '');
    const isClosed = reason.includes('canceled by user') || reason === 'USER_CANCELLED';
    dispatch(forgetPurchase());
    dispatch(venmoError((!isClosed && VenmoErrorMsgShort) || VenmoErrorMsg));
    logEvent({ Category, Action: 'venmo_error', Value: record });
  };
