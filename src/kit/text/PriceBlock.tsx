import { StyleSheet, type TextStyle, View } from 'react-native';
import { joinPrice, type PriceParts } from '../../common/money/prices';
import { kitThemed, useKitColors } from '../theme/look';
import { ResponsiveText } from './ResponsiveText';

type PriceBlockProps = {
  price: PriceParts;
  /** Shown below the price, such as "per night". */
  note?: string;
  /** Shows the decimal point in the size of the whole units instead of the cents. */
  hasLargePoint?: boolean;
  dollarsStyle?: TextStyle;
  centsStyle?: TextStyle;
  noteStyle?: TextStyle;
  testID?: string;
};

/** Price with small cents at the right edge of a card. Screen readers read it as one amount. */
export function PriceBlock({ price, note, hasLargePoint, testID, ...looks }: PriceBlockProps) {
  const { dollar, cents, currencySymbol, point = '.', after } = price;
  const styles = sheet(useKitColors());
  return (
    <View style={styles.block}>
      <View style={styles.amount} accessible accessibilityLabel={joinPrice(price)} testID={testID}>
        <ResponsiveText style={[styles.dollars, looks.dollarsStyle]}>
          {`${currencySymbol}${dollar}${hasLargePoint ? point : ''}`}
        </ResponsiveText>
        <ResponsiveText
          style={[styles.cents, looks.centsStyle]}
        >{`${hasLargePoint ? '' : point}${cents}`}</ResponsiveText>
        {after && <ResponsiveText style={[styles.dollars, looks.dollarsStyle]}>{after}</ResponsiveText>}
      </View>
      {note !== undefined && <ResponsiveText style={[styles.note, looks.noteStyle]}>{note}</ResponsiveText>}
    </View>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    block: { alignItems: 'flex-end' },
    amount: { flexDirection: 'row', alignItems: 'flex-start' },
    dollars: { fontSize: 24, lineHeight: 30, fontWeight: 'bold', color: colors.Text.Primary },
    cents: { fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: colors.Text.Primary },
    note: { fontSize: 12, lineHeight: 18, color: colors.Text.Secondary },
  }),
);
