import { useState } from 'react';
import { ActivityIndicator, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { themed, useColors } from '../../../../../common/ui/colors';
import { LiveText } from '../../../../../common/ui/LiveRegion';
import { Sheet } from '../../../../../common/ui/Sheet';
import { useIsOffline } from '../../../../../platform/networkState';
import { analyticsEvents } from '../../../../analytics/flightEvents';
import { logEvent } from '../../../../analytics/logEvent';
import { useAppDispatch, useAppSelector } from '../../../../store/hooks';
import { updateUserTouchTime } from '../../../../store/userActivityActions';
import { paymentTexts } from '../../../paymentTexts';
import { selectDue } from '../../../price/ledger';
import { toAmount } from '../../../price/money';
import { updatePayPalInfo } from '../../methodActions';
import type { PaymentPanelProps } from '../../page/paymentPanel';
import { ScriptPage } from '../ScriptPage';
import { onPaypalAuthSucess, type PaypalPayload } from './approval';
import { paypalPage } from './paypalPage';

type PageMessage = { msg?: string; data?: PaypalPayload };

/** The wallet opens its own window only in browsers that it knows. */
const userAgent = Platform.select({
  ios: 'Mozilla/5.0 (iPhone; CPU iPhone OS 8_3 like Mac OS X) FxiOS/1.0 Mobile/12F69',
});

const FOLDED = 0.25;
const LEAST_HEIGHT = 210;

export type PaypalViewProps = Pick<PaymentPanelProps, 'paymentSettings' | 'onPaymentOptionChange'> & {
  /** Why the wallet's button has to be pressed again, or an empty string. */
  failure: string;
};

/** Sheet with the wallet's button. Once the button is pressed, the sheet covers the whole screen. */
export function PaypalView({ paymentSettings, onPaymentOptionChange, failure }: PaypalViewProps) {
  const dispatch = useAppDispatch();
  const colors = useColors();
  const styles = sheet(colors);
  const window = useWindowDimensions();
  const amount = toAmount(useAppSelector(selectDue));
  // Total for which the wallet was opened. A new total loads a new page, so that the old amount can no longer be
  // approved.
  const [openedFor, setOpenedFor] = useState<number | null>(null);
  const isExpanded = openedFor === amount;
  const [loaded, setLoaded] = useState<number | null>(null);
  const texts = paymentTexts();
  // Hides the wallet's button while offline. The button would still open the wallet, or may never have loaded.
  const isButtonHidden = useIsOffline() && !isExpanded;
  const reason = openedFor === null || isExpanded ? failure : texts.PayPalNewTotal;
  const note = isButtonHidden ? texts.NotConnected : reason;

  const handleReport = (message: unknown) => {
    const { msg, data } = (message ?? {}) as PageMessage;
    if (msg === 'loaded' || msg === 'error') setLoaded(amount);
    if (msg === 'expand') {
      logEvent(analyticsEvents.paypalExpanded);
      // The time spent in the wallet must not count as idle.
      dispatch(updateUserTouchTime());
      setOpenedFor(amount);
    }
    if (msg === 'approve' || msg === 'cancel' || msg === 'close' || msg === 'error') setOpenedFor(null);
    if (msg === 'approve' && data) dispatch(onPaypalAuthSucess(data, amount));
    if (msg === 'cancel') dispatch(updatePayPalInfo({ Status: 'Cancel' }));
    if (msg === 'close' || msg === 'error') dispatch(updatePayPalInfo({ Status: 'Error' }));
  };
  return (
    <Sheet
      title={texts.PayPal}
      onRequestClose={() => onPaymentOptionChange('cardpay')}
      height={isExpanded ? 1 : Math.max(FOLDED, LEAST_HEIGHT / window.height)}
      scrolls={false}
      testID="paypal-sheet"
    >
      <View style={styles.page}>
        {!isButtonHidden && (
          <ScriptPage
            key={amount}
            title={texts.PayPal}
            html={paypalPage(amount, paymentSettings.paypalSetting?.TokenizationKey, colors.card)}
            userAgent={userAgent}
            onPageMessage={handleReport}
            onLeave={() => setOpenedFor(null)}
          />
        )}
        {(loaded !== amount || isButtonHidden) && (
          <View style={[StyleSheet.absoluteFill, styles.waiting]}>
            <ActivityIndicator size="large" color={colors.link} />
          </View>
        )}
      </View>
      {!isExpanded && (
        <LiveText role="status" style={[styles.note, note && styles.failure]}>
          {note || `${texts.PayPalUsAccount}.`}
        </LiveText>
      )}
    </Sheet>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    page: { flex: 1 },
    waiting: { alignItems: 'center', justifyContent: 'center' },
    note: { padding: 12, fontSize: 12, textAlign: 'center', color: colors.textSoft },
    failure: { fontSize: 14, color: colors.error },
  }),
);
