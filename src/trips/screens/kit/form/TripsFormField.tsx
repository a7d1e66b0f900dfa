import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { errorId, errorProps } from '../../../../common/form/FieldFrame';
import { withColon } from '../../../../common/text/withColon';
import { AirlineLogo } from '../../../../common/ui/AirlineLogo';
import { Mark } from '../../../../common/ui/Mark';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { Touchable } from '../../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { DownIcon, UpIcon } from '../arrows';
import { Dropdown } from './Dropdown';
import { TextInput, type TextInputProps } from './TripsTextInput';
import type { FormFieldType, ModalInputType } from './tripsFieldTypes';

type PassedToInput = Omit<TextInputProps, 'style' | 'onChange' | 'image'>;

type FormFieldProps<Item extends object> = PassedToInput & {
  type?: FormFieldType;
  label?: string;
  /** Shows the label inside the box, above the value. */
  isLabelAnimated?: boolean;
  error?: string;
  /** Shown at the left end of the box. */
  icon?: ReactNode;
  /** What a press opens. The caller has to open it. */
  modalInputType?: ModalInputType;
  modalOpen?: boolean;
  showDropDown?: boolean;
  /** Shown instead of the arrow. */
  dropDownIcon?: ReactNode;
  /** Shown at the right end of the box. */
  trailing?: ReactNode;
  /** Options of a drop-down. */
  list?: readonly Item[];
  /** Shows this airline's logo in the input. */
  airlineCode?: string;
  /** An input passes its id and text, a drop-down the selected item. */
  onValueChange?: (idOrItem: never, text: string) => void;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  valueStyle?: StyleProp<TextStyle>;
  disabledContainerStyle?: StyleProp<ViewStyle>;
  disabledValueStyle?: StyleProp<TextStyle>;
};

