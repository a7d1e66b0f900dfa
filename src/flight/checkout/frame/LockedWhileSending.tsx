import { type ReactNode, useCallback } from 'react';
import { PressLock } from '../../../common/ui/TapArea';
import { useAppStore } from '../../store/hooks';
import { purchaseState } from '../payment/purchaseState';

/**
 * Blocks presses on the content above a book button while its booking is being sent. The button may look busy for
 * longer, for example while a lender is asked for approval.
 */
export function LockedWhileSending({ children }: { children: ReactNode }) {
  const { getState } = useAppStore();
  const isSending = useCallback(
    () => getState().airPayment.addLoadingClass && Boolean(purchaseState(getState).runningAttempt),
    [getState],
  );
  return <PressLock value={isSending}>{children}</PressLock>;
}
