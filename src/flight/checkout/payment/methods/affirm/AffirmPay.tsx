import { Text, View } from 'react-native';
import { useColors } from '../../../../../common/ui/colors';
import { useAppDispatch, useAppSelector } from '../../../../store/hooks';
import { selectPaymentMethods } from '../../../../store/payment/paymentSelectors';
import { paymentTexts } from '../../../paymentTexts';
import { selectDue } from '../../../price/ledger';
import { createAffirmBooking } from '../../affirmCheckout';
import { OptionRow } from '../../page/OptionRow';
import { paymentOptionStyles } from '../../page/paymentOptionStyles';
import type { PaymentPanelProps } from '../../page/paymentPanel';
import { submitValidation } from '../allowedRegions';
import { BillingForm } from '../BillingForm';
import { MethodFailure } from '../MethodFailure';
import { MethodLogo } from '../MethodLogo';
import { AffirmView } from './AffirmView';

function AffirmForm(panel: PaymentPanelProps) {
  const dispatch = useAppDispatch();
  return (
    <BillingForm
      panel={panel}
      getAddressError={submitValidation}
      onSubmit={() => void dispatch(createAffirmBooking())}
    />
  );
}

/** Notice that the lender has refused or could not be reached. Not shown if the traveller closed the window. */
function RefusalNotice({ scrollTo }: Pick<PaymentPanelProps, 'scrollTo'>) {
  const isRefused = useAppSelector((state) => selectPaymentMethods(state).isAffirmCancel);
  const isBooking = useAppSelector((state) => state.airPayment.addLoadingClass);
  const texts = paymentTexts();
  return (
    <MethodFailure
      title={texts.PaymentWithAffirmWasUnsuccessful}
      text={isRefused && !isBooking ? texts.PleaseChooseAnotherFormOfPaymentToContinue : ''}
      scrollTo={scrollTo}
    />
  );
}

/** Payment option for monthly instalments. */
export function AffirmPay(panel: PaymentPanelProps) {
  const styles = paymentOptionStyles(useColors());
  const amountDue = useAppSelector(selectDue);
  const texts = paymentTexts();
  if (!panel.paymentSettings.isAffirmEnabled) return null;
  return (
    <>
      <OptionRow
        method="affirmpay"
        label={texts.EasyMonthlyPayments}
        logo={<MethodLogo of="affirm" />}
        {...panel}
      />
      {panel.selectedPaymentOption === 'affirmpay' && (
        <View style={styles.affirmContainer}>
          <RefusalNotice scrollTo={panel.scrollTo} />
          <AffirmView amount={amountDue * 100} />
          <Text style={styles.affirmProvideBillingAddressMsg}>{`${texts.ProvideBillingAddress}.`}</Text>
          <Text style={styles.affirmProvideBillingAddressMsg}>{`${texts.AvailableOnlyToUSResidents}.`}</Text>
          <AffirmForm {...panel} />
        </View>
      )}
    </>
  );
}
