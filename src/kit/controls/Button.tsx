import { Children, type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { ButtonSpinner } from '../../common/ui/ButtonSpinner';
import { TapArea } from '../../common/ui/TapArea';
import { impactFeedback } from '../../platform/haptics';
import { readableSize } from '../text/readableSize';
import { kitThemed, useKitColors } from '../theme/look';
import { type ButtonLook, type ButtonType, baseLook, buttonLooks } from './buttonLooks';

type ButtonProps = {
  children?: ReactNode;
  type?: ButtonType;
  onPress?: () => void;
  haptics?: boolean;
  disabled?: boolean;
  /** Shows a spinner instead of the content. The button can still be pressed. */
  loader?: boolean;
  /** Uses the full width available. */
  block?: boolean;
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  disabledStyle?: StyleProp<ViewStyle>;
  activeStyle?: StyleProp<TextStyle>;
  activeContainerStyle?: StyleProp<ViewStyle>;
  getButtonState?: (pressed: boolean) => void;
  accessibilityLabel?: string;
  testID?: string;
};

const sheet = kitThemed((colors) => ({
  base: baseLook(colors),
  looks: buttonLooks(colors),
  plain: colors.Light,
}));

/** Treats a height as the minimum height, so that the button grows with a label of two lines. */
function withMinHeight(style: StyleProp<ViewStyle>): ViewStyle {
  const { height, ...rest } = StyleSheet.flatten(style) ?? {};
  return typeof height === 'number' ? { minHeight: height, ...rest } : { height, ...rest };
}

export function Button({
  type = 'SECONDARY',
  testID = 'ui-button',
  disabled = false,
  ...props
}: ButtonProps) {
  const { children, loader, getButtonState, accessibilityLabel } = props;
  const { base, looks, plain } = sheet(useKitColors());
  const look: ButtonLook = looks[type] ?? { spinner: plain };
  const [pressed, setPressed] = useState(false);
  // If its own press disables the button, `onPressOut` is never called.
  useEffect(() => {
    if (disabled) setPressed(false);
  }, [disabled]);

  const container = withMinHeight([
    base.container,
    look.container,
    pressed && look.pressedContainer,
    props.containerStyle,
    pressed && props.activeContainerStyle,
    props.block && styles.block,
    disabled && [styles.disabled, props.disabledStyle],
  ]);
  const label = StyleSheet.flatten([
    base.label,
    look.label,
    pressed && look.pressedLabel,
    props.style,
    pressed && props.activeStyle,
  ]);
  // A label such as "{count} bags" arrives as two children.
  const parts = Children.toArray(children);
  const isText = parts.every((part) => typeof part === 'string' || typeof part === 'number');
  let content = children;
  if (loader) {
    const color = (pressed && look.pressedSpinner) || look.spinner;
    content = <ButtonSpinner size="small" color={color} />;
  } else if (isText)
    content = (
      <Text style={[label, { fontSize: readableSize(label.fontSize ?? 0) }]} allowFontScaling={false}>
        {children}
      </Text>
    );

  const accessibilityProps = {
    accessibilityRole: 'button',
    accessibilityLabel: accessibilityLabel ?? (isText ? parts.join('') : undefined),
    accessibilityState: { disabled, busy: Boolean(loader) },
    // For browsers, where `accessibilityState` has no effect.
    'aria-disabled': disabled || undefined,
    'aria-busy': loader || undefined,
    testID,
  } as const;
  if (disabled)
    return (
      <View accessible {...accessibilityProps} style={container}>
        {content}
      </View>
    );

  const createPressHandler = (isPressed: boolean) => () => {
    setPressed(isPressed);
    getButtonState?.(isPressed);
  };
  const press = async () => {
    if (props.haptics) await impactFeedback();
    props.onPress?.();
  };
  return (
    <TapArea
      {...accessibilityProps}
      meaning={isText ? parts.join('') : undefined}
      style={container}
      hitSlop={type === 'CLEAR' ? 16 : undefined}
      onPressIn={createPressHandler(true)}
      onPressOut={createPressHandler(false)}
      onPress={press}
    >
      {content}
    </TapArea>
  );
}

const styles = StyleSheet.create({ block: { width: '100%' }, disabled: { opacity: 0.44 } });
