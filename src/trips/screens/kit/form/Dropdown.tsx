import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { withColon } from '../../../../common/text/withColon';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { SelectSheet } from '../../../../common/ui/SelectList';
import { Touchable } from '../../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import { DownIcon } from '../arrows';

type DropdownProps<Item extends object> = {
  data?: readonly Item[];
  placeholder?: string;
  /** `labelField` and `valueField` name the fields of an item that hold its text and its value. */
  labelField?: string;
  valueField?: string;
  value?: string | number | null;
  onValueChange: (item: Item) => void;
  disable?: boolean;
  iconColor?: string;
  style?: StyleProp<ViewStyle>;
  /** Style of the open list. */
  containerStyle?: StyleProp<ViewStyle>;
  placeholderStyle?: StyleProp<TextStyle>;
  selectedTextStyle?: StyleProp<TextStyle>;
  renderLeftIcon?: () => ReactNode;
  renderRightIcon?: () => ReactNode;
  /** Names what the traveller is choosing. */
  accessibilityLabel?: string;
  testID?: string;
};

const DISABLED = '#6C757D';

/** Renders nothing without items. */
export function Dropdown<Item extends object>({
  data = [],
  placeholder = globalThis.iLn.SelfServeResources.SelectItem,
  labelField = 'label',
  valueField = 'value',
  value,
  disable,
  testID = 'ui-dropdown',
  ...props
}: DropdownProps<Item>) {
  const colors = useKitColors();
  const [isOpen, setOpen] = useState(false);
  if (!data?.length) return null;

  const read = (item: Item, field: string) => String((item as Record<string, unknown>)[field] ?? '');
  const chosen = data.find((item) => read(item, valueField) === String(value ?? ''));
  const shownText = chosen ? read(chosen, labelField) : placeholder;
  const name = props.accessibilityLabel ?? placeholder;
  const selected = [
    styles.text,
    props.selectedTextStyle ?? { color: '#343A40' },
    disable && { color: DISABLED },
  ];
  return (
    <>
      <Touchable
        onPress={() => setOpen(true)}
        disabled={disable}
        style={[styles.field, props.style]}
        accessibilityLabel={`${withColon(name)} ${shownText}`}
        aria-expanded={isOpen}
        testID={testID}
      >
        {props.renderLeftIcon?.()}
        <ResponsiveText
          style={chosen ? selected : [styles.text, { color: colors.Text.Tertiary }, props.placeholderStyle]}
          numberOfLines={1}
        >
          {shownText}
        </ResponsiveText>
        <View style={styles.arrow}>
          {props.renderRightIcon?.() ?? (
            <DownIcon color={props.iconColor ?? (disable ? DISABLED : colors.Primary)} />
          )}
        </View>
      </Touchable>
      {isOpen && (
        <SelectSheet
          label={name}
          items={data.map((item) => ({ label: read(item, labelField), value: read(item, valueField) }))}
          value={chosen && read(chosen, valueField)}
          onChange={(next) => {
            const item = data.find((each) => read(each, valueField) === next);
            if (item) props.onValueChange(item);
          }}
          onClose={() => setOpen(false)}
          textStyle={styles.row}
          listStyle={props.containerStyle}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1, fontSize: 14, paddingHorizontal: normalizeWidth(10) },
  row: { fontSize: Math.max(14, normalizeHeight(14)), color: '#343A40' },
  arrow: { width: normalize(20), alignItems: 'center', marginRight: normalizeWidth(6) },
});
