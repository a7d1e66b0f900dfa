/*
 * Shows a box in the middle of the screen, or wherever the caller's styles put it, with an
 * optional icon, texts, children and row of buttons. It keeps no state: the owner passes `visible`
 * and has to turn it off when `onClose` runs. `Modal` does the layering, the backdrop and the
 * animation, while its header, bounce and swipe are switched off here and its fixed height is
 * replaced. Tooltips reuse the box through `hasArrow` and the style props, and need `arrowSize` to
 * centre the arrow on their icon.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { EntryAnimation, ExitAnimation } from '../../common/ui/ModalLayer';
import { normalize, normalizeHeight, normalizeWidth } from '../../common/ui/normalize';
import { Button } from '../controls/Button';
import type { ButtonType } from '../controls/buttonLooks';
import { CloseIcon } from '../controls/icons';
import { ResponsiveText } from '../text/ResponsiveText';
import { kitThemed, useKitColors } from '../theme/look';
import { Modal } from './Modal';
import { modalSettings, type TooltipPosition } from './modalSettings';

/**
 * All fields except `text` and `containerStyle` go straight to `Button`. Nothing here closes the
 * box after `onPress`, so an action that should close it has to do that itself.
 */
type AlertAction = {
  /**
   * Also the React key of the button, so the actions of one box need different texts.
   */
  text: string;
  type?: ButtonType;
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
  disabled?: boolean;
  testID?: string;
};

type AlertModalProps = {
  visible: boolean;
  onClose: () => void;
  icon?: ReactNode;
  title?: string;
  content?: string;
  children?: ReactNode;
  actions?: readonly AlertAction[];
  /**
   * `Modal` takes a missing value as true. With false, the backdrop only becomes transparent.
   */
  hasBackdrop?: boolean;
  hasArrow?: boolean;
  /**
   * Moves the arrow, not the box: 'ABOVE' puts it at the lower edge, any other value or none at
   * the upper edge.
   */
  tooltipPosition?: TooltipPosition;
  animationIn?: EntryAnimation;
  animationOut?: ExitAnimation;
  /**
   * Goes to the layer around the box, after the defaults, so it can replace the centring.
   */
  modalStyle?: StyleProp<ViewStyle>;
  titleStyle?: TextStyle;
  arrowStyle?: StyleProp<ViewStyle>;
  bodyStyle?: StyleProp<ViewStyle>;
  closeStyle?: StyleProp<ViewStyle>;
  contentStyle?: TextStyle;
  testID?: string;
};

/**
 * `Modal` needs a name for screen readers even without a header, so the content, and then a
 * general text, stand in for an empty title.
 */
export function AlertModal({ actions = [], testID = 'alert-modal', ...props }: AlertModalProps) {
  const { onClose, title, content } = props;
  const styles = sheet(useKitColors());
  return (
    <Modal
      isModalVisible={props.visible}
      closeModal={onClose}
      onDismiss={onClose}
      title={title || content || globalThis.iLn.SelfServeResources.MoreInformation}
      showHeader={false}
      hasBounce={false}
      swipeDirection={NOT_SWIPED}
      hasBackdrop={props.hasBackdrop}
      animationIn={props.animationIn}
      animationOut={props.animationOut}
      style={[styles.layer, props.modalStyle]}
      modalContentStyle={styles.box}
      testID={testID}
    >
      {props.hasArrow && (
        <View
          style={[
            styles.arrow,
            props.tooltipPosition === 'ABOVE' ? styles.arrowBelow : styles.arrowAbove,
            props.arrowStyle,
          ]}
          testID="alert-modal-arrow"
        />
      )}
      <View style={[styles.close, props.closeStyle]}>
        <CloseIcon onPress={onClose} testID="alert-modal-close" />
      </View>
      <View style={[styles.body, props.bodyStyle]}>
        {props.icon}
        <View style={styles.texts}>
          {Boolean(title) && (
            <ResponsiveText style={[styles.title, props.titleStyle]} accessibilityRole="header">
              {title}
            </ResponsiveText>
          )}
          {Boolean(content) && (
            <ResponsiveText style={[styles.content, props.contentStyle]}>{content}</ResponsiveText>
          )}
          {props.children}
        </View>
        {actions.length > 0 && (
          <View style={styles.actions}>
            {actions.map(({ text, containerStyle, ...action }) => (
              <Button key={text} haptics containerStyle={[styles.action, containerStyle]} {...action}>
                {text}
              </Button>
            ))}
          </View>
        )}
      </View>
    </Modal>
  );
}

/**
 * `Modal` uses its own directions only for null or undefined, so it takes an empty list to turn
 * swiping off.
 */
const NOT_SWIPED = [] as const;
export const arrowSize = () => normalize(20);

/**
 * `box` comes last in `Modal`'s styles, so its 'auto' height wins and the box fits its content up
 * to `HEIGHT`. The arrow is a square turned by 45 degrees, which makes its top and left borders
 * the two upper edges of the tip. `close` needs its `zIndex` because the body is drawn after it.
 */
const sheet = kitThemed((colors) =>
  StyleSheet.create({
    layer: { justifyContent: 'center', paddingHorizontal: normalizeWidth(19) },
    box: {
      height: 'auto',
      maxHeight: modalSettings.HEIGHT,
      backgroundColor: colors.Light,
      borderRadius: normalize(8),
    },
    arrow: {
      position: 'absolute',
      width: arrowSize(),
      height: arrowSize(),
      transform: [{ rotate: '45deg' }],
      backgroundColor: colors.Light,
      borderColor: colors.Border,
      borderTopWidth: 0.5,
      borderLeftWidth: 0.5,
    },
    arrowAbove: { top: -normalize(20) },
    arrowBelow: { bottom: -normalize(20) },
    close: { position: 'absolute', top: 0, right: 0, zIndex: 1 },
    body: {
      paddingVertical: normalizeHeight(36),
      paddingHorizontal: normalizeWidth(20),
      gap: normalizeHeight(20),
      alignItems: 'center',
    },
    texts: { gap: normalizeHeight(9) },
    title: { fontSize: 18, fontWeight: 'bold', color: colors.Text.Primary, textAlign: 'center' },
    content: { fontSize: 14, fontWeight: 'normal', color: colors.Text.Secondary, textAlign: 'center' },
    actions: { flexDirection: 'row', justifyContent: 'center', gap: normalizeWidth(10), width: '100%' },
    action: { flexShrink: 1 },
  }),
);
