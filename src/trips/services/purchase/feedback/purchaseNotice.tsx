import type { ReactElement } from 'react';
import { ConfirmIcon, FailureIcon } from '../../../domain/icons/feedbackIcons';
import { isNotSent } from '../../frame/notSent';
import { isAnswerLost } from '../lostAnswer';

/** What the traveller is told after a purchase. */
export type PurchaseFeedback = {
  text: string;
  icon: ReactElement;
  failure: boolean;
  /** The part of it that tells what was refused: that isn't in the booking, and may have left the cart. */
  refused: string;
};

/** The word for a purchase that was not confirmed: its own when it was refused. */
export function failureText(answer: Parameters<typeof isAnswerLost>[0], refused: string): string {
  const { PurchaseUnconfirmedFeedback, PurchaseSignedOutFeedback, PurchaseNotSentFeedback } =
    globalThis.iLn.SelfServeResources;
  if (answer.statusCode === 401) return PurchaseSignedOutFeedback;
  if (isNotSent(answer)) return PurchaseNotSentFeedback;
  return isAnswerLost(answer) ? PurchaseUnconfirmedFeedback : refused;
}

export const purchaseNotice = (text: string, failure: boolean, refused = ''): PurchaseFeedback => ({
  text,
  refused,
  icon: failure ? <FailureIcon height={28} width={28} /> : <ConfirmIcon height={28} width={28} />,
  failure,
});
