import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useFormContext, useFormState } from 'react-hook-form';
import { Text, type TextInputProps, type TextProps, View } from 'react-native';
import { useColors } from '../ui/colors';
import { LiveText } from '../ui/LiveRegion';
import { Mark } from '../ui/Mark';
import { useFormKit } from './FormKit';
import type { FieldLook } from './fieldTypes';
import { formFieldStyles } from './formFieldStyles';

type Status = 'error' | 'correct' | '';
type FocusEvents = Pick<TextInputProps, 'onFocus' | 'onBlur'>;

/** Registers a field's position with its form, which scrolls to the field and moves the focus to the next one. */
export function useFieldPlace(name: string, focus?: () => void) {
  const { places } = useFormKit();
  const view = useRef<View>(null);
  const latest = useRef(focus);
  useEffect(() => {
    latest.current = focus;
  });
  const takesFocus = Boolean(focus);
  useEffect(
    () => places.add(name, { view: view.current, ...(takesFocus && { focus: () => latest.current?.() }) }),
    [places, name, takesFocus],
  );
  return { view, goOn: () => void places.focusNext(name) };
}

/** For inputs whose border shows the focus, instead of the browser's own focus ring. */
export function useFocus() {
  const [hasFocus, setFocus] = useState(false);
  return { hasFocus, onFocus: () => setFocus(true), endFocus: () => setFocus(false) };
}

/** Like `useFocus`, for inputs with focus handlers of their own. */
export function useInputFocus({ onFocus, onBlur }: FocusEvents) {
  const focus = useFocus();
  const events: FocusEvents = {
    onFocus: (event) => {
      focus.onFocus();
      onFocus?.(event);
    },
    onBlur: (event) => {
      focus.endFocus();
      onBlur?.(event);
    },
  };
  return { hasFocus: focus.hasFocus, events };
}

export const errorId = (name: string) => `${name}-error`;

/**
 * Returns the props that tell screen readers about an error. In a browser they read the line below the input, on a
 * phone the hint.
 */
export const errorProps = (name: string, error: string): object =>
  error ? { 'aria-invalid': true, 'aria-describedby': errorId(name), accessibilityHint: error } : {};

export function StatusMark({ status }: { status: Status }) {
  const colors = useColors();
  if (!status) return null;
  const isWrong = status === 'error';
  return (
    <View style={formFieldStyles(colors).icon} testID={`field-${status}`}>
      <Mark name={isWrong ? 'warning' : 'tick'} size={18} color={isWrong ? colors.error : colors.success} />
    </View>
  );
}

type FormErrorProps = Omit<TextProps, 'children' | 'role'> & { message: string };

function SubmitError({ message, isSubmitted, ...text }: FormErrorProps & { isSubmitted: boolean }) {
  const [first] = useState(message);
  if (isSubmitted && message !== first) return <Text {...text}>{message}</Text>;
  return (
    <LiveText role="alert" {...text}>
      {message}
    </LiveText>
  );
}

/**
 * Displays an error of a form. Screen readers announce it when it appears and after each further submit. After the
 * first submit a form validates on every key press, so a text that changes between submits is displayed but not
 * announced.
 */
export function FormError(props: FormErrorProps) {
  const { submitCount, isSubmitting } = useFormState();
  // The submit that found the error is counted only when it has ended.
  const [first] = useState(submitCount + Number(isSubmitting));
  const tries = Math.max(first, submitCount);
  return <SubmitError key={tries} isSubmitted={tries > 0} {...props} />;
}

export function ErrorLine({ name, error }: { name: string; error: string }) {
  const styles = formFieldStyles(useColors());
  const isInForm = Boolean(useFormContext());
  if (!error) return null;
  const line = { nativeID: errorId(name), style: styles.errorText };
  if (isInForm) return <FormError {...line} message={error} />;
  return (
    <LiveText role="alert" {...line}>
      {error}
    </LiveText>
  );
}

type FieldBoxProps = {
  labelPosition: FieldLook;
  status: Status;
  /** Colours the border for an error although `status` shows no icon. */
  isInvalid?: boolean;
  hasFocus?: boolean;
  disabled?: boolean;
  leading?: ReactNode;
  trailing?: ReactNode;
  children: ReactNode;
};

/** The border around an input, with a status icon on the right. */
export function FieldBox(props: FieldBoxProps) {
  const {
    labelPosition,
    status,
    isInvalid = status === 'error',
    hasFocus,
    disabled,
    leading,
    trailing,
    children,
  } = props;
  const styles = formFieldStyles(useColors());
  const isAbove = labelPosition === 'above';
  return (
    <View
      style={[
        isAbove ? styles.inputWrapperV2 : styles.inputWrapper,
        (isAbove || !status) && isInvalid && styles.wrong,
        hasFocus && styles.focused,
        disabled && styles.disabled,
      ]}
    >
      {leading && <View style={styles.leading}>{leading}</View>}
      {children}
      <StatusMark status={status} />
      {trailing && <View style={styles.icon}>{trailing}</View>}
    </View>
  );
}

/** Hidden from screen readers, since the input has the same label. */
export function LabelAbove({ labelPosition, label }: { labelPosition: FieldLook; label: string }) {
  const styles = formFieldStyles(useColors());
  if (labelPosition !== 'above' || !label) return null;
  return (
    <Text style={styles.label} aria-hidden>
      {label}
    </Text>
  );
}
