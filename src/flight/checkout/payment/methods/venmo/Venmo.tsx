import { useEffect, useRef } from 'react';
import { Text, View } from 'react-native';
import { useColors } from '../../../../../common/ui/colors';
import { onNativeEvent } from '../../../../../platform/nativeEvents';
import { useAppDispatch, useAppSelector } from '../../../../store/hooks';
import { selectPaymentMethods } from '../../../../store/payment/paymentSelectors';
import { submitValidation } from '../../../billing';
import { setLoadingClassLoader } from '../../../paymentActions';
import { paymentTexts } from '../../../paymentTexts';
import { useIsStill } from '../../../stillPage';
import { OptionRow } from '../../page/OptionRow';
import { paymentOptionStyles } from '../../page/paymentOptionStyles';
import type { PaymentPanelProps } from '../../page/paymentPanel';
import { openPurchase } from '../../purchaseNote';
import { BillingForm } from '../BillingForm';
import { MethodFailure } from '../MethodFailure';
import { MethodLogo } from '../MethodLogo';
import { takeApproval, takeFailure } from './venmoAnswers';

/** An approval may be told twice. */
const REPEAT_MS = 5000;

/** Hears the wallet as long as the page is open, whatever method is chosen by then. */
function useVenmoAnswers(): void {
  const dispatch = useAppDispatch();
  const isStill = useIsStill();
  const lastApproval = useRef(Number.NEGATIVE_INFINITY);
  useEffect(() => {
    if (isStill || !globalThis.isHomeReactNative) return;
    const stops = [
      onNativeEvent('VenmoModule', 'venmoSuccess', (result) => {
        if (Date.now() - lastApproval.current < REPEAT_MS) return;
        if (dispatch(takeApproval(result))) lastApproval.current = Date.now();
      }),
      onNativeEvent('VenmoModule', 'venmoError', (failure) => dispatch(takeFailure(failure))),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [dispatch, isStill]);
}

function VenmoForm({ panel, merchant }: { panel: PaymentPanelProps; merchant: string | undefined }) {
  const dispatch = useAppDispatch();
  const showVenmoCheckout = async () => {
    if (!(await dispatch(openPurchase('venmo')))) return;
    // The wallet covers the page, and may be left.
    dispatch(setLoadingClassLoader(false));
    if (globalThis.startVenmo) globalThis.startVenmo(merchant);
    else dispatch(takeFailure({ error: 'The host has no Venmo' }));
  };
  return (
    <BillingForm
      panel={panel}
      refusalOf={submitValidation}
      methodName="Venmo"
      onSubmit={() => void showVenmoCheckout()}
    />
  );
}

/** Paying with Venmo: the book button opens its app, whose approval books. */
export function Venmo(panel: PaymentPanelProps) {
  const styles = paymentOptionStyles(useColors());
  const { venmoError, paymentMethodSettings } = useAppSelector(selectPaymentMethods);
  const setting = paymentMethodSettings?.BrainTreeSetting;
  const texts = paymentTexts();
  useVenmoAnswers();
  if (!setting) return null;
  return (
    <>
      <OptionRow
        method="venmo"
        label="Venmo"
        badge={texts.NewMethod}
        logo={<MethodLogo of="venmo" />}
        {...panel}
      />
      {panel.selectedPaymentOption === 'venmo' && (
        <View style={styles.paypalContainer}>
          <MethodFailure text={venmoError} scrollTo={panel.scrollTo} />
          <Text style={[styles.text, styles.bold]}>{texts.VenmoEasy}</Text>
          <Text style={styles.text}>
            {`${texts.VenmoBillingFirst} "${texts.ConfirmAndBook}" ${texts.VenmoButton}`}
          </Text>
          <Text style={styles.note}>{texts.VenmoNeedsApp}</Text>
          <VenmoForm panel={panel} merchant={setting.MerchantIdentifier} />
        </View>
      )}
    </>
  );
}
