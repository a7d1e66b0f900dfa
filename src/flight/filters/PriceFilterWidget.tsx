import { StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../common/ui/colors';
import { useAppSelector } from '../store/hooks';
import { Currency, writePrice } from '../ui/Currency';
import { HOCSlider } from './FilterSlider';
import { Heading } from './filterParts';
import { FILTER_TYPE } from './filterTables';
import type { FilterWidgetProps } from './filterWidget';
import { useSliderValues } from './useSliderValues';

const inCents = (price = 0) => Number(price.toFixed(2));

/** The range is stored and sent in the service's currency, and shown in the traveller's. */
export function PriceFilterWidget({ defaultFlightFilter, selectedFlightFilter }: FilterWidgetProps) {
  const colors = useColors();
  const styles = sheet(colors);
  const currency = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  const texts = globalThis.iLn.ListingResources;
  const minPrice = inCents(defaultFlightFilter.MinPrice);
  const maxPrice = inCents(defaultFlightFilter.MaxPrice);
  // A bound of 0 means no limit.
  const low = inCents(selectedFlightFilter.MinPrice) || minPrice;
  const high = inCents(selectedFlightFilter.MaxPrice) || maxPrice;
  const isFullRange = low === minPrice && high === maxPrice;
  const { positions, moveThumbs, reset, apply } = useSliderValues(
    [low, high],
    isFullRange,
    (thumbs, selected) =>
      // If only one end differs from the thumbs, the request for it may still be on its way, so the thumbs stay.
      isFullRange || selected.every((price, end) => price !== thumbs[end]) ? selected : thumbs,
  );

  const shownPrices = minPrice === maxPrice ? [minPrice, minPrice] : positions;
  const amount = (price: number) => (
    <Currency
      amount={price}
      currencySize={20}
      currencySupSize={14}
      currencyColor={colors.link}
      currencyBold
    />
  );
  return (
    <View style={styles.area}>
      <Heading>{texts.PricePer}</Heading>
      <View style={styles.range}>
        {amount(shownPrices[0]!)}
        <Text style={styles.dash}> - </Text>
        {amount(shownPrices[1]!)}
      </View>
      <HOCSlider
        minimumValue={minPrice}
        maximumValue={maxPrice}
        value={positions}
        onValueChange={(values) => moveThumbs(0, values)}
        onSlidingComplete={(values) => void apply(FILTER_TYPE.PRICE, values)}
        reset={reset}
        labels={[texts.LowestPrice, texts.HighestPrice]}
        formatSpokenValue={(price) => writePrice(price, currency)}
        testID="slider"
      />
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    area: { alignItems: 'center' },
    range: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'center',
      minHeight: 32,
    },
    dash: { fontSize: 20, fontWeight: 'bold', color: colors.link },
  }),
);
