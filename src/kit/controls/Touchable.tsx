import type { ReactNode } from 'react';
import {
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  Vibration,
  View,
  type ViewStyle,
} from 'react-native';
import { isAndroid } from '../../common/platformValues';
import { TapArea } from '../../common/ui/TapArea';
import { impactFeedback } from '../../platform/haptics';
import { useKitLook } from '../theme/look';

/** How an area shows that it is pressed. The default is a ripple on Android and a tint elsewhere. */
export const TouchableType = {
  WITHOUT_FEEDBACK: 'WITHOUT_FEEDBACK',
  OPACITY: 'OPACITY',
  DEFAULT: 'DEFAULT',
} as const;
export type TouchableType = keyof typeof TouchableType;

export const ACTIVE_OPACITY = 0.7;
export const VIBRATION_DURATION_IN_MILLISECONDS = 100;
export const VIBRATION_DURATION_IN_SECONDS = 0.1;

type TouchableProps = Omit<PressableProps, 'children' | 'style' | 'onPress' | 'disabled'> & {
  children?: ReactNode;
  vibration?: boolean;
  haptics?: boolean;
  /** Opacity of the ripple. */
  opacity?: number;
  /** Replaces the default colour of the ripple, which is black with `opacity`. */
  rippleColor?: string;
  type?: TouchableType;
  onPress?: (event: GestureResponderEvent) => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The caller has to name the area for screen readers, with an `accessibilityLabel` or a text inside. */
export function Touchable(props: TouchableProps) {
  const {
    children,
    vibration,
    haptics,
    opacity = 0.1,
    type,
    onPress,
    disabled,
    style,
    testID,
    ...rest
  } = props;
  const { rippleColor = `rgba(0, 0, 0, ${opacity})`, ...passedOn } = rest;
  const { stylesEveryTouchable } = useKitLook();
  if (disabled) {
    const { accessibilityLabel, accessibilityRole = 'button' } = passedOn;
    // If the area has a label, screen readers announce a disabled control. Otherwise they read the texts inside.
    const off = accessibilityLabel && {
      accessible: true,
      accessibilityLabel,
      accessibilityRole,
      accessibilityState: { disabled },
      'aria-disabled': true,
    };
    return (
      <View {...off} style={style} testID={testID}>
        {children}
      </View>
    );
  }

  const press = (event: GestureResponderEvent) => {
    if (vibration) Vibration.vibrate(VIBRATION_DURATION_IN_MILLISECONDS);
    if (haptics) void impactFeedback();
    onPress?.(event);
  };
  const common = { accessibilityRole: 'button', ...passedOn, onPress: press, testID } as const;

  if (type === 'WITHOUT_FEEDBACK' || type === 'OPACITY') {
    const styleProps = stylesEveryTouchable ? { style, onPressIn: undefined, onPressOut: undefined } : {};
    return (
      <TapArea
        {...common}
        {...styleProps}
        style={({ pressed }) => [
          styleProps.style,
          type === 'OPACITY' && pressed && { opacity: ACTIVE_OPACITY },
        ]}
      >
        {children}
      </TapArea>
    );
  }
  return (
    <TapArea {...common} style={style} android_ripple={{ color: rippleColor, foreground: true }}>
      {({ pressed }) => (
        <>
          {children}
          {pressed && !isAndroid && (
            <View style={[StyleSheet.absoluteFill, styles.tint, { backgroundColor: rippleColor }]} />
          )}
        </>
      )}
    </TapArea>
  );
}

const styles = StyleSheet.create({ tint: { pointerEvents: 'none' } });
