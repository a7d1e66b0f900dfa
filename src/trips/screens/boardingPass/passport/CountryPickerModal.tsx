import Fuse from 'fuse.js';
import once from 'lodash/once';
import { useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/normalize';
import { useKeyboardHeight } from '../../../../common/ui/useKeyboardHeight';
import { Touchable } from '../../../../kit/controls/Touchable';
import { Modal } from '../../../../kit/sheets/Modal';
import { modalSettings } from '../../../../kit/sheets/modalSettings';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { CountryList } from '../../../services/boardingPass/checkInTables';
import { TickMark } from '../../kit/Radio';
import type { Country } from './passportRecords';
import { SearchInput } from './SearchInput';

const countryIndex = once(() => new Fuse(CountryList, { keys: ['name', 'code'], threshold: 0.2 }));

const found = (text?: string): readonly Country[] =>
  text
    ? countryIndex()
        .search(text)
        .map(({ item }) => item)
    : CountryList;

const isSameCode = (one?: string, other?: string) =>
  Boolean(one) && one?.toUpperCase() === other?.toUpperCase();

type CountryPickerModalProps = {
  visible: boolean;
  closeModal: () => void;
  /** Has the mark, and counts as chosen until `backgroundSelectionDone` says that it was taken. */
  activeCountry?: Country;
  backgroundSelectionDone?: boolean;
  searchText?: string;
  onSearchTextChange: (id: string | undefined, text: string) => void;
  /** `background` tells that the active country was taken, whether or not the list was open. */
  onSelectCountry: (name?: string, code?: string, background?: boolean) => void;
};

/** All countries, found by typing. */
export function CountryPickerModal({
  activeCountry,
  backgroundSelectionDone = false,
  searchText,
  ...props
}: CountryPickerModalProps) {
  const styles = sheet(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const hasKeyboard = useKeyboardHeight() > 0;

  // biome-ignore lint/correctness/useExhaustiveDependencies: another handler is no reason to choose once more
  useEffect(() => {
    if (!activeCountry || backgroundSelectionDone) return;
    // Only the very code: it goes to the airline as the traveller's own.
    const { name, code } = CountryList.find((country) => isSameCode(country.code, activeCountry.code)) ?? {};
    props.onSelectCountry(name, code, true);
  }, [activeCountry, backgroundSelectionDone]);

  return (
    <Modal
      title={texts.SelectCountryLabel}
      isModalVisible={props.visible}
      closeModal={props.closeModal}
      hasBounce={false}
      headerTextStyle={styles.title}
      modalContentStyle={[styles.content, hasKeyboard && styles.overKeyboard]}
      testID="country-picker-modal"
    >
      <View style={styles.body}>
        <SearchInput
          text={searchText}
          placeholder={texts.CountryPickerPlaceholder}
          onChange={props.onSearchTextChange}
          testID="country-search-input"
        />
        <FlatList
          data={found(searchText)}
          keyExtractor={({ code }) => String(code)}
          keyboardShouldPersistTaps="handled"
          initialNumToRender={12}
          ListEmptyComponent={<ResponsiveText style={styles.none}>{texts.NoCountryFound}</ResponsiveText>}
          renderItem={({ item: { name, code } }) => {
            const isActive = isSameCode(code, activeCountry?.code);
            return (
              <Touchable
                haptics
                onPress={() => props.onSelectCountry(name, code)}
                accessibilityRole="radio"
                aria-checked={isActive}
                accessibilityLabel={name}
                style={styles.row}
                testID="country-list-item"
              >
                <ResponsiveText style={styles.name}>{name}</ResponsiveText>
                {isActive && <TickMark />}
              </Touchable>
            );
          }}
        />
      </View>
    </Modal>
  );
}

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
    },
    name: { flex: 1, fontSize: 14, color: Text.Primary },
    none: { paddingVertical: normalizeHeight(16), fontSize: 14, color: Text.Secondary },
  }),
);
