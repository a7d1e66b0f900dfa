import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { maskText } from '../../../../../common/form/masks';
import { inQuotes } from '../../../../../common/text/language';
import { parameterizedString } from '../../../../../common/text/placeholders';
import { useColors } from '../../../../../common/ui/colors';
import { NoticeBox } from '../../../../../common/ui/NoticeBox';
import { useIsPicture, useIsSnapshot } from '../../../../../common/ui/snapshotPage';
import { analyticsEvents } from '../../../../analytics/flightEvents';
import { logEvent } from '../../../../analytics/logEvent';
import { useAppDispatch, useAppSelector } from '../../../../store/hooks';
import { selectPaymentMethods } from '../../../../store/payment/paymentSelectors';
import { paymentTexts } from '../../../paymentTexts';
import { bookErrorText } from '../../page/BookErrorNotice';
import { OptionRow } from '../../page/OptionRow';
import { paymentOptionStyles } from '../../page/paymentOptionStyles';
import type { PaymentPanelProps } from '../../page/paymentPanel';
import { BillingForm } from '../BillingForm';
import { MethodLogo } from '../MethodLogo';
import { bookApproved, selectApproval } from './approval';
import { PaypalView } from './PaypalView';

type PaypalFormProps = { panel: PaymentPanelProps; setTotalNew: (isNew: boolean) => void };

/**
 * Form with the address that the wallet returned with its approval. The traveller can still change it before the
 * booking is sent.
 */
function PaypalForm({ panel, setTotalNew }: PaypalFormProps) {
  const dispatch = useAppDispatch();
  return (
    <BillingForm
      panel={panel}
      takesTravelerEmail={false}
      onSubmit={(billing, form) => {
        void dispatch(bookApproved(billing)).then((matchesTotal) => setTotalNew(!matchesTotal));
        panel.scrollTo(form);
      }}
    />
  );
}

function ApprovalNotice({ email }: { email: string }) {
  const styles = paymentOptionStyles(useColors());
  const texts = paymentTexts();
  const isPicture = useIsPicture();
  return (
    <NoticeBox kind="success" isAnnounced>
      <Text style={styles.text}>
        {`${texts.PayPalAccount} `}
        <Text style={styles.bold}>{isPicture ? maskText(email, 'email') : email}</Text>
        {`. ${texts.PayPalAccount1}`}
        <Text style={styles.bold}>{` ${inQuotes(texts.ConfirmAndBook, "'")} `}</Text>
        {texts.PayPalAccount2}
      </Text>
    </NoticeBox>
  );
}

function PaypalPanel(panel: PaymentPanelProps) {
  const isSnapshot = useIsSnapshot();
  const styles = paymentOptionStyles(useColors());
  const status = useAppSelector((state) => selectPaymentMethods(state).paypalInfo?.Status);
  const hasFailed = status === 'Cancel' || status === 'Error';
  const approval = useAppSelector(selectApproval);
  const refusal = useAppSelector(bookErrorText);
  const [isTotalNew, setTotalNew] = useState(false);
  const texts = paymentTexts();
  return (
    <View style={styles.paypalContainer}>
      {hasFailed && (
        <NoticeBox kind="error" title={texts.PayPalAccount4}>
          {texts.PleaseChooseAnotherFormOfPaymentToContinue}
        </NoticeBox>
      )}
      {approval ? (
        <>
          <ApprovalNotice email={approval.billingInfo.email} />
          <PaypalForm panel={panel} setTotalNew={setTotalNew} />
        </>
      ) : (
        <>
          {!isSnapshot && (
            <PaypalView
              {...panel}
              failure={
                (hasFailed && texts.PayPalAccount4) ||
                (isTotalNew && texts.PayPalNewTotal) ||
                parameterizedString(refusal, texts.ConfirmAndBook)
              }
            />
          )}
          <Text style={styles.note}>{`${texts.PayPalUsAccount}.`}</Text>
        </>
      )}
    </View>
  );
}

/** PayPal approves the payment first, then the book button sends the booking. */
export function Paypal(panel: PaymentPanelProps) {
  const isSnapshot = useIsSnapshot();
  useEffect(() => {
    if (!isSnapshot) logEvent(analyticsEvents.paypalRendered);
  }, [isSnapshot]);
  if (!panel.paymentSettings.paypalSetting) return null;
  return (
    <>
      <OptionRow method="paypal" label={paymentTexts().PayPal} logo={<MethodLogo of="paypal" />} {...panel} />
      {panel.selectedPaymentOption === 'paypal' && <PaypalPanel {...panel} />}
    </>
  );
}
