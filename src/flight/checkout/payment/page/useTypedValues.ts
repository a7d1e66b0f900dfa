import { useEffect, useRef, useState } from 'react';
import { rememberRequest } from '../../../../common/async/rememberRequest';
import { countSignOuts } from '../../../../common/person';
import { useIsSnapshot } from '../../../../common/ui/snapshotPage';
import { callNoteAPI } from '../../../analytics/abandonment';
import { useAppStore } from '../../../store/hooks';
import { selectPaymentMethods } from '../../../store/payment/paymentSelectors';
import type { PaymentMethod } from '../../../store/payment/records';
import { type CardDetalils, saveBillingDataIntoStorage } from '../../billing';
import { updateBillingInfo } from '../../paymentActions';
import { updateCardInfo } from '../methodActions';
import { paymentForm } from '../paymentForm';
import type { BillingValues } from './usePaymentForm';

type Typed = { cards: CardDetalils[] | null; billing: BillingValues };

const methodsWithBilling: readonly PaymentMethod[] = ['cardpay', 'affirmpay', 'venmo', 'paybright', 'paypal'];

/**
 * Saves what was typed into a payment form when the traveller selects another method or leaves the page. Card data is
 * kept in the store only, never on the device.
 */
export function useTypedValues(isCapture: boolean) {
  const store = useAppStore();
  const isSnapshot = useIsSnapshot();
  const isPicture = isCapture || isSnapshot;
  const typed = useRef<Typed>(undefined);
  const lastSaved = useRef<Typed>(undefined);
  const [isSamePerson] = useState(() => rememberRequest(() => [countSignOuts()]));

  const saveInfo = () => {
    if (isPicture || !isSamePerson()) return;
    const { dispatch, getState } = store;
    const method = selectPaymentMethods(getState()).selectedPaymentMethod;
    const latest = typed.current;
    lastSaved.current = latest;
    if (latest && methodsWithBilling.includes(method)) {
      const { password: _, ...billing } = latest.billing;
      if (method === 'cardpay') dispatch(updateCardInfo(latest.cards));
      dispatch(updateBillingInfo(billing));
      saveBillingDataIntoStorage(billing);
    }
    void dispatch(callNoteAPI('air/payment'));
  };

  const save = useRef(saveInfo);
  useEffect(() => {
    save.current = saveInfo;
  });
  useEffect(() => {
    if (isPicture) return;
    const form = paymentForm(store.getState);
    const keepTyped = () => {
      if (lastSaved.current !== typed.current) save.current();
    };
    form.saveTypedValues = keepTyped;
    return () => {
      if (form.saveTypedValues !== keepTyped) return;
      form.saveTypedValues = null;
      save.current();
    };
  }, [isPicture, store]);

  const collectFormValue = (cards: CardDetalils[] | null, billing: BillingValues) => {
    typed.current = { cards, billing };
  };
  return { collectFormValue, saveInfo };
}
