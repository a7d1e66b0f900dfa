import { useEffect, useRef } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { parameterizedString } from '../../../../common/text/placeholders';
import { useColors } from '../../../../common/ui/colors';
import { LiveRegion } from '../../../../common/ui/LiveRegion';
import { NamedModal } from '../../../../common/ui/NamedModal';
import { TapArea } from '../../../../common/ui/TapArea';
import { useAppSelector } from '../../../store/hooks';
import { writePrice } from '../../../ui/Currency';
import { CDN_URL } from '../../../ui/cdn';
import { toAmountText } from '../money';
import { renderTitle } from '../panel/extraRowRules';
import { RewardDrawing } from './RewardDrawing';

/**
 * Time that congratulations stay visible, in ms: in the pop-up, in the large points offer, and on the row of an extra.
 */
export const CONGRATULATED_MS = { popUp: 3000, largeOffer: 5000, extra: 2000 } as const;

type RedeemSuccessPopProps = {
  /** Type of the add-on paid by points, or "promoApply" for a promo code that saves `amount`. */
  serviceType: string;
  amount?: number;
  onClose: () => void;
};

export function RedeemSuccessPop({ serviceType, amount = 0, onClose }: RedeemSuccessPopProps) {
  const { backdrop } = useColors();
  const texts = globalThis.iLn.PaymentResources;
  const [before, after] = texts.SavedWithCode.split('%s');
  const currency = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  const close = useRef(onClose);
  close.current = onClose;
  useEffect(() => {
    const timer = setTimeout(() => close.current(), CONGRATULATED_MS.popUp);
    return () => clearTimeout(timer);
  }, []);
  return (
    <NamedModal
      label={texts.Congratulations}
      visible
      transparent
      animationType="fade"
      onRequestClose={onClose}
    >
      <TapArea
        style={[StyleSheet.absoluteFill, { backgroundColor: backdrop }]}
        onPress={onClose}
        accessibilityRole="button"
        accessibilityLabel={globalThis.iLn.HomeResources.Close}
      >
        <Image source={{ uri: CDN_URL.common.redemptionConfirmation }} style={styles.celebration} />
      </TapArea>
      <View style={styles.layer}>
        <LiveRegion role="alert" style={styles.card}>
          <View style={styles.drawing}>
            <RewardDrawing of={serviceType} color="#0216ca" size={28} />
          </View>
          <Text style={styles.title}>{texts.Congratulations}</Text>
          {serviceType === 'promoApply' ? (
            <Text style={styles.text}>
              {before}
              <Text style={styles.bold}>{writePrice(toAmountText(amount), currency)}</Text>
              {after}
            </Text>
          ) : (
            <Text style={styles.text}>
              {parameterizedString(texts.YouRedeemed, renderTitle(serviceType))}
            </Text>
          )}
        </LiveRegion>
      </View>
    </NamedModal>
  );
}

const styles = StyleSheet.create({
  celebration: { width: '100%', height: '100%', opacity: 0.4 },
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  card: {
    width: 220,
    minHeight: 180,
    padding: 16,
    gap: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: '#22262e',
  },
  drawing: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  title: { fontSize: 18, fontWeight: 'bold', color: 'white' },
  text: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: 'white' },
  bold: { fontWeight: 'bold' },
});
