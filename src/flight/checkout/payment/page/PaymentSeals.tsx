import { Text, View } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { Icon } from '../../../../common/ui/Icon';
import { PressArea } from '../../../../common/ui/PressArea';
import { paymentTexts } from '../../paymentTexts';
import { paymentOptionStyles } from './paymentOptionStyles';

const BESIDE = { top: 20, bottom: 20 };

/** Who vouches for the page, and the agency's rules on payments and data. */
export function PaymentSeals() {
  const colors = useColors();
  const styles = paymentOptionStyles(colors);
  const { PaymentPolicy, PrivacyPolicy, SecurePayment } = paymentTexts();
  const { LinkSettings, ProfileSettings } = globalThis.torvikSetting;
  const site = encodeURIComponent((ProfileSettings.DomainId ?? '').replace('www.', ''));
  const verify = () => globalThis.openURL?.(`${LinkSettings.SealUrl}/verify?host=${site}`, 'McAfee SECURE');
  return (
    <>
      <View style={styles.seals}>
        <View style={styles.seal}>
          <Icon iconName="check" iconSize={18} iconColor={colors.success} />
          <Text style={styles.sealText}>{SecurePayment}</Text>
        </View>
        <PressArea onPress={verify} role="link" accessibilityLabel="McAfee SECURE" style={styles.seal}>
          <Icon iconName="check" iconSize={18} iconColor={colors.success} />
          <Text style={styles.sealText}>McAfee SECURE</Text>
        </PressArea>
      </View>
      <View style={styles.seals}>
        <PressArea
          role="link"
          hitSlop={{ ...BESIDE, left: 20, right: 10 }}
          onPress={() => globalThis.openURL?.(LinkSettings.PaymentPolicy, PaymentPolicy)}
        >
          <Text style={styles.link}>{PaymentPolicy}</Text>
        </PressArea>
        <View style={styles.divider} />
        <PressArea
          role="link"
          hitSlop={{ ...BESIDE, left: 10, right: 20 }}
          onPress={() => globalThis.openURL?.(LinkSettings.PrivacyPolicy, PrivacyPolicy)}
        >
          <Text style={styles.link}>{PrivacyPolicy}</Text>
        </PressArea>
      </View>
    </>
  );
}
