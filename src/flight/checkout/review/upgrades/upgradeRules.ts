import type { FlightState } from '../../../store';
import { selectContract, selectPayment, selectUpsell } from '../../../store/payment/paymentSelectors';
import type { SignTable } from '../../../ui/fareBrands/features';
import type { PaymentRequest } from '../../payment/paymentRequest';
import type { PaymentResponse } from '../../payment/paymentResponse';
import { isVerified } from '../../steps';

/**
 * Number of a fare's advantages shown before the list is expanded: in the upgrade pop-up (`question`) and in the table.
 */
export const ADVANTAGES_AT_FIRST = { question: 10, table: 8 } as const;

/**
 * Meaning of the service's letters for an advantage: in the upgrade pop-up, and in the table for the current fare and
 * for better ones.
 */
export const SIGNS = {
  question: { F: 'included', D: 'missing', C: 'extra', N: 'extra' },
  present: { F: 'included', R: 'included', W: 'missing', D: 'missing', C: 'extra', other: 'missing' },
  better: { F: 'included', R: 'included', W: 'included', D: 'missing', other: 'extra' },
} as const satisfies Record<string, SignTable>;

/**
 * True if prices of better brands are shown per way. Only return trips have a price per way, which is half of the
 * total.
 */
export const isPricedEachWay = (state: FlightState): boolean =>
  Boolean(selectPayment(state).ombrixTestList?.ShowEachWayPriceOnUpsell) &&
  selectContract(state)?.trips.length === 2;

/** True if the traveller is asked about an upgrade when the checkout opens. */
export const setUpsellPopup = (
  { showUpsellPopup }: { showUpsellPopup?: unknown },
  answer: PaymentResponse,
): boolean =>
  Boolean(showUpsellPopup) &&
  answer.VerificationStatus !== 'CHANGEPRICE' &&
  Boolean(answer.DynamicUpsellInfo?.DefaultCabinAttribute && answer.DynamicUpsellInfo.FareFamilies) &&
  answer.BrandOrder <= 0 &&
  !answer.ContractDetail?.fareFamilies?.length;

/**
 * Returns whether the upgrade pop-up is open after a response. The pop-up may already have opened while the service was
 * verifying the fare. The next response must not reopen it after the traveller has declined, nor close it under their
 * finger just because the price has changed.
 */
export function isUpgradePopUpOpen(
  state: FlightState,
  answer: PaymentResponse,
  request: PaymentRequest,
): boolean {
  const { cid, locatorkey, verificationStatus } = selectPayment(state);
  const { upsellInfo, showUpsellPopup } = selectUpsell(state);
  const isSameFare = cid === request.xmlid && locatorkey === request.contractLocatorKey;
  if (!isSameFare || verificationStatus !== 'INPROGRESS' || !upsellInfo) {
    return setUpsellPopup(request, answer);
  }
  const isAvailable = answer.VerificationStatus === 'INPROGRESS' || isVerified(answer.VerificationStatus);
  return showUpsellPopup && isAvailable && Boolean(answer.DynamicUpsellInfo);
}
