import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useColors } from '../../../../../common/ui/colors';
import { NoticeBox } from '../../../../../common/ui/NoticeBox';
import { onApplePay } from '../../../../../platform/applePay';
import { logEvent } from '../../../../analytics/logEvent';
import { useAppSelector, useAppStore } from '../../../../store/hooks';
import { selectPaymentMethods, selectTravelers } from '../../../../store/payment/paymentSelectors';
import { updateBookCount } from '../../../../store/userActivityActions';
import { bookingLife } from '../../../bookingLife';
import { paymentTexts } from '../../../paymentTexts';
import { selectDue } from '../../../price/ledger';
import { useIsStill } from '../../../stillPage';
import { applePaySuccessHandler, type WalletResult } from '../../applePaySuccess';
import { applePayError } from '../../methodActions';
import { OptionRow } from '../../page/OptionRow';
import { paymentOptionStyles } from '../../page/paymentOptionStyles';
import type { PaymentPanelProps } from '../../page/paymentPanel';
import { forgetPurchase } from '../../purchaseNote';
import { MethodLogo } from '../MethodLogo';

/** Hears the wallet's sheet, which the book button has opened. */
function useWalletAnswers(showFailure: () => void): void {
  const { dispatch, getState } = useAppStore();
  const isStill = useIsStill();
  const fail = (Value: unknown) => {
    dispatch(forgetPurchase());
    dispatch(applePayError(true));
    logEvent({ Category: 'airPayment', Action: 'applepay_error', Value });
    dispatch(updateBookCount(0));
    showFailure();
  };
  const succeed = (result: unknown) => {
    const state = getState();
    // What the sheet has asked for, whatever was changed since then.
    const asked = bookingLife(getState).noted?.fields.oldSelectedPrice;
    applePaySuccessHandler(result as WalletResult, fail, dispatch, {
      travelerEmail: selectTravelers(state)?.[0]?.Email,
      totalPriceWithDiscount: (asked ?? selectDue(state)) || 1,
    });
  };
  const answers = useRef({ fail, succeed });
  answers.current = { fail, succeed };
  useEffect(() => {
    if (isStill || !globalThis.isHomeReactNative) return;
    const stops = [
      onApplePay('applePayError', (value) => value && answers.current.fail(value)),
      onApplePay('applePayResponse', (result) => result && answers.current.succeed(result)),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [isStill]);
}

/** Paying with the phone's own wallet. */
export function ApplePay(panel: PaymentPanelProps) {
  const styles = paymentOptionStyles(useColors());
  const hasFailed = useAppSelector((state) => selectPaymentMethods(state).applePayError);
  const view = useRef<View>(null);
  const texts = paymentTexts();
  useWalletAnswers(() => panel.scrollTo(view.current));
  return (
    <View ref={view} collapsable={false}>
      <OptionRow
        method="applepay"
        label="Apple Pay"
        badge={texts.NewMethod}
        logo={<MethodLogo of="applePay" />}
        {...panel}
      />
      {panel.selectedPaymentOption === 'applepay' && hasFailed && (
        <View style={styles.paypalContainer}>
          <NoticeBox kind="error">{texts.ApplePayErrorMsg}</NoticeBox>
        </View>
      )}
    </View>
  );
}
