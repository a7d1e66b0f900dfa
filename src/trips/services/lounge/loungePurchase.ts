import type { MaybeTransactionId } from '../../domain/records/confirmationTrip';
import { ApplicationId } from '../frame/requestSources';
import type { SelectedLounge } from './loungeActions';

/** Fields that the service requires although the traveller has no choice in them. */
const emptyPriceFields = {
  SeatStatus: '',
  InsertedOn: '',
  ModifiedOn: '',
  ModifiedBy: '',
  TotalPayableAmountPerTID: '',
  IsPaidSeat: '',
  Description: '',
  Quantity: '',
};

const LOUNGE_AOS_CODE = 2;

type Lounge = NonNullable<SelectedLounge['loungeDetails']>;
const lineOf = (TransactionId: MaybeTransactionId, { segment, paxId, text }: Lounge) => ({
  TransactionId,
  OrderId: segment,
  PaxOrder: paxId,
  InsertedOn: '',
  LoungeInfo: text,
  Status: '',
  SSRFormattedFreetexts: [],
});

const priceOf = (TransactionId: MaybeTransactionId, lounge: Lounge) => ({
  TransactionId,
  PaymentID: '',
  PaxOrder: lounge.paxId,
  SegmentOrderId: lounge.segment,
  AOSCode: LOUNGE_AOS_CODE,
  PaymentTimeLimit: '/Date(1560251624700)/',
  Base: lounge.baseFare,
  Tax: lounge.tax,
  TotalAmount: lounge.totalFare,
  EMDType: '',
  EMDDocumentNumber: '',
  EMDStatus: '',
  ValidatingCarrier: lounge.airlineCode,
  ...emptyPriceFields,
  ApplicationId: String(ApplicationId),
  BaggageNo: '',
  SSRCode: lounge.ssrCode,
});

export type LoungePurchaseLine = ReturnType<typeof lineOf>;
export type LoungePriceDetail = ReturnType<typeof priceOf>;

/** Returns the selected lounges and their prices in the format of the purchase service. */
export function getPriceDetailsForBookLounge(
  transactionId?: MaybeTransactionId,
  selection?: readonly SelectedLounge[] | null,
): { lstLounggeInfo: LoungePurchaseLine[]; lstPriceDetailAOSInfo: LoungePriceDetail[] } {
  const lounges = (selection ?? []).flatMap(({ loungeDetails }) =>
    loungeDetails?.text ? [loungeDetails] : [],
  );
  return {
    lstLounggeInfo: lounges.map((lounge) => lineOf(transactionId, lounge)),
    lstPriceDetailAOSInfo: lounges.map((lounge) => priceOf(transactionId, lounge)),
  };
}

export const getSelectedLoungeAccessTotalPrice = (
  selection?: readonly (SelectedLounge | null | undefined)[] | null,
  startAmount = 0,
): { subTotal: number } => ({
  subTotal: (selection ?? []).reduce(
    (sum, entry) => sum + (entry?.loungeDetails?.totalFare ?? 0),
    startAmount,
  ),
});
