import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { GAEventNames } from '../../../../kit/analytics/gaEvents';
import { logEvent, logGAEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { lineDrawing } from '../../../../kit/controls/controlDrawings';
import { Touchable } from '../../../../kit/controls/Touchable';
import { Modal } from '../../../../kit/sheets/Modal';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import { getTripAlertDataV2, type TripAlertData } from '../../../domain/alerts/tripAlerts';
import { ChatbotFlowType } from '../../../domain/vocabulary/chat';
import { ExchangeType, getExchangeType } from '../../../shell/chatState/chatMessages';
import { getChatbotExchangeDetailsSelector } from '../../../shell/chatState/chatSelectors';
import { useTripsSelector } from '../../../shell/store/hooks';
import { InfoIcon, NextIcon } from '../../kit/tripIcons';
import type { TripCardProps } from '../tripCardProps';
import { alertLook } from './alertLook';
import { CCVAlertModal } from './CCVAlertModal';
import { tripAlertStyles } from './tripAlertStyles';

const TimerDrawing = lineDrawing(
  'M9.5 2.5H14.5M12 5A8 8 0 1 0 12 21A8 8 0 1 0 12 5M12 9V13L14.5 15',
  '#B01010',
);

/** Returns the name of an alert in the event that reports it as shown. */
function kindOf({ action, chatbotFlowType, alertType = 'ALERT' }: TripAlertData): string {
  if (action === 'CCD' || action === 'CCV') return action.toLowerCase();
  if (chatbotFlowType === ChatbotFlowType.SCHEDULE_CHANGE) return 'schedulechange';
  return alertType === 'SUCCESS' ? 'confirmed' : alertType.toLowerCase();
}

type TripAlertProps = Pick<
  TripCardProps,
  'tid' | 'trip' | 'confirmationTrip' | 'flowType' | 'guid' | 'onCCD' | 'onScheduleChange' | 'onOpenChatbot'
>;

/** Returns the texts about an exchange of the booking in the chat, if there was one. */
function useExchange({ tid, guid }: TripAlertProps, alert: TripAlertData) {
  const exchange = useTripsSelector(getChatbotExchangeDetailsSelector);
  const type = getExchangeType(exchange, guid);
  const { exchangedBookingAlertText: text } = alert;
  if (type === ExchangeType.NONE || !text) return undefined;
  const { BeyondVoidExchangeTooltipText, CRBExchangeTooltipText } = globalThis.iLn.SelfServeResources;
  const explanation =
    type === ExchangeType.BEYOND_VOID ? BeyondVoidExchangeTooltipText : CRBExchangeTooltipText;
  return {
    text,
    explanation: explanation
      .replace('#oldTid', () => String(exchange?.tid ?? ''))
      .replace('#newTid', () => String(tid ?? '')),
  };
}

/** The most important alert about the booking. A press runs the alert's `action`, if there is one. */
export function TripAlert(props: TripAlertProps) {
  const { trip, confirmationTrip, flowType, guid } = props;
  const colors = useKitColors();
  const styles = tripAlertStyles();
  const alert = getTripAlertDataV2(confirmationTrip ?? {}, guid, flowType, trip);
  const exchange = useExchange(props, alert);
  const [isExplained, setExplained] = useState(false);
  const [isVerifying, setVerifying] = useState(false);
  const { showAlert, action = 'NONE', showAlertAction, toolTipText } = alert;
  // biome-ignore lint/correctness/useExhaustiveDependencies: logged each time an alert appears
  useEffect(() => {
    if (showAlert) logGAEvent(GAEventNames.statusAlertShown(kindOf(alert)));
  }, [showAlert]);
  if (!showAlert) return null;

  const { Drawing, color, ground } = alertLook(alert.alertType, true);
  const Icon = alert.alertIcon === 'TIMER' ? TimerDrawing : Drawing;
  const iconColor = alert.alertType === 'SUCCESS' && Icon === Drawing ? undefined : color;
  const text = exchange?.text ?? alert.alertText ?? '';
  const onPress = () => {
    if (action === 'CCD') props.onCCD?.(true);
    if (action === 'SCHEDULE_CHANGE') props.onScheduleChange?.();
    if (action === 'CHAT_FLOW')
      props.onOpenChatbot?.(guid, (alert.chatbotFlowType as ChatbotFlowType) || ChatbotFlowType.GENERAL);
    if (action === 'CCV') {
      logEvent(EventNames.CCV_BOOKING_ALERT_CLICKED, { guid }, { guid });
      setVerifying(true);
    }
  };
  const close = () => setExplained(false);

  return (
    <View style={[styles.wrapper, { backgroundColor: ground }]}>
      <View style={styles.row}>
        <Touchable
          haptics={showAlertAction}
          disabled={action === 'NONE'}
          onPress={onPress}
          accessibilityLabel={text}
          style={[styles.body, sizes.body]}
          testID={`trip-alert-${action}`}
        >
          {Icon && (
            <View style={styles.icon}>
              <Icon width={normalize(16)} height={normalize(16)} color={iconColor} />
            </View>
          )}
          <ResponsiveText style={[styles.alertText, { color }]}>{text}</ResponsiveText>
        </Touchable>
        {Boolean(toolTipText || exchange) && (
          <Touchable
            haptics
            onPress={() => setExplained(true)}
            accessibilityLabel={globalThis.iLn.SelfServeResources.AboutThisAlert}
            style={sizes.end}
            testID="trip-alert-info"
          >
            <InfoIcon height={16} width={16} fill={color} />
          </Touchable>
        )}
        {/* The arrow does the same as the text, so screen readers and keyboards skip it. */}
        {showAlertAction && (
          <Touchable haptics onPress={onPress} style={sizes.end} focusable={false} aria-hidden>
            <NextIcon strokeColor={color} />
          </Touchable>
        )}
      </View>
      <Modal
        title={alert.toolTipTitle || text}
        isModalVisible={isExplained}
        closeModal={close}
        onDismiss={close}
        hasBounce={false}
        showDragBar={false}
        modalContentStyle={styles.infoModal}
      >
        <View style={styles.infoModalBody}>
          {Drawing && (
            <View
              style={[styles.alertIcon, alert.alertType !== 'ALERT' && { backgroundColor: colors.Light }]}
            >
              <Drawing
                width={normalize(60)}
                height={normalize(60)}
                color={alert.alertType === 'SUCCESS' ? undefined : color}
              />
            </View>
          )}
          <ResponsiveText style={styles.infoTitle}>{alert.toolTipTitle || alert.alertText}</ResponsiveText>
          {exchange && <ResponsiveText style={styles.infoText}>{exchange.explanation}</ResponsiveText>}
          {Boolean(toolTipText) && <ResponsiveText style={styles.infoText}>{toolTipText}</ResponsiveText>}
        </View>
      </Modal>
      <CCVAlertModal
        showCCVAlertModal={isVerifying}
        onCloseCCVAlertModal={() => setVerifying(false)}
        guid={guid}
      />
    </View>
  );
}

const sizes = StyleSheet.create({
  body: {
    minHeight: 44,
    gap: normalizeWidth(6),
    paddingHorizontal: normalizeWidth(10),
    paddingVertical: normalizeHeight(8),
  },
  end: { minWidth: 36, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
