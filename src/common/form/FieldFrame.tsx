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

/** Tells a field's place to its form, which scrolls to it and moves on from it. */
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

/** Whether the traveller types into an input. The line around it shows it, in place of the browser's own ring. */
export function useFocus() {
  const [hasFocus, setFocus] = useState(false);
  return { hasFocus, onFocus: () => setFocus(true), endFocus: () => setFocus(false) };
}

/** The same for an input whose caller may listen as well. */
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

/** How an input tells those who cannot see it what is wrong: a browser reads the line below it, a phone the hint. */
export const toldError = (name: string, error: string): object =>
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

type Mistake = Omit<TextProps, 'children' | 'role'> & { words: string };

function MistakeOfTry({ words, isTried, ...text }: Mistake & { isTried: boolean }) {
  const [first] = useState(words);
  if (isTried && words !== first) return <Text {...text}>{words}</Text>;
  return (
    <LiveText role="alert" {...text}>
      {words}
    </LiveText>
  );
}

/**
 * What is wrong in a form: it is heard when it comes up, and anew with each further try to go on. After the first try a
 * form checks at every key, so words that change until the next try are shown, but not read out.
 */
export function FormMistake(mistake: Mistake) {
  const { submitCount, isSubmitting } = useFormState();
  // The try that found it is counted only at its end.
  const [first] = useState(submitCount + Number(isSubmitting));
  const tries = Math.max(first, submitCount);
  return <MistakeOfTry key={tries} isTried={tries > 0} {...mistake} />;
}

/** What is wrong with a field, below it. */
export function ErrorLine({ name, error }: { name: string; error: string }) {
  const styles = formFieldStyles(useColors());
  const isInForm = Boolean(useFormContext());
  if (!error) return null;
  const line = { nativeID: errorId(name), style: styles.errorText };
  if (isInForm) return <FormMistake {...line} words={error} />;
  return (
    <LiveText role="alert" {...line}>
      {error}
    </LiveText>
  );
}

type FieldBoxProps = {
  look: FieldLook;
  status: Status;
  /** Marks the box alone, where the status stands beside it. */
  isWrong?: boolean;
  hasFocus?: boolean;
  disabled?: boolean;
  leading?: ReactNode;
  trailing?: ReactNode;
  children: ReactNode;
};

/** The line around an input, with its status at the right. */
export function FieldBox(props: FieldBoxProps) {
  const {
    look,
    status,
    isWrong = status === 'error',
    hasFocus,
    disabled,
    leading,
    trailing,
    children,
  } = props;
  const styles = formFieldStyles(useColors());
  const isAbove = look === 'above';
  return (
    <View
      style={[
        isAbove ? styles.inputWrapperV2 : styles.inputWrapper,
        (isAbove || !status) && isWrong && styles.wrong,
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

/** The label over a box. It is for the eyes: the input says its label itself. */
export function LabelAbove({ look, label }: { look: FieldLook; label: string }) {
  const styles = formFieldStyles(useColors());
  if (look !== 'above' || !label) return null;
  return (
    <Text style={styles.label} aria-hidden>
      {label}
    </Text>
  );
}
