/*
 * Draws the top row of an extra, used by both its card and its details sheet: icon, name with an
 * optional short description, and price. `useIsCrowded` chooses between a single row and a wrapped
 * one, so both places adapt in the same way.
 */
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { PriceBlock } from '../../../../kit/text/PriceBlock';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { getDollarAndCents } from '../../../domain/prices/priceDisplay';
import type { TripAddProduct } from '../../../domain/records/tripAddProducts';
import { AncillaryIcon } from '../icons/AncillaryIcon';

/**
 * `isPlain` changes nothing but the colour of the name.
 */
type TripAddHeadProps = { product: TripAddProduct; isPlain?: boolean };

export function TripAddHead({ product, isPlain }: TripAddHeadProps) {
  const styles = tripAddHeadStyles(useKitColors());
  const isCrowded = useIsCrowded();
  return (
    <View style={[styles.head, isCrowded && styles.wrapped]}>
      <AncillaryIcon isTripAdd tripAddCategory={product.ProductCategory} height={41} width={41} />
      <View style={[styles.words, isCrowded && styles.wideWords]}>
        <ResponsiveText style={[styles.name, isPlain && styles.plainName]} accessibilityRole="header">
          {product.ProductName}
        </ResponsiveText>
        {Boolean(product.ShortDescription) && (
          <ResponsiveText style={styles.short}>{product.ShortDescription}</ResponsiveText>
        )}
      </View>
      <PriceBlock
        price={getDollarAndCents(product.TotalPrice)}
        dollarsStyle={styles.dollars}
        centsStyle={styles.cents}
      />
    </View>
  );
}

/**
 * `wideWords` comes after `words` in the style array, so its 70% basis replaces the zero basis
 * that `flex: 1` sets. On a row 300 wide, the words then ask for 210 and the icon for 41, which
 * leaves 49 for the gaps and the price; a price that does not fit wraps, and `flex-end` puts it at
 * the right.
 */
const tripAddHeadStyles = kitThemed(({ Text }) =>
  StyleSheet.create({
    head: { flexDirection: 'row', alignItems: 'flex-start', gap: normalizeWidth(12) },
    // With large text, the price moves below the name.
    wrapped: { flexWrap: 'wrap', justifyContent: 'flex-end' },
    words: { flex: 1, gap: normalizeHeight(4) },
    wideWords: { flexBasis: '70%' },
    name: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: Text.Heading },
    plainName: { color: Text.Primary },
    short: { fontSize: 12, lineHeight: 17, color: Text.Secondary },
    dollars: { fontSize: 16, lineHeight: 22 },
    cents: { fontSize: 10, lineHeight: 14 },
  }),
);
