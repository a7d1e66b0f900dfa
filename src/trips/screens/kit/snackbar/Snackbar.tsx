import type { ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/normalize';
import { Mark } from '../../../../common/ui/Mark';
import { Touchable } from '../../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';

type SnackbarProps = {
  text: string;
  /** None, where the notice goes without. */
  icon?: ReactNode;
  textStyle?: StyleProp<TextStyle>;
  backgroundStyle?: StyleProp<ViewStyle>;
  offset: Animated.Value;
  /** Of a notice that stays until it is closed. */
  onClose?: () => void;
  /** It has been read out before. */
  isHeard?: boolean;
};

/** A short notice in a bar. */
export function Snackbar({ text, icon, textStyle, backgroundStyle, offset, ...props }: SnackbarProps) {
  const colors = useKitColors();
  const styles = sheet(colors);
  return (
    <Animated.View
      role={props.isHeard ? undefined : 'alert'}
      accessibilityLiveRegion={props.isHeard ? 'none' : 'polite'}
      style={[styles.bar, backgroundStyle, { transform: [{ translateY: offset }] }]}
      testID="ui-snackbar"
    >
      {icon}
      <ResponsiveText style={[styles.text, textStyle]}>{text}</ResponsiveText>
      {props.onClose && (
        <Touchable
          haptics
          onPress={props.onClose}
          accessibilityLabel={globalThis.iLn.SelfServeResources.Close}
          style={styles.close}
          testID="ui-snackbar-close"
        >
          <Mark name="cross" size={18} color={colors.Light} />
        </Touchable>
      )}
    </Animated.View>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    bar: {
      position: 'absolute',
      bottom: -normalizeHeight(10),
      left: normalizeWidth(5),
      right: normalizeWidth(5),
      zIndex: 100,
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(12),
      paddingHorizontal: normalizeWidth(24),
      paddingVertical: normalizeHeight(16),
      borderRadius: normalize(8),
      backgroundColor: colors.DarkBackground2,
    },
    text: { flex: 1, fontSize: 12, lineHeight: 14.52, color: colors.Light },
    close: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      margin: -normalizeWidth(10),
    },
  }),
);
