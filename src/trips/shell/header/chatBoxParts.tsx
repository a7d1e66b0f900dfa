/*
 * Provides the pieces of the chat box: a round chat button, a pulsing variant with an unread
 * count, and a pressable that imitates a text field. They keep no chat data; messages, counts and
 * press handlers come in as props. `IncomingChat` reuses `ChatIcon` as a plain drawing inside its
 * own button.
 */
import { useEffect, useRef } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { ChatDrawing } from './headerDrawings';

type ChatIconProps = { height?: number; width?: number; onPress?: () => void };

/** Round button at the end of the chat box. */
export function ChatIcon({ height = 20, width = 20, onPress }: ChatIconProps) {
  const colors = useKitColors();
  const drawing = (
    <ChatDrawing height={normalizeHeight(height)} width={normalizeWidth(width)} color={colors.Primary} />
  );
  // Without a handler, the icon is a plain view. `IncomingChat` relies on this, as a second
  // touchable inside its own would compete for the press.
  if (!onPress) return <View style={[styles.round, styles.fill]}>{drawing}</View>;
  return (
    <View style={styles.round}>
      <Touchable
        style={styles.fill}
        onPress={onPress}
        hitSlop={REACH}
        accessibilityLabel={globalThis.iLn.SelfServeResources.ChatWithUs}
      >
        {drawing}
      </Touchable>
    </View>
  );
}

/** Like `ChatIcon`, for unread messages. The button pulses and shows their number. */
export function IncomingChat({ count = 0, onPress }: { count?: number; onPress?: () => void }) {
  const badge = badgeSheet(useKitColors());
  // The ref keeps the first value across renders. A new value at each render would cut the drawn
  // circle off from the running animation.
  const scale = useRef(new Animated.Value(1)).current;
  // Starts one endless pulse on mount and stops it on unmount. One round takes 600 ms: 300 to grow
  // to 1.5 times the size and 300 to shrink back.
  useEffect(() => {
    // The native driver isn't available on the web, so the animation runs in JavaScript there.
    const to = (toValue: number) =>
      Animated.timing(scale, { toValue, duration: 300, useNativeDriver: Platform.OS !== 'web' });
    const pulse = Animated.loop(Animated.sequence([to(1.5), to(1)]));
    pulse.start();
    return () => pulse.stop();
  }, [scale]);

  const { ChatWithUs, UnreadMessages } = globalThis.iLn.SelfServeResources;
  // The wave comes first so that it lies behind the button. With a count of 0 it still pulses, but
  // the badge is left out and the label falls back to the general chat text.
  return (
    <View style={styles.box}>
      <Animated.View style={[styles.round, styles.wave, { transform: [{ scale }] }]} />
      <View style={[styles.round, styles.tinted]}>
        <Touchable
          haptics
          style={styles.fill}
          onPress={onPress}
          hitSlop={REACH}
          accessibilityLabel={count ? UnreadMessages.replace('{count}', String(count)) : ChatWithUs}
          testID="send-action"
        >
          <ChatIcon />
        </Touchable>
      </View>
      {count > 0 && (
        <View style={badge.box}>
          <ResponsiveText style={badge.text}>{String(count)}</ResponsiveText>
        </View>
      )}
    </View>
  );
}

type TypingTextInputProps = {
  defaultPlaceholder?: string;
  placeholderTextColor?: string;
  agentMessage?: string | null;
  onPressIn?: () => void;
};

/** Looks like a text field, but opens the chat when pressed. */
export const TypingTextInput = (props: TypingTextInputProps) => {
  const { defaultPlaceholder = '', placeholderTextColor } = props;
  // A message of only spaces counts as none, so the placeholder appears instead of an empty field.
  // The check trims, but the text shown is the untrimmed original.
  const agentMessage = props.agentMessage?.trim() && props.agentMessage;
  return (
    <Touchable
      haptics
      type="WITHOUT_FEEDBACK"
      style={styles.input}
      onPress={props.onPressIn}
      testID="typing-input"
    >
      <ResponsiveText
        numberOfLines={agentMessage ? 1 : undefined}
        style={{ fontSize: 14, lineHeight: 18, color: placeholderTextColor }}
      >
        {agentMessage || defaultPlaceholder}
      </ResponsiveText>
    </Touchable>
  );
};

const REACH = 8;
const TINT = '#006EE31C';

/**
 * `round` clips its content, while `box` doesn't. The growing wave and the badge at negative
 * offsets reach outside `box`, so clipping there would cut them off.
 */
const styles = StyleSheet.create({
  box: { width: normalize(36), height: normalize(36), alignItems: 'center', justifyContent: 'center' },
  round: { width: normalize(36), height: normalize(36), borderRadius: normalize(18), overflow: 'hidden' },
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  wave: { position: 'absolute', top: 0, left: 0, backgroundColor: TINT },
  tinted: { backgroundColor: TINT },
  input: { flex: 1, minHeight: 44, justifyContent: 'center', paddingHorizontal: normalizeWidth(14) },
});

const badgeSheet = kitThemed((colors) =>
  StyleSheet.create({
    box: {
      position: 'absolute',
      top: normalize(-6),
      left: normalize(-6),
      width: normalize(18),
      height: normalize(18),
      borderRadius: normalize(9),
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.Notification,
    },
    text: { color: colors.Light, fontSize: 11, fontWeight: '700', letterSpacing: -0.165 },
  }),
);
