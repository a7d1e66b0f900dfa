import { normalizeNumeric } from '../../../../../common/form/normalisers';
import type { FlightState, FlightThunk } from '../../../../store';
import { selectPaymentMethods } from '../../../../store/payment/paymentSelectors';
import type { BillingInfo, PaypalInfo } from '../../../../store/payment/records';
import { updateBillingInfo } from '../../../paymentActions';
import { selectDue } from '../../../price/ledger';
import { toAmount } from '../../../price/money';
import { createPayPalBooking } from '../../bookWithMethod';
import { clearBookPress, updatePayPalInfo } from '../../methodActions';

/** Data that the wallet's page reports with an approval. */
export type PaypalPayload = {
  nonce?: string;
  orderID?: string;
  deviceData?: string;
  details: {
    email: string;
    firstName: string;
    lastName: string;
    payerId: string;
    phone?: string;
    /** Missing for some accounts. */
    billingAddress?: Partial<
      Record<'line1' | 'line2' | 'city' | 'state' | 'postalCode' | 'countryCode', string>
    >;
  };
};

type PaymentInfo = { Nonce: string; UserName: string; DeviceData: string; PayerId: string; OrderId?: string };
type Approval = PaypalInfo & { billingInfo: BillingInfo; paymentInfo: PaymentInfo };

function approvalOf(
  { nonce = '', orderID, deviceData = '', details }: PaypalPayload,
  amount: number,
): Approval {
  const { line1, line2, city, state, postalCode, countryCode } = details.billingAddress ?? {};
  const billingInfo = {
    address1: line1,
    address2: line2,
    city,
    state,
    country: countryCode,
    postalCode,
    billingPhone: normalizeNumeric(details.phone ?? ''),
    email: details.email,
  } as unknown as BillingInfo;
  const paymentInfo = {
    Nonce: nonce,
    UserName: `${details.firstName} ${details.lastName}`,
    DeviceData: deviceData,
    PayerId: details.payerId,
    OrderId: orderID,
  };
  return { Status: 'Approve', billingInfo, paymentInfo, totalPriceWithDisount: amount };
}

/** Stores the approval of an amount. The booking uses it once the book button is pressed. */
export const onPaypalAuthSucess =
  (payload: PaypalPayload, amount: number): FlightThunk =>
  (dispatch) => {
    try {
      const approval = approvalOf(payload, amount);
      if (!approval.paymentInfo.Nonce) throw new Error('The wallet returned no payment token');
      // A press on the book button from before the approval must not book with it.
      dispatch(clearBookPress());
      dispatch(updateBillingInfo(approval.billingInfo));
      dispatch(updatePayPalInfo(approval));
    } catch (error) {
      const text = error instanceof Error ? error.message : String(error);
      globalThis.aiLogger?.log({ Message: `exception in onPaypalAuthSucess::${text}` });
      dispatch(updatePayPalInfo({ Status: 'Error' }));
    }
  };

export function selectApproval(state: FlightState): Approval | null {
  const info = selectPaymentMethods(state).paypalInfo;
  return info?.Status === 'Approve' ? (info as Approval) : null;
}

/**
 * Books with the stored approval and resolves to true if it matches the current total. Otherwise, or if the total
 * changes during the attempt, drops the approval, so that the traveller has to approve the new total.
 */
export const bookApproved =
  (billing: BillingInfo): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const approval = selectApproval(getState());
    if (!approval) return false;
    const isOfTotal = () => approval.totalPriceWithDisount === toAmount(selectDue(getState()));
    if (isOfTotal()) await dispatch(createPayPalBooking(false, approval.paymentInfo, billing));
    if (isOfTotal()) return true;
    if (selectApproval(getState()) === approval) dispatch(updatePayPalInfo(null));
    return false;
  };
