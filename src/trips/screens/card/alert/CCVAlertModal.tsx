import { StyleSheet, View } from 'react-native';
import { isIOS } from '../../../../common/platformValues';
import { getParsedData } from '../../../../common/storage/parsedData';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { Button } from '../../../../kit/controls/Button';
import { PreviousDrawing } from '../../../../kit/controls/controlDrawings';
import { Touchable } from '../../../../kit/controls/Touchable';
import { Modal } from '../../../../kit/sheets/Modal';
import { modalSettings } from '../../../../kit/sheets/modalSettings';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { ChatbotFlowType } from '../../../domain/vocabulary/chat';
import { openChatbot } from '../../../shell/chatState/openChat';

type CCVAlertModalProps = { showCCVAlertModal: boolean; onCloseCCVAlertModal: () => void; guid?: string };

/**
 * Calls the team that verifies cards, on the number for the country where the traveller is or, if there is none, on the
 * default number.
 */
function onCallNowPress(guid?: string): void {
  const { CCVPhoneNumbers } = globalThis.torvikSetting?.ServiceModeConfigurationSettings ?? {};
  const numbers = getParsedData<Partial<Record<string, string>> | null>(CCVPhoneNumbers, {}) ?? {};
  const userCountryCode = globalThis.appSettings?.AkamaiCountryCode;
  const number = numbers[userCountryCode ?? ''] ?? numbers.default;
  logEvent(
    EventNames.CCV_BOOKING_CALL_NOW_CLICKED,
    { guid },
    { guid, userCountryCode, CCVPhoneNumber: number },
  );
  if (number) globalThis.openLink?.(`tel:${isIOS ? '//' : ''}${number}`);
}

/** Sheet that says why a card must be verified, with the two ways to do so: chat and phone. */
export function CCVAlertModal({ showCCVAlertModal, onCloseCCVAlertModal, guid }: CCVAlertModalProps) {
  const colors = useKitColors();
  const styles = ccvAlertStyles(colors);
  const texts = globalThis.iLn.SelfServeResources;
  const onChatButtonPress = () => {
    logEvent(EventNames.CCV_BOOKING_CHAT_BUTTON_CLICKED, { guid }, { guid });
    onCloseCCVAlertModal();
    openChatbot({ guid, type: ChatbotFlowType.CCV });
  };
  return (
    <Modal
      title={texts.CCVScreenTitle}
      isModalVisible={showCCVAlertModal}
      closeModal={onCloseCCVAlertModal}
      onDismiss={onCloseCCVAlertModal}
      hasBounce={false}
      showDragBar={false}
      showHeader={false}
      modalContentStyle={styles.sheet}
    >
      <View style={styles.header}>
        <Touchable
          haptics
          onPress={onCloseCCVAlertModal}
          accessibilityLabel={texts.GoBack}
          style={styles.back}
          testID="ccv-back-button"
        >
          <PreviousDrawing width={normalize(24)} height={normalize(24)} color={colors.Primary} />
        </Touchable>
        <ResponsiveText style={styles.heading} accessibilityRole="header">
          {texts.CCVScreenTitle}
        </ResponsiveText>
        <View style={styles.back} />
      </View>
      <View style={styles.body}>
        <ResponsiveText style={styles.title}>{texts.CCVPaymentVerificationTitle}</ResponsiveText>
        <ResponsiveText style={styles.text}>{texts.CCVContent}</ResponsiveText>
        <Button type="PRIMARY" block haptics onPress={onChatButtonPress} testID="ccv-chat-button">
          {texts.CCVChatButtonText}
        </Button>
        <View style={styles.divider}>
          <View style={styles.line} />
          <ResponsiveText style={styles.dividerText}>{texts.CCVDividerText}</ResponsiveText>
          <View style={styles.line} />
        </View>
        <ResponsiveText style={styles.title}>{texts.CCVCallTitle}</ResponsiveText>
        <Button type="OUTLINE" block haptics onPress={() => onCallNowPress(guid)} testID="call-now-button">
          {texts.CCVCallNowButtonText}
        </Button>
      </View>
    </Modal>
  );
}

const ccvAlertStyles = kitThemed((colors) => {
  const text = { fontSize: 14, lineHeight: 20, textAlign: 'center', color: colors.Text.Primary } as const;
  return StyleSheet.create({
    sheet: { height: modalSettings.EXTREME_HEIGHT },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: normalizeWidth(8),
      paddingVertical: normalizeHeight(10),
    },
    back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    heading: { ...text, flex: 1, fontSize: 16, fontWeight: 'bold' },
    body: { alignItems: 'center', gap: normalizeHeight(20), padding: normalizeWidth(20) },
    title: { ...text, fontWeight: 'bold' },
    text: { ...text, maxWidth: '80%' },
    divider: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(10) },
    line: { flex: 1, height: 1, backgroundColor: colors.Border },
    dividerText: { ...text, color: colors.Text.Tertiary },
  });
});
