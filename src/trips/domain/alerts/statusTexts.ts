import { FlowType } from '../vocabulary/bookingKinds';

const air: Readonly<Record<number, string>> = {
  4: 'BookingStatusPending',
  10: 'BookedWithPaymentPending',
  15: 'OnHold',
  20: 'TimeLimitExpired',
  30: 'PaymentReceived',
  40: 'CancelApplyForRefund',
  45: 'SystemTicketed',
  50: 'Ticketed',
  53: 'HoldForCredit',
  60: 'Void',
  65: 'GroupRequestReceived',
  70: 'ManualRequestReceived',
  80: 'ManualFareQuoteAnswerd',
  90: 'ManualBookedWithPaymentPending',
  100: 'ManualTimeLimitExpired',
  110: 'ManualPaymentReceived',
  120: 'ManualCancelApplyForRefund',
  130: 'ManualTicketed',
  140: 'ManualVoid',
  150: 'CancelAndRebooked',
  160: 'AppliedforRefund',
};

const stay: Readonly<Record<number, string>> = {
  20: 'UnConfirmedWithoutPayment',
  30: 'PaymentReceived',
  40: 'CancelApplyForRefund',
  50: 'PaymentCompleted',
  60: 'Void',
  70: 'NoShow',
};

const hotel: Readonly<Record<number, string>> = { ...stay, 80: 'PartialStay' };
const ride: Readonly<Record<number, string>> = { 4: 'BookingStatusPending', ...stay };

/** Converts the status number in the lists to the name that the booking's own record uses, such as "Ticketed". */
export function getBookingStatusFromCAStatus(caStatus = 0, flowType?: number | null): string | undefined {
  if (flowType === FlowType.AIR) return air[caStatus];
  if (flowType === FlowType.HOTEL) return hotel[caStatus];
  return flowType === FlowType.CAR || flowType === FlowType.AIRPORT_TRANSFER ? ride[caStatus] : '';
}

const messages = {
  4: ['CAStatusConfirmationPending', 'SUCCESS'],
  30: ['CAStatusConfirmationPending', 'SUCCESS'],
  45: ['CAStatusConfirmed', 'SUCCESS'],
  50: ['CAStatusConfirmed', 'SUCCESS'],
  10: ['CAStatusPaymentNotProcessed', undefined],
  15: ['CAStatusBookingOnHold', undefined],
  20: ['CAStatusNotConfirmed', undefined],
  40: ['CAStatusCancelled', 'CANCELLED'],
  53: ['CAStatusCancelled', 'CANCELLED'],
  60: ['CAStatusCancelled', 'CANCELLED'],
  150: ['CAStatusCancelled', 'CANCELLED'],
} as const;

export function getStatusMessage(caStatus?: number | string): {
  message?: string;
  type?: 'SUCCESS' | 'CANCELLED';
} {
  const [key, type] = messages[caStatus as keyof typeof messages] ?? [];
  return { message: key && globalThis.iLn.SelfServeResources[key], type };
}
