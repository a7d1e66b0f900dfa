import type { ReactElement } from 'react';
import { ConfirmIcon, FailureIcon } from '../../../domain/icons/feedbackIcons';

/** What the traveller is told after a purchase. */
export type PurchaseFeedback = { text: string; icon: ReactElement; failure: boolean };

export const purchaseNotice = (text: string, failure: boolean): PurchaseFeedback => ({
  text,
  icon: failure ? <FailureIcon height={28} width={28} /> : <ConfirmIcon height={28} width={28} />,
  failure,
});
