import type { ReactElement } from 'react';
import { CancelledIcon, ConfirmIcon } from '../icons/feedbackIcons';

export type Feedback = { success: boolean; text: string; icon: ReactElement };

export function getCreateCheckInFeedback(success?: boolean, message?: string | null): Feedback {
  const texts = globalThis.iLn.SelfServeResources;
  return success
    ? {
        success: true,
        text: texts.BoardingPassRequestSuccessFeedback,
        icon: <ConfirmIcon width={28} height={28} />,
      }
    : {
        success: false,
        text: `${texts.BoardingPassRequestFailedFeedback} ${message || texts.PleaseTryAgain}`,
        icon: <CancelledIcon width={28} height={28} />,
      };
}
