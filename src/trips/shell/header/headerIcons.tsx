/*
 * Builds the header's icon buttons by wrapping a drawing in a touchable with a translated label.
 * The screen passes sizes and handlers, while the minimum press size and the labels are set here.
 * The bell also counts unread notifications from a global of the host, and both chat icons come
 * from one factory that differs only in the drawing.
 */
import type { ComponentType } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import type { DrawingProps } from '../../../kit/controls/controlDrawings';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { BellDrawing, ChatDrawing, ChatDrawingV3, MenuDrawing, MinimizeDrawing } from './headerDrawings';

type IconProps = { onPress?: () => void; disabled?: boolean; testID?: string };
type BoxedIconProps = IconProps & {
  haptics?: boolean;
  height?: number;
  width?: number;
  style?: StyleProp<ViewStyle>;
};

/**
 * A function, so that the texts are looked up at each render and not when the module loads, when
 * the global might not be set yet.
 */
const texts = () => globalThis.iLn.SelfServeResources;

/** Returns the size that the screen sets, if both height and width are given. The press area is larger. */
const boxOf = (height?: number, width?: number): ViewStyle | undefined =>
  height && width ? { height: normalizeHeight(height), width: normalizeWidth(width) } : undefined;

/**
 * `style` is taken out of the props and placed last in the array, so a caller can override single
 * values without losing the base style.
 */
export const MinimizeIcon = ({ height, width, style, ...props }: BoxedIconProps) => (
  <Touchable
    {...props}
    style={[styles.icon, boxOf(height, width), style]}
    hitSlop={HIT_SLOP}
    accessibilityLabel={texts().MinimizeChat}
  >
    <MinimizeDrawing width={normalize(24)} height={normalize(24)} />
  </Touchable>
);

export const HamburgerIcon = ({ testID = 'hamburger-action', ...props }: IconProps) => (
  <Touchable {...props} testID={testID} style={styles.icon} accessibilityLabel={texts().OpenMenu}>
    <MenuDrawing width={normalize(24)} height={normalize(24)} />
  </Touchable>
);

/**
 * A missing reducer, missing notifications or missing data all give 0. `markAsRead` is compared as
 * a string, so only the text `'false'` counts as unread; a boolean `false` would not.
 */
const unreadNotifications = (): number => {
  const { data } = globalThis.selfServeParentReducers?.homeScreenReducer?.notifications ?? {};
  return (data ?? []).filter(({ markAsRead }) => markAsRead === 'false').length;
};

export function NotificationIcon(props: IconProps) {
  const badge = badgeSheet(useKitColors());
  const count = unreadNotifications();
  // The badge is only a bare number, so the label puts the count into words for screen readers.
  // With 0 unread, the plain label is used.
  const label = count ? texts().UnreadNotifications.replace('{count}', String(count)) : texts().Notifications;
  return (
    <Touchable {...props} style={styles.icon} accessibilityLabel={label}>
      <BellDrawing width={normalize(24)} height={normalize(24)} />
      {count > 0 && (
        <View style={badge.box}>
          <ResponsiveText style={badge.text}>{String(count)}</ResponsiveText>
        </View>
      )}
    </Touchable>
  );
}

type ChatIconProps = BoxedIconProps & { svgHeight?: number; svgWidth?: number; iconColor?: string };

/**
 * Takes a drawing and returns a component. Call it at module level, as below: a call during
 * rendering would create a new component type each time, and React would remount the button.
 */
const chatIcon =
  (Drawing: ComponentType<DrawingProps>) =>
  ({
    height,
    width,
    style,
    svgHeight,
    svgWidth,
    iconColor,
    testID = 'header-chat-icon',
    ...props
  }: ChatIconProps) => (
    <Touchable
      {...props}
      testID={testID}
      style={[styles.icon, boxOf(height, width), style]}
      hitSlop={HIT_SLOP}
      accessibilityLabel={texts().ChatWithUs}
    >
      <Drawing height={normalizeHeight(svgHeight)} width={normalizeWidth(svgWidth)} color={iconColor} />
    </Touchable>
  );

export const HeaderChatIcon = chatIcon(ChatDrawing);
export const HeaderChatIconV3 = chatIcon(ChatDrawingV3);

/** Width of the press area around the box of a small icon. */
const HIT_SLOP = 8;

/**
 * Minimum sizes win over the size from `boxOf`. A box of 32 by 32 that isn't scaled up is
 * therefore still laid out 44 high and 36 wide.
 */
const styles = StyleSheet.create({
  icon: {
    minHeight: 44,
    minWidth: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    overflow: 'hidden',
  },
});

/**
 * The badge stays inside the icon's box because `icon` clips its overflow. One digit fits the
 * minimum width of 16, and longer counts widen the badge while the radius of 8, half its height,
 * keeps the ends round.
 */
const badgeSheet = kitThemed((colors) =>
  StyleSheet.create({
    box: {
      position: 'absolute',
      top: 4,
      right: 0,
      minWidth: 16,
      height: 16,
      paddingHorizontal: 3,
      borderRadius: 8,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.Notification,
    },
    text: { color: colors.Light, fontSize: 10, lineHeight: 12, fontWeight: '700' },
  }),
);
