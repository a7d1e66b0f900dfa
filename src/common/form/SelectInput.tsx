import { useMemo, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { withColon } from '../text/withColon';
import { useColors } from '../ui/colors';
import { focusedElement } from '../ui/focusedElement';
import { Mark } from '../ui/Mark';
import { PressArea } from '../ui/PressArea';
import { SelectSheet } from '../ui/SelectList';
import { useIsPicture } from '../ui/snapshotPage';
import { errorProps, FieldBox, LabelAbove, useFieldPlace } from './FieldFrame';
import { useFormKit } from './FormKit';
import type { InputProps } from './fieldTypes';
import { formFieldStyles } from './formFieldStyles';
import { MASKED } from './masks';
import type { BoundField } from './useField';

/** Time until a closing list has returned the focus to where it was before, in ms. */
const LIST_GONE_MS = 350;

type SelectBoxProps = Pick<
  InputProps,
  'name' | 'label' | 'labelPosition' | 'isNarrow' | 'disabled' | 'isCapture'
> & {
  options: NonNullable<NonNullable<InputProps['meta']>['options']>;
  value: string;
  error: string;
  status: BoundField['errorClass'];
  isInvalid?: boolean;
  onPick: (value: string) => void;
  /** Called when the list has closed, whether or not an entry was selected. */
  onLeave: () => void;
  /** Text above the box instead of the label. */
  heading?: string;
  /** Selecting an entry moves the focus to the next field. */
  focusesNext?: boolean;
};

/**
 * A box that shows the selected entry and opens the list of all entries. Without a selection it shows the first one.
 */
export function SelectBox(props: SelectBoxProps) {
  const { name, label, labelPosition, options, value, error, status, disabled, isNarrow } = props;
  const isCapture = useIsPicture(props.isCapture);
  const colors = useColors();
  const styles = formFieldStyles(colors);
  const [isOpen, setOpen] = useState(false);
  const opener = useRef<unknown>(null);
  const hasPicked = useRef(false);
  const { places } = useFormKit();
  const open = () => {
    opener.current = focusedElement();
    setOpen(true);
  };
  const { view } = useFieldPlace(name, disabled || isCapture ? undefined : open);
  const items = useMemo(
    () => options.map((option) => ({ label: option.text, value: option.value })),
    [options],
  );
  const chosen = items.find((item) => item.value === value) ?? items[0];
  const shownText = isCapture ? MASKED : (chosen?.label ?? '');
  // An entry such as "State *" means that nothing is selected yet. It needs no label above it.
  const isPlaceholder = !chosen?.value && Boolean(label) && shownText.startsWith(label);
  const inBox = isNarrow && !isCapture ? chosen?.value || shownText : shownText;
  return (
    <View ref={view} collapsable={false}>
      <LabelAbove labelPosition={labelPosition} label={props.heading ?? label} />
      <PressArea
        onPress={open}
        disabled={disabled || isCapture}
        accessibilityLabel={label ? `${withColon(label)} ${shownText}` : shownText}
        {...errorProps(name, error)}
      >
        <FieldBox
          labelPosition={labelPosition}
          status={status}
          isInvalid={props.isInvalid ?? status === 'error'}
          disabled={disabled}
        >
          <View style={[styles.selectText, isNarrow && styles.upToSign]}>
            {labelPosition === 'inside' && Boolean(label) && !isPlaceholder && (
              <Text style={styles.dropDownLabel}>{label}</Text>
            )}
            <Text style={[styles.chosen, isPlaceholder && { color: colors.textFaint }]} numberOfLines={1}>
              {inBox}
            </Text>
          </View>
          {!(isNarrow && status === 'error') && (
            <View style={styles.icon}>
              <Mark name="down" size={18} color={colors.textSoft} />
            </View>
          )}
        </FieldBox>
      </PressArea>
      {isOpen && (
        <SelectSheet
          label={label.replace(/\s*\*$/, '') || shownText}
          items={items}
          value={chosen?.value}
          onChange={(choice) => {
            hasPicked.current = true;
            props.onPick(choice);
          }}
          onClose={() => {
            setOpen(false);
            props.onLeave();
            if (props.focusesNext && hasPicked.current)
              setTimeout(() => void places.focusNext(name, opener.current), LIST_GONE_MS);
            hasPicked.current = false;
          }}
          textStyle={styles.chosen}
        />
      )}
    </View>
  );
}

export function SelectInput({ bound, ...props }: InputProps & { bound: BoundField }) {
  const { field, error, errorClass } = bound;
  const { reportField } = useFormKit();
  const { options = [], onChange } = props.meta ?? {};
  return (
    <SelectBox
      {...props}
      options={options}
      value={String(field.value ?? '')}
      error={error}
      status={errorClass}
      onPick={(value) => {
        field.onChange(value);
        onChange?.(value);
      }}
      onLeave={() => {
        // Triggers validation, which runs when a field is left.
        field.onBlur();
        reportField(props.label);
      }}
    />
  );
}
