import { useState } from 'react';
import { FlatList, type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from 'react-native';
import { withColon } from '../text/withColon';
import { arrowsBetween, tabStop } from './keys';
import { PressArea } from './PressArea';
import { Sheet } from './Sheet';

export type SelectItem<Value extends string> = { label: string; value: Value };

type SelectListProps<Value extends string> = {
  /** Title of the list, and its name for screen readers. */
  label: string;
  items: readonly SelectItem<Value>[];
  value?: Value;
  onChange: (value: Value) => void;
  textStyle?: StyleProp<TextStyle>;
  listStyle?: StyleProp<ViewStyle>;
};

/** Shows the selected item. Pressing it opens the list to select another one. */
export function SelectList<Value extends string>(props: SelectListProps<Value>) {
  const { label, items, value, textStyle } = props;
  const [isOpen, setOpen] = useState(false);
  const chosen = items.find((item) => item.value === value);

  return (
    <>
      <PressArea
        style={styles.row}
        onPress={() => setOpen(true)}
        accessibilityLabel={`${withColon(label)} ${chosen?.label ?? ''}`}
      >
        <Text style={textStyle} numberOfLines={1}>
          {chosen?.label}
        </Text>
      </PressArea>
      {isOpen && <SelectSheet {...props} onClose={() => setOpen(false)} />}
    </>
  );
}

type SelectSheetProps<Value extends string> = SelectListProps<Value> & { onClose: () => void };

/** The open list alone, for components that have their own button. */
export function SelectSheet<Value extends string>(props: SelectSheetProps<Value>) {
  const { label, items, value, onChange, onClose, textStyle, listStyle } = props;
  const focusableItem = items.find((item) => item.value === value) ?? items[0];
  return (
    <Sheet place="middle" title={label} onRequestClose={onClose} scrolls={false} style={listStyle}>
      <FlatList
        role="radiogroup"
        aria-label={label}
        {...arrowsBetween(['radio'])}
        data={items}
        keyExtractor={(item) => item.value}
        renderItem={({ item }) => (
          <PressArea
            style={styles.row}
            onPress={() => {
              if (item.value !== value) onChange(item.value);
              onClose();
            }}
            role="radio"
            aria-checked={item.value === value}
            {...tabStop(item === focusableItem)}
          >
            <Text style={[textStyle, item.value === value && styles.chosen]}>{item.label}</Text>
          </PressArea>
        )}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12, paddingVertical: 12 },
  chosen: { fontWeight: 'bold' },
});
