import Svg, { Path, Rect } from 'react-native-svg';
import { useColors } from '../../../../../common/ui/colors';
import { addAttribute, quietly } from '../../../../analytics/logEvent';
import { updateUserLogin } from '../../../../config/settingsBridge';
import { useAppDispatch, useAppStore } from '../../../../store/hooks';
import { selectTravelerData } from '../../../../store/payment/paymentSelectors';
import { updateBillingInfo } from '../../../paymentActions';
import { paymentTexts } from '../../../paymentTexts';
import { createNewCardBooking } from '../../bookWithMethod';
import { updateCardInfo } from '../../methodActions';
import { singleStepLoginOrRegister } from '../account/singleStepLoginOrRegister';
import { OptionRow } from '../OptionRow';
import type { PaymentPanelProps } from '../paymentPanel';
import type { PaymentFormValues } from '../usePaymentForm';
import { CardForm } from './CardForm';

declare global {
  /** Cardholder name as typed, before the form replaced letters such as "é". Nothing in this app sets it. */
  var ORIGINAL_UNICODE_NAME: string | undefined;
}

const CardIcon = ({ color }: { color: string }) => (
  <Svg width={28} height={20} viewBox="0 0 28 20" aria-hidden>
    <Rect x={1} y={1} width={26} height={18} rx={3} stroke={color} strokeWidth={1.5} fill="none" />
    <Path d="M1 7H27M5 14H11" stroke={color} strokeWidth={2.5} />
  </Svg>
);

const reportName = (accountHolder: string | undefined): void =>
  quietly(() => {
    const { ORIGINAL_UNICODE_NAME: original, torvikSetting } = globalThis;
    if (!torvikSetting.VersionSettings.Codes?.includes('track_unicode') || original === accountHolder) return;
    addAttribute('cardholder_unicode', `${original || '-'} : ${accountHolder || '-'}`);
  });

export function NewCardPay(panel: PaymentPanelProps) {
  const { link } = useColors();
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const pay = ({ cardsInfo = [], billingInfo: typed }: PaymentFormValues) => {
    reportName(cardsInfo[0]?.accountHolder);
    // The password is sent to the account service only.
    const { password, ...billingInfo } = typed;
    dispatch(updateCardInfo(cardsInfo));
    dispatch(updateBillingInfo(billingInfo));
    void dispatch(createNewCardBooking(false, cardsInfo, billingInfo));
    const traveler = selectTravelerData(store.getState()).travelerList?.[0];
    if (!password || !traveler) return;
    void singleStepLoginOrRegister(traveler, password, (user) => user && dispatch(updateUserLogin(user)));
  };
  return (
    <>
      <OptionRow
        method="cardpay"
        label={paymentTexts().CreditOrDebitCard}
        logo={<CardIcon color={link} />}
        {...panel}
      />
      {panel.selectedPaymentOption === 'cardpay' && <CardForm {...panel} onSubmit={pay} />}
    </>
  );
}
