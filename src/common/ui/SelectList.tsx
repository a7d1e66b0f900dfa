import { useState } from 'react';
import {
  FlatList,
  Modal,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { PressArea } from './PressArea';

export type SelectItem<Value extends string> = { label: string; value: Value };

type SelectListProps<Value extends string> = {
  /** Names the list for those who cannot see it. */
  label: string;
  items: readonly SelectItem<Value>[];
  value?: Value;
  onChange: (value: Value) => void;
  textStyle?: StyleProp<TextStyle>;
  listStyle?: StyleProp<ViewStyle>;
};

/** Shows the chosen item; a press opens the list to choose another one. */
export function SelectList<Value extends string>(props: SelectListProps<Value>) {
  const { label, items, value, onChange, textStyle, listStyle } = props;
  const [isOpen, setOpen] = useState(false);
  const chosen = items.find((item) => item.value === value);
  const close = () => setOpen(false);

  return (
    <>
      <PressArea
        style={styles.row}
        onPress={() => setOpen(true)}
        accessibilityLabel={`${label}: ${chosen?.label ?? ''}`}
      >
        <Text style={textStyle} numberOfLines={1}>
          {chosen?.label}
        </Text>
      </PressArea>
      <Modal visible={isOpen} transparent animationType="fade" onRequestClose={close}>
        <Pressable style={styles.backdrop} onPress={close} accessibilityLabel={label}>
          <View style={[styles.list, listStyle]}>
            <FlatList
              data={items}
              keyExtractor={(item) => item.value}
              renderItem={({ item }) => (
                <PressArea
                  style={styles.row}
                  onPress={() => {
                    close();
                    if (item.value !== value) onChange(item.value);
                  }}
                  role="option"
                  aria-selected={item.value === value}
                >
                  <Text style={[textStyle, item.value === value && styles.chosen]}>{item.label}</Text>
                </PressArea>
              )}
            />
          </View>
        </Pressable>
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
  chosen: { fontWeight: 'bold' },
  backdrop: { flex: 1, justifyContent: 'center', padding: 32, backgroundColor: 'rgba(0,0,0,0.5)' },
  list: { maxHeight: '80%', borderRadius: 8, paddingVertical: 8, backgroundColor: 'white' },
});
