import type { ReactElement } from 'react';
import { ConfirmIcon, FailureIcon } from '../../../domain/icons/feedbackIcons';
import { isNotSent } from '../../frame/notSent';
import { isAnswerLost } from '../lostAnswer';

export type PurchaseFeedback = {
  text: string;
  icon: ReactElement;
  failure: boolean;
  /** The part of `text` about refused items. They are not in the booking, and may no longer be in the cart. */
  refusedText: string;
};

/** Returns the message for a purchase that was not confirmed, or the `refused` text if it was refused. */
export function failureText(answer: Parameters<typeof isAnswerLost>[0], refused: string): string {
  const { PurchaseUnconfirmedFeedback, PurchaseSignedOutFeedback, PurchaseNotSentFeedback } =
    globalThis.iLn.SelfServeResources;
  if (answer.statusCode === 401) return PurchaseSignedOutFeedback;
  if (isNotSent(answer)) return PurchaseNotSentFeedback;
  return isAnswerLost(answer) ? PurchaseUnconfirmedFeedback : refused;
}

export const purchaseNotice = (text: string, failure: boolean, refusedText = ''): PurchaseFeedback => ({
  text,
  refusedText,
  icon: failure ? <FailureIcon height={28} width={28} /> : <ConfirmIcon height={28} width={28} />,
  failure,
});
