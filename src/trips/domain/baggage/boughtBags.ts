import sortBy from 'lodash/sortBy';
import { getTheme } from '../../../kit/theme/theme';
import { getBooking } from '../booking/getBooking';
import type { BookingData, BoughtBag, MaybeTrip } from '../records/confirmationTrip';
import { BaggageStatus, BaggageType } from './baggageKinds';

const boughtBagsOf = (trip?: MaybeTrip, guid?: string | null): BoughtBag[] =>
  getBooking(trip, guid).baggageInfo?.baggageDetails ?? [];

export const getPurchasedBaggagesForSegment = (
  trip: MaybeTrip,
  guid: string | null | undefined,
  segmentId: number | undefined,
): BoughtBag[] => boughtBagsOf(trip, guid).filter((bag) => bag.segmentId === segmentId);

export const isBaggagePurchasedForBooking = (trip?: MaybeTrip, guid?: string | null): boolean =>
  boughtBagsOf(trip, guid).length > 0;

const refundedOrUnpaidStatuses: readonly unknown[] = [
  BaggageStatus.REFUND,
  BaggageStatus.PENDING_FOR_REFUND,
  BaggageStatus.CREDIT_CARD_DECLINE,
];

/** False for a bag that was refunded or never paid for. Such a bag can be bought again. */
export const isBagKept = ({ paymentStatus }: BoughtBag): boolean =>
  !refundedOrUnpaidStatuses.includes(paymentStatus);

export const isSameBag = (one: BoughtBag) => (other: BoughtBag) =>
  one?.segmentId === other?.segmentId &&
  one?.paxId === other?.paxId &&
  one?.baggageType === other?.baggageType;

/**
 * Returns how many bags of the same kind, traveller and flight were refunded or never paid for, according to the
 * booking.
 */
export const countRefundedOrUnpaidBags = ({ baggageInfo }: BookingData, bag: BoughtBag): number =>
  (baggageInfo?.baggageDetails ?? []).filter((one) => !isBagKept(one) && isSameBag(bag)(one)).length;

type TitledBag = BoughtBag & { IsBaggagePurchased: true; Title: string };

const withTitles = (bags: readonly BoughtBag[], one: string, more: string): TitledBag[] =>
  sortBy(
    bags,
    ({ baggageNo = 0 }) => -baggageNo,
    (bag) => !isBagKept(bag),
  ).map((bag) => ({
    ...bag,
    IsBaggagePurchased: true,
    Title: `${bag.baggageNo} ${(bag.baggageNo ?? 0) > 1 ? more : one}`,
  }));

/**
 * Returns the bought bags with their titles, the largest number first. Among equals, refunded or unpaid ones come last.
 */
export const getPurchasedBaggageInfo = (bags?: readonly BoughtBag[] | null): TitledBag[] =>
  withTitles(bags ?? [], globalThis.iLn.SelfServeResources.Bag, globalThis.iLn.SelfServeResources.Bags);

export function getPurchasedBaggageTypeContent(
  bags: readonly BoughtBag[] | null | undefined,
  type: string,
): TitledBag[] | undefined {
  const kind = type === BaggageType.FIRST_CHECKED_BAG ? 'Checked' : 'CarryOn';
  return (
    (bags &&
      withTitles(
        bags.filter(({ baggageType }) => baggageType === kind),
        'Bag',
        'Bags',
      )) ??
    undefined
  );
}

export function getBaggageStatus(paymentStatus?: string): { status: string; color: string } {
  const texts = globalThis.iLn.SelfServeResources;
  const { Success, Text } = getTheme().Colors;
  switch (paymentStatus) {
    case BaggageStatus.PAYMENT_PENDING:
      return { status: texts.BaggagePaymentPending, color: Text.Warning };
    case BaggageStatus.CONFIRMED:
      return { status: texts.BaggageConfirmed, color: Success };
    case BaggageStatus.REFUND:
      return { status: texts.BaggageRefunded, color: Success };
    case BaggageStatus.PENDING_FOR_REFUND:
      return { status: texts.BaggagePendingForRefund, color: Text.Warning };
    case BaggageStatus.PENDING_FOR_EXCHANGE:
      return { status: texts.BaggagePendingForExchange, color: Text.Warning };
    case BaggageStatus.CREDIT_CARD_DECLINE:
      return { status: texts.BaggageCreditCardDeclined, color: Text.Alert };
    default:
      return { status: texts.BaggagePending, color: Text.Warning };
  }
}
