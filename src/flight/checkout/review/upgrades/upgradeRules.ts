import type { FlightState } from '../../../store';
import { selectContract, selectPayment, selectUpsell } from '../../../store/payment/paymentSelectors';
import type { SignTable } from '../../../ui/fareBrands/features';
import type { PaymentResponse } from '../../payment/paymentAnswer';
import type { PaymentRequest } from '../../payment/paymentRequest';
import { isVerified } from '../../steps';

/** So many advantages of a fare are shown until the list is opened: in the question for an upgrade, and in the table. */
export const ADVANTAGES_AT_FIRST = { question: 10, table: 8 } as const;

/** What the service's letters say of an advantage: in the question, and in the table of the present and the better fares. */
export const SIGNS = {
  question: { F: 'included', D: 'missing', C: 'extra', N: 'extra' },
  present: { F: 'included', R: 'included', W: 'missing', D: 'missing', C: 'extra', other: 'missing' },
  better: { F: 'included', R: 'included', W: 'included', D: 'missing', other: 'extra' },
} as const satisfies Record<string, SignTable>;

/** Whether prices of better brands are told for each way. One way, or several cities, have no half of a price. */
export const isPricedEachWay = (state: FlightState): boolean =>
  Boolean(selectPayment(state).ombrixTestList?.ShowEachWayPriceOnUpsell) &&
  selectContract(state)?.trips.length === 2;

/** Whether the traveller is asked for an upgrade when the checkout opens. */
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
 * While the service still verifies the fare, a better brand may be offered already. The next answer does not ask again
 * where it was turned down, and does not take the question away, under the finger, because the price has changed.
 */
export function isBrandOffered(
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
  const isThere = answer.VerificationStatus === 'INPROGRESS' || isVerified(answer.VerificationStatus);
  return showUpsellPopup && isThere && Boolean(answer.DynamicUpsellInfo);
}
