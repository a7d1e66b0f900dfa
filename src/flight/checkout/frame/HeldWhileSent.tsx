import { type ReactNode, useCallback } from 'react';
import { PressHold } from '../../../common/ui/TapArea';
import { useAppStore } from '../../store/hooks';
import { presentPurchase } from '../payment/presentPurchase';

/**
 * What stands above a book button: while its booking is sent nothing there can be changed. The button may say longer than
 * that that it books, such as while a lender is asked.
 */
export function HeldWhileSent({ children }: { children: ReactNode }) {
  const { getState } = useAppStore();
  const isSending = useCallback(
    () => getState().airPayment.addLoadingClass && Boolean(presentPurchase(getState).unanswered),
    [getState],
  );
  return <PressHold value={isSending}>{children}</PressHold>;
}
