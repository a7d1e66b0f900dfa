import { type ReactNode, useEffect, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { Mark } from '../../../common/ui/Mark';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { payAgainDelay } from '../../../common/unansweredPurchase';
import { Button } from '../../../kit/controls/Button';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { getConfirmationLoaderSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips } from '../../domain/state/tripsState';
import { isSameGuid } from '../../services/frame/bookingInFront';
import { getPaymentDoubtsSelector, isUnderWay } from '../../services/purchase/paymentDoubts';
import { purchaseRefused } from '../../services/purchase/purchaseActions';
import { getPurchaseRefusalsSelector } from '../../services/purchase/purchaseSelectors';
import { useTripsSelector } from '../../shell/store/hooks';

type PurchaseNewsProps = { guid?: string; onCheckAgain: () => void };

/** Not a live region, because screen readers already announced the news when it happened. */
function NewsBox({ title, text, children }: { title?: string; text: string; children?: ReactNode }) {
  const colors = useKitColors();
  const styles = sheet(colors);
  return (
    <View style={styles.box}>
      <Mark name="warning" size={22} color={colors.Text.Warning2} />
      <View style={styles.words}>
        {Boolean(title) && <ResponsiveText style={[styles.text, styles.title]}>{title}</ResponsiveText>}
        <ResponsiveText style={styles.text}>{text}</ResponsiveText>
        {children}
      </View>
    </View>
  );
}

/**
 * Shows what the traveller still has to know about payments for this booking: purchases that may have gone through,
 * until their result is known, and refused ones, until the traveller dismisses them.
 */
export function PurchaseNews({ guid, onCheckAgain }: PurchaseNewsProps) {
  const colors = useKitColors();
  const styles = sheet(colors);
  const texts = globalThis.iLn.SelfServeResources;
  const isLoading = useTripsSelector(getConfirmationLoaderSelector);
  const doubt = useTripsSelector(getPaymentDoubtsSelector)?.findLast(
    (one) => !isUnderWay(one) && isSameGuid(one.guid, guid),
  );
  const refusal = useTripsSelector(getPurchaseRefusalsSelector)?.find((one) => isSameGuid(one.guid, guid));
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  const wait = doubt && payAgainDelay(doubt.since);
  useEffect(() => {
    if (!wait) return;
    const timer = setTimeout(rerender, wait);
    return () => clearTimeout(timer);
  }, [wait]);
  if (!doubt && !refusal) return null;
  return (
    <View style={styles.list} testID="purchase-news">
      {doubt && (
        <NewsBox title={texts.PaymentDoubtTitle} text={wait ? texts.PaymentDoubtText : texts.PayAgainText}>
          <Button
            type="OUTLINE"
            haptics
            loader={isLoading}
            disabled={isLoading}
            onPress={onCheckAgain}
            containerStyle={styles.button}
            testID="purchase-news-check"
          >
            {texts.CheckPaymentAgain}
          </Button>
        </NewsBox>
      )}
      {refusal && (
        <View>
          <NewsBox text={refusal.text} />
          <Touchable
            haptics
            onPress={() => dispatchTrips(purchaseRefused({ guid, text: '' }))}
            accessibilityLabel={texts.Close}
            style={styles.close}
            testID="purchase-news-close"
          >
            <Mark name="cross" size={18} color={colors.Text.Primary} />
          </Touchable>
        </View>
      )}
    </View>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    list: { gap: normalizeHeight(8), marginBottom: normalizeHeight(10) },
    box: {
      flexDirection: 'row',
      gap: normalizeWidth(10),
      padding: normalizeWidth(14),
      paddingRight: 48,
      borderWidth: 1,
      borderColor: colors.WarningBorder,
      borderRadius: normalize(8),
      backgroundColor: colors.WarningBackground2,
    },
    words: { flex: 1, gap: normalizeHeight(6) },
    text: { fontSize: 13, lineHeight: 18, color: colors.Text.Primary },
    title: { fontWeight: '700' },
    button: { minHeight: 44, alignSelf: 'flex-start', marginTop: normalizeHeight(4) },
    close: {
      position: 'absolute',
      top: 2,
      right: 2,
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
    },
  }),
);
