import { getBooking, getFlowType } from '../booking/getBooking';
import type { BookingData, MaybeTrip } from '../records/confirmationTrip';
import type { PaymentLine } from '../records/invoice';
import { FlowType } from '../vocabulary/bookingKinds';
import { PaymentMethodStr, PaymentPaidForStr } from '../vocabulary/payments';

type Flow = number | null;

/** Flights and packages have their payments in the invoice. */
export function getListOfPaymentLinesForBooking(
  booking?: BookingData | null,
  flowType: Flow = FlowType.AIR,
): PaymentLine[] | undefined {
  switch (flowType) {
    case FlowType.AIR:
    case FlowType.BREVASSA:
    case FlowType.DYNAMIC_PACKAGE:
      return booking?.invoice?.paymentDetails?.listOfPayments ?? [];
    case FlowType.CAR:
    case FlowType.HOTEL:
    case FlowType.AIRPORT_TRANSFER:
      return booking?.paymentDetails;
    default:
      return [];
  }
}

/** Returns the payments for one purpose, given as text or as a number. */
export const getPaymentDetailsFromBooking = (
  booking: BookingData | null | undefined,
  flowType: Flow | undefined,
  purpose: string | number,
): PaymentLine[] =>
  (getListOfPaymentLinesForBooking(booking, flowType) ?? []).filter(
    (line) => String(line.paidFor) === String(purpose),
  );

export const getListOfPaymentsFromConfirmationTrip = (
  trip?: MaybeTrip,
  guid?: string | null,
): PaymentLine[] | undefined =>
  getListOfPaymentLinesForBooking(getBooking(trip, guid), getFlowType(trip, guid));

/** Returns "Paid with" and the wallet or lender, for the receipt. Empty if the traveller paid by card. */
export function getPaidWithDetails(trip?: MaybeTrip, guid?: string | null): string {
  const texts = globalThis.iLn.SelfServeResources;
  const line = getListOfPaymentsFromConfirmationTrip(trip, guid)?.find(
    ({ paidFor }) => paidFor === PaymentPaidForStr.MAINBOOKING,
  );
  switch (line?.paymentMethod) {
    case PaymentMethodStr.AFFIRM:
      return texts.PaymentWithAffirm;
    case PaymentMethodStr.PAY_BRIGHT:
      return texts.PaymentWithPayBright;
    case PaymentMethodStr.BRAIN_TREE:
      return texts.PaymentVenmo;
    case PaymentMethodStr.BRAIN_TREE_PAYPAL:
      return texts.PaymentPayPal;
    case PaymentMethodStr.GOOGLE_WALLET:
      return texts.PaymentGoogle;
    case PaymentMethodStr.PAYPAL_EXPRESS:
    case PaymentMethodStr.PAYPAL_CREDIT:
      return texts.PaidPaypal;
    case PaymentMethodStr.ANDROID_PAY:
      return texts.PaymentAndroidPay;
    case PaymentMethodStr.APPLE_PAY:
      return texts.PaymentApplePay;
    case PaymentMethodStr.GIFTCARD:
      return texts.RedeemedGiftCard;
    case PaymentMethodStr.PAZE:
      return texts.PaymentPaze;
    default:
      return '';
  }
}

/** Returns the unmasked digits of each card number, without duplicates. The receipt shows at most the last four. */
export const getListOfCardsUsedForPayment = (trip?: MaybeTrip, guid?: string | null): string[] => [
  ...new Set(
    (getListOfPaymentsFromConfirmationTrip(trip, guid) ?? [])
      .map(({ cardNumber }) => (cardNumber ?? '').replace(/\D/g, ''))
      .filter(Boolean),
  ),
];
