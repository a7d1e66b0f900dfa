/*
 * Shows a sheet with a search field above a list of rows, of which the traveller picks one. The
 * caller owns all the data: typing goes out through `onSearchTextChange`, and the matching `rows`
 * are expected back as props, because nothing is filtered here. Callbacks such as `keyOf` and
 * `textOf` read a row, so `Row` can be of any type. A press reports the row through `onSelect` but
 * does not close the sheet, so the caller must also set `visible` to false.
 */
import { useRef } from 'react';
import { FlatList, type StyleProp, StyleSheet, type TextInput, View, type ViewStyle } from 'react-native';
import { arrowsBetween, tabStop } from '../../../common/ui/keys';
import { LiveRegion } from '../../../common/ui/LiveRegion';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { useKeyboardHeight } from '../../../common/ui/useKeyboardHeight';
import { Touchable } from '../../../kit/controls/Touchable';
import { Modal } from '../../../kit/sheets/Modal';
import { modalSettings } from '../../../kit/sheets/modalSettings';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { SearchInput } from './form/SearchInput';
import { TickMark } from './Radio';

type PickerSheetProps<Row> = {
  visible: boolean;
  closeModal: () => void;
  title: string;
  searchText?: string;
  placeholder: string;
  /** Focuses the search field on opening, for lists that stay empty until the traveller types. */
  autoFocus?: boolean;
  onSearchTextChange: (id: string | undefined, text: string) => void;
  rows: readonly Row[];
  /**
   * Must be unique among the rows, because the list uses it as the React key.
   */
  keyOf: (row: Row) => string;
  textOf: (row: Row) => string | undefined;
  /**
   * Decides both the tick and the tab stop. If it holds for several rows, all of them are ticked,
   * but the first one is the tab stop.
   */
  isActive: (row: Row) => boolean;
  onSelect: (row: Row) => void;
  /**
   * Shown while `rows` is empty. Without it, an empty list stays blank.
   */
  emptyText?: string;
  style?: StyleProp<ViewStyle>;
  /** Prefix for the test ids of the input, the rows and, unless `testID` is set, the sheet. */
  name: string;
  testID?: string;
};

/**
 * With `name` set to `country`, the test ids are `country-picker-modal`, `country-search-input`
 * and `country-list-item`, the last one shared by all rows.
 */
export function PickerSheet<Row>({ name, testID = `${name}-picker-modal`, ...props }: PickerSheetProps<Row>) {
  const styles = sheet(useKitColors());
  const input = useRef<TextInput>(null);
  // The row that the Tab key reaches: the active one, or the first if none is active, so that a
  // list without a choice can still be entered. It is undefined for an empty list. Rows are later
  // compared with it by identity, which works because both come from the same array.
  const stop = props.rows.find(props.isActive) ?? props.rows[0];
  const hasKeyboard = useKeyboardHeight() > 0;
  return (
    <Modal
      title={props.title}
      isModalVisible={props.visible}
      closeModal={props.closeModal}
      hasBounce={false}
      // Not earlier: while this sheet is opening, the one below would take the focus back.
      onModalShown={() => props.autoFocus && input.current?.focus()}
      headerTextStyle={styles.title}
      modalContentStyle={[styles.content, props.style, hasKeyboard && styles.overKeyboard]}
      testID={testID}
    >
      <View style={styles.body} {...arrowsBetween(['radio'], true)}>
        <SearchInput
          text={props.searchText}
          placeholder={props.placeholder}
          onChange={props.onSearchTextChange}
          inputRef={input}
          testID={`${name}-search-input`}
        />
        <FlatList
          role="radiogroup"
          aria-label={props.title}
          data={props.rows}
          keyExtractor={props.keyOf}
          keyboardShouldPersistTaps="handled"
          initialNumToRender={12}
          ListEmptyComponent={
            props.emptyText ? (
              <LiveRegion role="alert">
                <ResponsiveText style={styles.none}>{props.emptyText}</ResponsiveText>
              </LiveRegion>
            ) : null
          }
          renderItem={({ item }) => {
            const isActive = props.isActive(item);
            const text = props.textOf(item);
            return (
              <Touchable
                haptics
                onPress={() => props.onSelect(item)}
                accessibilityRole="radio"
                aria-checked={isActive}
                {...tabStop(item === stop)}
                accessibilityLabel={text}
                style={styles.row}
                testID={`${name}-list-item`}
              >
                <ResponsiveText style={styles.name}>{text}</ResponsiveText>
                {isActive && <TickMark />}
              </Touchable>
            );
          }}
        />
      </View>
    </Modal>
  );
}

/**
 * `overKeyboard` pins the content near the top while the keyboard is open. `minHeight: 0` lets the
 * body shrink to the sheet's height, so that the list scrolls inside it. Rows never get lower than
 * 44, even where `normalizeHeight(42)` gives less.
 */
const sheet = kitThemed(({ Text }) =>
  StyleSheet.create({
    content: { height: normalizeHeight(460), maxHeight: modalSettings.HEIGHT },
    overKeyboard: { position: 'absolute', top: normalizeHeight(70), left: 0, right: 0 },
    title: { fontSize: 16, fontWeight: 'bold', color: Text.Highlight },
    body: { flex: 1, minHeight: 0, paddingHorizontal: normalizeWidth(30), gap: normalizeHeight(8) },
    row: {
      minHeight: Math.max(44, normalizeHeight(42)),
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(8),
      paddingVertical: 6,
    },
    name: { flex: 1, fontSize: 14, color: Text.Primary },
    none: { paddingVertical: normalizeHeight(16), fontSize: 14, color: Text.Secondary },
  }),
);
