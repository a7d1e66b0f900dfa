import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import type { MaybeTransactionId } from '../../../domain/records/confirmationTrip';
import { FlowType } from '../../../domain/vocabulary/bookingKinds';
import { PaymentTypeSelection } from '../../../domain/vocabulary/payments';
import { readSoldAddOns, type SoldAddOns } from '../cartAfterPurchase';
import { isBought } from '../isBought';
import { failureText, type PurchaseFeedback, purchaseNotice } from './purchaseNotice';

type Status = number | string | null;

const texts = () => globalThis.iLn.SelfServeResources;

function refusal(answer: Parameters<typeof failureText>[0], text: string): PurchaseFeedback {
  const message = failureText(answer, text);
  return purchaseNotice(message, true, message === text ? message : '');
}

/** Without a status there was no purchase, so the message is empty. */
function feedbackOf(
  response: unknown,
  status: Status | undefined,
  [success, failure]: [string, string],
  logOutcome: (outcome: 'SUCCESSFUL' | 'FAILURE') => void,
): PurchaseFeedback {
  if (!status) return purchaseNotice('', false);
  const isDone = isBought(response, status);
  logOutcome(isDone ? 'SUCCESSFUL' : 'FAILURE');
  return isDone ? purchaseNotice(success, false) : refusal({ statusCode: status, response }, failure);
}

export function getSeatPurchaseFeedback(
  transactionId: MaybeTransactionId,
  guid: string | undefined,
  bookSeatResponse: unknown,
  statusCode?: Status,
  clearSelectedSeats?: () => void,
  paymentTypeSelected: number = PaymentTypeSelection.SAVED_CARD,
): PurchaseFeedback {
  const { SeatRequestSuccessFeedback, SeatRequestFailedFeedback } = texts();
  const feedback = feedbackOf(
    bookSeatResponse,
    statusCode,
    [SeatRequestSuccessFeedback, SeatRequestFailedFeedback],
    (outcome) =>
      logEvent(
        EventNames[`SEAT_PURCHASE_${outcome}`],
        { transactionId, bookSeatResponse, guid },
        { paymentTypeSelected },
      ),
  );
  if (statusCode && bookSeatResponse) clearSelectedSeats?.();
  return feedback;
}

export function getLoungePurchaseFeedback(
  transactionId: MaybeTransactionId,
  guid: string | undefined,
  response: unknown,
  statusCode?: Status,
  onAnswer?: () => void,
): PurchaseFeedback {
  const { LoungeRequestSuccessFeedback, LoungeRequestFailedFeedback } = texts();
  const feedback = feedbackOf(
    response,
    statusCode,
    [LoungeRequestSuccessFeedback, LoungeRequestFailedFeedback],
    (outcome) =>
      logEvent(EventNames[`LOUNGE_PURCHASE_${outcome}`], { response }, { transactionId, response, guid }),
  );
  if (statusCode && response) onAnswer?.();
  return feedback;
}

const insuranceTypes: readonly unknown[] = ['Insurance_Basic', 'Insurance_Upgrade'];

export function getHotelCarInsurancePurchaseFeedback(
  transactionId: MaybeTransactionId,
  guid: string | undefined,
  purchasedAncillary: SoldAddOns | undefined,
  statusCode?: Status,
  flowType?: number | null,
): PurchaseFeedback {
  const isHotel = flowType === FlowType.HOTEL;
  const kind = isHotel ? 'HOTEL' : 'CAR';
  const resource = isHotel ? 'Insurance' : 'CarInsurance';
  const isConfirmed = isBought(purchasedAncillary, statusCode);
  const isDone =
    isConfirmed &&
    readSoldAddOns(purchasedAncillary).some(
      ({ Type, Purchased }) => insuranceTypes.includes(Type) && Purchased,
    );

  logEvent(EventNames[`${kind}_INSURANCE_PURCHASED_${isDone ? 'SUCCESSFUL' : 'FAILED'}`], {
    transactionId,
    ...(!isConfirmed && { purchasedAncillary: purchasedAncillary ?? [] }),
    guid,
  });
  const text = texts()[`${resource}Request${isDone ? 'Success' : 'Failed'}Feedback`];
  return isDone ? purchaseNotice(text, false) : refusal({ statusCode, response: purchasedAncillary }, text);
}

export function getBaggagePurchaseFeedback(response?: unknown, error?: unknown) {
  if (error) return { failed: true, error };
  return response
    ? { failed: false, error: undefined }
    : { failed: true, error: texts().AdditionalBaggagePurchaseFailed };
}