/** The caller stores and validates the value, and opens the pickers. */
export function FormField<Item extends object = object>({
  type = 'TEXT',
  label,
  isLabelAnimated = false,
  value,
  error,
  icon,
  modalInputType = 'NONE',
  modalOpen,
  showDropDown = true,
  dropDownIcon,
  trailing,
  list,
  airlineCode,
  onValueChange,
  disable,
  testID = 'form-field',
  onPress,
  placeholder,
  ...props
}: FormFieldProps<Item>) {
  const styles = sheet(useKitColors());
  const [hasFocus, setFocus] = useState(false);
  const {
    style,
    labelStyle,
    containerStyle,
    valueStyle,
    disabledContainerStyle,
    disabledValueStyle,
    ...rest
  } = props;
  const name = typeof label === 'string' && label.trim() ? label : undefined;
  const valueLook = [styles.value, valueStyle, disable && [styles.disabledValue, disabledValueStyle]];
  // The box of an input or a drop-down contains the control. For other types, the box itself is the control.
  const holdsControl = type === 'TEXT_INPUT' || type === 'SELECT_DROPDOWN';
  const errorAttributes = error ? errorProps(testID, error) : {};

  const renderValue = () => {
    if (type === 'TEXT_INPUT')
      return (
        <TextInput
          {...rest}
          {...errorAttributes}
          value={value}
          placeholder={placeholder}
          disable={disable}
          onPress={onPress}
          onChange={onValueChange as TextInputProps['onChange']}
          onFocus={(event) => {
            setFocus(true);
            rest.onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocus(false);
            rest.onBlur?.(event);
          }}
          image={airlineCode && <AirlineLogo code={airlineCode} style={styles.logo} />}
          accessibilityLabel={rest.accessibilityLabel ?? name ?? placeholder}
          style={[styles.input, valueLook, Boolean(airlineCode) && styles.besideLogo]}
          testID={testID}
        />
      );
    if (type === 'SELECT_DROPDOWN')
      return (
        <Dropdown
          data={list}
          placeholder={placeholder}
          value={value}
          onValueChange={(item) => (onValueChange as ((item: Item) => void) | undefined)?.(item)}
          disable={disable}
          accessibilityLabel={name}
          testID={testID}
        />
      );
    return (
      <ResponsiveText style={valueLook} testID={testID} numberOfLines={props.numberOfLines}>
        {value}
      </ResponsiveText>
    );
  };

  const content = (
    <>
      {icon && <View style={styles.icon}>{icon}</View>}
      <View style={styles.body}>
        {isLabelAnimated && name && <ResponsiveText style={styles.labelInside}>{name}</ResponsiveText>}
        {renderValue()}
      </View>
      {modalInputType !== 'NONE' && showDropDown && (
        <View style={styles.arrow}>{dropDownIcon ?? (modalOpen ? <UpIcon /> : <DownIcon />)}</View>
      )}
      {trailing && <View style={styles.arrow}>{trailing}</View>}
    </>
  );
  const box = [styles.box, containerStyle, disable && [styles.disabledBox, disabledContainerStyle]];
  return (
    <View style={[styles.field, style]}>
      {!isLabelAnimated && name && (
        <ResponsiveText style={[styles.label, labelStyle]} aria-hidden={type !== 'TEXT'}>
          {name}
        </ResponsiveText>
      )}
      {type === 'TEXT' && modalInputType === 'NONE' ? (
        <View style={box}>{content}</View>
      ) : (
        <Touchable
          {...(holdsControl
            ? { accessible: false, accessibilityRole: 'none', tabIndex: -1 }
            : {
                ...errorAttributes,
                accessibilityLabel: `${withColon(name ?? '')} ${value || placeholder || ''}`,
              })}
          onPress={onPress}
          disabled={disable}
          style={[box, hasFocus && styles.focused, Boolean(error) && styles.wrong]}
          testID={`${testID}-touchable`}
        >
          {content}
        </Touchable>
      )}
      {Boolean(error) && (
        <View style={styles.errorRow} nativeID={errorId(testID)}>
          <Mark name="warning" size={normalize(18)} color={styles.error.color} />
          <ResponsiveText style={styles.error}>{error}</ResponsiveText>
        </View>
      )}
    </View>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    field: { width: '100%', gap: normalizeHeight(10) },
    label: { fontSize: 12, color: colors.Input.Label },
    labelInside: {
      fontSize: 12,
      lineHeight: 12,
      paddingHorizontal: normalizeWidth(8),
      paddingVertical: normalizeHeight(2),
      color: colors.Text.TertiaryHeading,
    },
    box: {
      minHeight: Math.max(44, normalizeHeight(44)),
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(4),
      borderWidth: 1,
      borderRadius: 8,
      borderColor: colors.Input.InActiveBorder,
      overflow: 'hidden',
    },
    disabledBox: { backgroundColor: colors.Input.DisabledBackground },
    focused: { borderColor: colors.Input.ActiveBorder },
    wrong: { borderColor: colors.Input.ErrorBorder },
    icon: { alignItems: 'center', justifyContent: 'center' },
    body: { flex: 1, minWidth: 0, alignSelf: 'stretch', justifyContent: 'center' },
    value: {
      fontSize: 14,
      paddingHorizontal: normalizeWidth(8),
      borderRadius: 8,
      color: colors.Input.Value,
    },
    // Cannot be edited, but must stay readable.
    disabledValue: { backgroundColor: colors.Input.DisabledBackground, color: colors.Text.Secondary },
    // Inputs do not scale their font size, so it is scaled here.
    input: { fontSize: Math.max(14, normalizeHeight(14)) },
    logo: {
      position: 'absolute',
      top: 4,
      left: normalizeWidth(2),
      zIndex: 1,
      width: normalize(35),
      height: normalize(35),
    },
    besideLogo: { paddingLeft: normalize(42) },
    arrow: { width: normalizeWidth(34), alignItems: 'center' },
    errorRow: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(8) },
    error: { flex: 1, fontSize: 12, color: colors.Input.Error },
  }),
);
