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
 * Closes the payment sheet with a notice if a load empties the cart, because everything was bought on another phone or
 * by an earlier payment, or because the flight has left. Purchases made in this sheet have their own notice.
 */
export function useCloseWhenNothingToPay({
  guid = '',
  goods,
  purchaseLoader: isPaying,
  ...sheet
}: PaymentSheet): void {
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
