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
  /** Lowest fare with this option. If missing, only the name is shown. */
  price?: number;
  isChecked: boolean;
  onCheck: () => void;
  /** True for the option at which the Tab key enters the list. */
  isTabStop?: boolean;
  testID?: string;
};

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
    // With large text, name and price are placed below each other.
    words: { flex: 1 },
    line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    fill: { flex: 1 },
    name: { fontSize: 15, color: colors.text },
    // A price extends below its own box. The padding aligns it with the name.
    price: { flexShrink: 0, paddingBottom: 4 },
  }),
);
