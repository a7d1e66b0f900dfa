import { StyleSheet, Text, View } from 'react-native';
import { CheckMark } from '../../common/ui/CheckBox';
import { themed, useColors } from '../../common/ui/colors';
import { tabStop } from '../../common/ui/keys';
import { PressArea } from '../../common/ui/PressArea';
import { useIsCrowded } from '../../common/ui/useIsCrowded';
import { useAppSelector } from '../store/hooks';
import { Currency, writePrice } from '../ui/Currency';
import { renderStop } from './renderStop';

type OptionProps = {
  title: string;
  /** The lowest fare with this option; without it the option has a name alone. */
  price?: number;
  isChecked: boolean;
  onCheck: () => void;
  /** The Tab key stops here for the whole list. */
  isTabStop?: boolean;
  testID?: string;
};

/** One option of a list: its box, its name and its price. */
export function FilterOptionItemView(props: OptionProps) {
  const { title, price, isChecked, onCheck, testID = 'filterOption' } = props;
  const colors = useColors();
  const styles = sheet(colors);
  const currency = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  const name = renderStop(title);
  const isCrowded = useIsCrowded();
  return (
    <PressArea
      role="checkbox"
      aria-checked={isChecked}
      accessibilityLabel={price === undefined ? name : `${name}, ${writePrice(price, currency)}`}
      onPress={onCheck}
      style={styles.row}
      testID={testID}
      {...tabStop(Boolean(props.isTabStop))}
    >
      <CheckMark isChecked={isChecked} />
      <View style={[styles.words, !isCrowded && styles.line]}>
        <Text style={[styles.name, !isCrowded && styles.fill]}>{name}</Text>
        {price !== undefined && (
          <View style={styles.price}>
            <Currency amount={price} currencySize={14} currencySupSize={10} currencyColor={colors.text} />
          </View>
        )}
      </View>
    </PressArea>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingVertical: 6 },
    // Large texts stand below each other.
    words: { flex: 1 },
    line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    fill: { flex: 1 },
    name: { fontSize: 15, color: colors.text },
    // A price reaches below its own box; with this it stands level with the name.
    price: { flexShrink: 0, paddingBottom: 4 },
  }),
);
