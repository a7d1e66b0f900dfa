import { useAppSelector } from '../../../../store/hooks';
import { selectPaymentMethods } from '../../../../store/payment/paymentSelectors';
import { paymentTexts } from '../../../paymentTexts';
import { OptionRow } from '../OptionRow';
import type { PaymentPanelProps } from '../paymentPanel';
import { SavedCardForm } from './SavedCardForm';

export function SavedCardPay(panel: PaymentPanelProps) {
  const cards = useAppSelector((state) => selectPaymentMethods(state).profileCreditCardList);
  if (!cards?.length) return null;
  return (
    <>
      <OptionRow method="savecard" label={paymentTexts().PayWithSavedCard} {...panel} />
      {panel.selectedPaymentOption === 'savecard' && <SavedCardForm {...panel} cards={cards} />}
    </>
  );
}
