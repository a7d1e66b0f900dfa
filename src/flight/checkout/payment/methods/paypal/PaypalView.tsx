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

/** The wallet shows its own window only to a browser that it knows. */
const userAgent = Platform.select({
  ios: 'Mozilla/5.0 (iPhone; CPU iPhone OS 8_3 like Mac OS X) FxiOS/1.0 Mobile/12F69',
});

const FOLDED = 0.25;
const LEAST_HEIGHT = 210;

export type PaypalViewProps = Pick<PaymentPanelProps, 'paymentSettings' | 'onPaymentOptionChange'> & {
  /** Why the button has to be pressed again. */
  failure: string;
};

/** The wallet's button in a sheet, which gives it the whole screen once it is pressed. */
export function PaypalView({ paymentSettings, onPaymentOptionChange, failure }: PaypalViewProps) {
  const dispatch = useAppDispatch();
  const colors = useColors();
  const styles = sheet(colors);
  const window = useWindowDimensions();
  const amount = toAmount(useAppSelector(selectDue));
  // A new total has a page of its own: what the traveller was doing at the wallet's ends, and can't be approved any more.
  const [askedFor, setAskedFor] = useState<number | null>(null);
  const isExpanded = askedFor === amount;
  const [loaded, setLoaded] = useState<number | null>(null);
  const texts = paymentTexts();
  // The wallet's own button would open it all the same, or was never loaded.
  const isCutOff = useIsOffline() && !isExpanded;
  const reason = askedFor === null || isExpanded ? failure : texts.PayPalNewTotal;
  const note = isCutOff ? texts.NotConnected : reason;

  const take = (message: unknown) => {
    const { msg, data } = (message ?? {}) as PageMessage;
    if (msg === 'loaded' || msg === 'error') setLoaded(amount);
    if (msg === 'expand') {
      logEvent(analyticsEvents.paypalExpanded);
      // The time at the wallet's must not count as idle.
      dispatch(updateUserTouchTime());
      setAskedFor(amount);
    }
    if (msg === 'approve' || msg === 'cancel' || msg === 'close' || msg === 'error') setAskedFor(null);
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
        {!isCutOff && (
          <ScriptPage
            key={amount}
            title={texts.PayPal}
            html={paypalPage(amount, paymentSettings.paypalSetting?.TokenizationKey, colors.card)}
            userAgent={userAgent}
            onReport={take}
            onLeave={() => setAskedFor(null)}
          />
        )}
        {(loaded !== amount || isCutOff) && (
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
