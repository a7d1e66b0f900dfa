import { Text, View } from 'react-native';
import { CANADIAN_PORTAL } from '../../../../common/tables/portals';
import { useColors } from '../../../../common/ui/colors';
import { Icon } from '../../../../common/ui/Icon';
import { PressArea } from '../../../../common/ui/PressArea';
import { hostOf } from '../../../../kit/redirection/addressParts';
import { paymentTexts } from '../../paymentTexts';
import { paymentOptionStyles } from './paymentOptionStyles';

const BESIDE = { top: 20, bottom: 20 };

/** Security badges, and links to the agency's payment and privacy policies. */
export function PaymentSeals({ isRecommended = false }: { isRecommended?: boolean }) {
  const colors = useColors();
  const styles = paymentOptionStyles(colors);
  const { PaymentPolicy, PrivacyPolicy, SecurePayment } = paymentTexts();
  const { LinkSettings, ProfileSettings } = globalThis.torvikSetting;
  const site = encodeURIComponent((ProfileSettings.DomainId ?? '').replace('www.', ''));
  // On the Canadian site a recommended fare has another badge.
  const isOther = isRecommended && globalThis.PORTAL_ID === CANADIAN_PORTAL;
  const badge = isOther ? 'Trusted Site' : 'McAfee SECURE';
  const from = `&utm_campaign=mfes_redirect&utm_medium=referral&utm_source=${hostOf(LinkSettings.SealUrl)}`;
  const address = `${LinkSettings.SealUrl}/verify?host=${site}${isOther ? from : ''}`;
  return (
    <>
      <View style={styles.seals}>
        <View style={styles.seal}>
          <Icon iconName="check" iconSize={18} iconColor={colors.success} />
          <Text style={styles.sealText}>{SecurePayment}</Text>
        </View>
        <PressArea
          onPress={() => globalThis.openURL?.(address, badge)}
          role="link"
          accessibilityLabel={badge}
          style={styles.seal}
        >
          <Icon iconName="check" iconSize={18} iconColor={colors.success} />
          <Text style={styles.sealText}>{badge}</Text>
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
