import { useEffect, useRef } from 'react';
import { flownFlights } from '../../domain/offers/flownFlights';
import { getConfirmationSelector } from '../../domain/state/tripsSelectors';
import { tripsState } from '../../domain/state/tripsState';
import { goodsInBooking } from '../../services/purchase/cartAfterReload';
import { purchaseNotice } from '../../services/purchase/feedback/purchaseNotice';
import type { PaidOnce } from '../payment/PaymentDoubt';
import type { PurchaseSheetProps } from './PurchaseSheet';

type PaymentSheet = Pick<
  PurchaseSheetProps,
  'isModalVisible' | 'closeModal' | 'purchaseLoader' | 'showSnackbar'
> &
  Pick<PaidOnce, 'guid' | 'goods'>;

/**
 * While the sheet is open, a load may show that all of it was bought on another phone, or by the last payment after all,
 * or that its flight has left. What is paid for here has a word of its own.
 */
export function useEmptied({ guid = '', goods, purchaseLoader: isPaying, ...sheet }: PaymentSheet): void {
  const last = useRef({ goods, isPaying });
  useEffect(() => {
    const before = last.current;
    last.current = { goods, isPaying };
    if (!sheet.isModalVisible || before.isPaying || goods.length || !before.goods.length) return;
    const state = tripsState();
    const inBooking = goodsInBooking(state, guid);
    const isBought = before.goods.every((name) => inBooking.includes(name));
    if (!isBought && !flownFlights(getConfirmationSelector(state)).ids.length) return;
    const { NothingLeftToPay, LeftBeforePayment } = globalThis.iLn.SelfServeResources;
    sheet.closeModal();
    sheet.showSnackbar?.(purchaseNotice(isBought ? NothingLeftToPay : LeftBeforePayment, !isBought));
  });
}
