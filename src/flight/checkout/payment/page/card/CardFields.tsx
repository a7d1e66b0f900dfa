import { useEffect } from 'react';
import { useFormContext, useWatch } from 'react-hook-form';
import { creditCardValidator } from '../../../../../common/cards/creditCardValidator';
import { CheckBox } from '../../../../../common/ui/CheckBox';
import { useAppDispatch, useAppSelector } from '../../../../store/hooks';
import { selectPaymentMethods } from '../../../../store/payment/paymentSelectors';
import { selectIsSignedIn } from '../../../../store/session';
import { paymentTexts } from '../../../paymentTexts';
import { selectDue } from '../../../price/ledger';
import { toAmountText } from '../../../price/money';
import { updateSaveFutureCard } from '../../methodActions';
import type { PaymentFormValues } from '../usePaymentForm';
import { CardLogos } from './CardLogos';
import type { CardFeeList } from './cardFieldRules';
import { SingleCard } from './SingleCard';

type CardFieldsProps = { cardFeeList: CardFeeList; isCapture?: boolean };

/**
 * Card logos, with the type highlighted as soon as the first digits identify it. The form keeps the last type that was
 * recognised.
 */
function TypedLogos({ cardFeeList }: CardFieldsProps) {
  const { control, setValue } = useFormContext<PaymentFormValues>();
  const cardNumber = useWatch({ control, name: 'cardsInfo.0.cardNumber' });
  const code = cardNumber ? creditCardValidator.validate(cardNumber, false).card_type?.code : undefined;
  useEffect(() => {
    if (code) setValue('cardsInfo.0.cardType', code);
  }, [code, setValue]);
  return <CardLogos cardFeeList={cardFeeList} higlightCard={code ? [code] : []} />;
}

function SaveCardCheckBox() {
  const dispatch = useAppDispatch();
  const isSaved = useAppSelector((state) => selectPaymentMethods(state).isCardSaveForFuture);
  const toggle = () => dispatch(updateSaveFutureCard(!isSaved));
  return <CheckBox isChecked={isSaved} onChange={toggle} label={paymentTexts().SaveThisCard} />;
}

export function CardFields({ cardFeeList, isCapture }: CardFieldsProps) {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const total = useAppSelector((state) => toAmountText(selectDue(state)));
  const { setValue } = useFormContext<PaymentFormValues>();
  useEffect(() => setValue('cardsInfo.0.amount', total), [total, setValue]);
  return (
    <>
      <TypedLogos cardFeeList={cardFeeList} />
      <SingleCard cardIndex={0} cardFeeList={cardFeeList} isCapture={isCapture} />
      {isSignedIn && <SaveCardCheckBox />}
    </>
  );
}
