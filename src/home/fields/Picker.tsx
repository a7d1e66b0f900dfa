/*
 * Draws the options as a group of radio buttons in a sheet, with one row marked as the current
 * choice. It keeps no state: a pressed row reports its value through onSelect, and the parent has
 * to unmount the picker to close it.
 */
import { FlatList, StyleSheet, Text } from 'react-native';
import type { Option } from '../../common/tables/option';
import { useColors } from '../../common/ui/colors';
import { arrowsBetween, tabStop } from '../../common/ui/keys';
import { PressArea } from '../../common/ui/PressArea';
import { Sheet } from '../../common/ui/Sheet';

type PickerProps<Value extends string | number> = {
  /** Title of the list, also used by screen readers. */
  label: string;
  /**
   * The values serve as list keys in text form, so they must differ as text too: 1 and "1" would
   * clash.
   */
  options: readonly Option<Value>[];
  /**
   * Compared strictly, so it needs the same type as the option values. "7" would not mark the
   * option 7.
   */
  selectedValue?: Value;
  onSelect(value: Value): void;
  /**
   * Called when the sheet asks to close, not after a choice.
   */
  closeHandler(): void;
};

/** Dialog with a list for choosing one value. Visible as long as it is mounted. */
export function Picker<Value extends string | number>(props: PickerProps<Value>) {
  const { label, options, selectedValue, onSelect, closeHandler } = props;
  // Tab stops at a single row, the chosen one or else the first, and the arrow keys move between
  // rows. With no options this is undefined and no row is drawn.
  const stop = options.find(({ value }) => value === selectedValue) ?? options[0];
  return (
    <Sheet place="middle" title={label} onRequestClose={closeHandler} scrolls={false}>
      <FlatList
        role="radiogroup"
        aria-label={label}
        {...arrowsBetween(['radio'])}
        data={options}
        keyExtractor={({ value }) => String(value)}
        renderItem={({ item }) => (
          <PickerItem
            itemLabel={item.text}
            selectedValue={item.value === selectedValue}
            selectItemHandler={() => onSelect(item.value)}
            isTabStop={item === stop}
          />
        )}
        showsVerticalScrollIndicator={false}
        initialNumToRender={24}
        maxToRenderPerBatch={20}
      />
    </Sheet>
  );
}

type PickerItemProps = {
  itemLabel: string;
  /** Whether the row is the current choice. */
  selectedValue: boolean;
  selectItemHandler(): void;
  isTabStop: boolean;
};

/**
 * The chosen row has fixed colours, white on blue, while the other rows take their text colour
 * from the theme.
 */
function PickerItem({ itemLabel, selectedValue, selectItemHandler, isTabStop }: PickerItemProps) {
  const { text } = useColors();
  return (
    <PressArea
      role="radio"
      aria-checked={selectedValue}
      onPress={selectItemHandler}
      style={[styles.row, selectedValue && styles.selectedOption]}
      {...tabStop(isTabStop)}
    >
      <Text
        numberOfLines={1}
        style={[styles.pickerText, selectedValue ? styles.selectedText : { color: text }]}
      >
        {itemLabel}
      </Text>
    </PressArea>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, justifyContent: 'center' },
  pickerText: { fontSize: 20, paddingVertical: 10, paddingHorizontal: 20 },
  selectedOption: { backgroundColor: '#056ba8' },
  selectedText: { color: 'white' },
});
