import { StyleSheet } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { AlertModal } from '../../../kit/sheets/AlertModal';
import { useKitColors } from '../../../kit/theme/look';
import type { TripsUser } from '../../shell/user/userActions';

/** Speech bubble with a cross. */
export function ChatCloseIcon({ width = 65, height = 64.5 }: { width?: number; height?: number }) {
  const { Primary, Notification, Light } = useKitColors();
  return (
    <Svg
      width={normalizeWidth(width)}
      height={normalizeHeight(height)}
      viewBox="0 0 65 64.5"
      fill="none"
      aria-hidden
    >
      <Path d="M6 10H52V44H27L15 55V44H6Z" stroke={Primary} strokeWidth={3} strokeLinejoin="round" />
      <Path d="M16 22H42M16 31H34" stroke={Primary} strokeWidth={3} strokeLinecap="round" />
      <Circle cx={51} cy={46} r={12} fill={Notification} stroke={Light} strokeWidth={2} />
      <Path d="M47 42L55 50M55 42L47 50" stroke={Light} strokeWidth={2.5} strokeLinecap="round" />
    </Svg>
  );
}

type ChatbotAlertModalProps = {
  showChatbotAlert: boolean;
  user?: TripsUser | null;
  onCloseChatbotAlert: () => void;
  onMinimize: () => void;
  onEndSession: () => void;
};

/** Asks a traveller who leaves a chat with an agent, or the queue for an agent, whether the conversation is over. */
export function ChatbotAlertModal(props: ChatbotAlertModalProps) {
  const { ChatbotMinimiseAlertTitle, ChatbotMinimiseAlertDescription, ContinueLater, QuitNow } =
    globalThis.iLn.SelfServeResources;
  const name = props.user?.FirstName;
  return (
    <AlertModal
      testID="chatbot-alert-modal"
      visible={props.showChatbotAlert}
      onClose={props.onCloseChatbotAlert}
      icon={<ChatCloseIcon />}
      title={ChatbotMinimiseAlertTitle}
      content={ChatbotMinimiseAlertDescription.replace('{{customer_name}}', () => (name ? `, ${name}` : ''))}
      animationIn="slideInUp"
      animationOut="slideOutDown"
      actions={[
        {
          text: ContinueLater,
          type: 'SECONDARY',
          style: styles.label,
          containerStyle: styles.half,
          onPress: props.onMinimize,
          testID: 'continue-later-button',
        },
        {
          text: QuitNow,
          type: 'CLEAR',
          style: styles.label,
          containerStyle: styles.half,
          onPress: props.onEndSession,
          testID: 'quit-now-button',
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({ half: { flex: 1 }, label: { fontSize: 14 } });
