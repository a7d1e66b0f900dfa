import type { ReactElement } from 'react';
import { ConfirmIcon, FailureIcon } from '../../../domain/icons/feedbackIcons';

/** What the traveller is told after a purchase. */
export type PurchaseFeedback = { text: string; icon: ReactElement; failure: boolean };

export const purchaseNotice = (text: string, failure: boolean): PurchaseFeedback => ({
  text,
  icon: failure ? <FailureIcon height={28} width={28} /> : <ConfirmIcon height={28} width={28} />,
  failure,
});

const OK = 200;

/** An answer with a body and the right status. */
export const isBought = (answer: unknown, statusCode?: number | string | null): boolean =>
  Boolean(answer) && statusCode === OK;
