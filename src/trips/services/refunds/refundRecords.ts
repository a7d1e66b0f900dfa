import { lazyRecord } from '../../../common/records/lazyRecord';
import type { NeedHelpAction, RefundDetails, RefundLine } from './refundActions';

const texts = () => globalThis.iLn.SelfServeResources;

/** Refund states as the service spells them, whatever the language. */
export const RefundStatus = lazyRecord({
  IN_PROCESS: () => texts().RefundStatusInProcess,
  PROCESSED: () => texts().RefundStatusProcessed,
});

/** Returns the legend above the refunds. */
export const RefundStatusList = () => [
  { id: RefundStatus.PROCESSED, status: texts().ReceiptRefunded, color: '#008A04' },
  { id: RefundStatus.IN_PROCESS, status: texts().ReceiptRefundInProcess, color: '#E1A710' },
];

export const RefundPaymentMethod = { CREDIT_CARD: 'CREDITCARD' } as const;
export const NeedHelpActionTypes = { REFUND_DETAILS: 'SHOW_REFUND_DETAILS' } as const;

type Maybe<Value> = Value | null | undefined;

export const refundDetailsFromResponse = (actions?: unknown): NeedHelpAction | undefined =>
  Array.isArray(actions)
    ? (actions as NeedHelpAction[]).find(
        (action) => action?.action_type_detail === NeedHelpActionTypes.REFUND_DETAILS,
      )
    : undefined;

export const getTransactionIdFromRefundDetails = (details?: Maybe<RefundDetails>) => details?.transaction_id;
export const getCurrencyFromRefundDetails = (details?: Maybe<RefundDetails>): string =>
  details?.booking_details?.currency ?? '';
export const getCreditRefundDetails = (details?: Maybe<RefundDetails>): RefundLine[] => [
  ...(details?.credit_refund_details ?? []),
];

export const getRefundDetailsObject = (details?: Maybe<RefundDetails>) => ({
  currency: getCurrencyFromRefundDetails(details),
  transactionId: getTransactionIdFromRefundDetails(details),
  creditRefundDetails: getCreditRefundDetails(details),
});

export function getTotalChargedAndRefundAmount(lines?: Maybe<readonly Maybe<RefundLine>[]>) {
  const sum = (amount: (line: RefundLine) => unknown) =>
    (lines ?? []).reduce((total, line) => total + (Number((line && amount(line)) ?? 0) || 0), 0);
  return {
    totalCharged: sum(({ amount_charge }) => amount_charge),
    totalRefundable: sum(({ refund_amount }) => refund_amount),
  };
}

export const getReceiptAmount = (amount: number, symbol = '$'): string => `${symbol} ${amount.toFixed(2)}`;
