import { useMemo } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { PressArea } from '../../../../common/ui/PressArea';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { filterCountUtils } from '../../../filters/filterCountUtils';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import type { DefaultFlightFilter, SelectedFlightFilter, TripType } from '../../../store/types';
import { isCulture } from '../../../ui/platformValues';
import { skinStyles } from '../../../ui/skins/airSkin';
import { handleDisplayFilter, handleFilterTabSelection } from '../../list/filters';

const CATEGORIES = {
  stop: 'Stops',
  airline: 'Airline',
  time: 'Time',
  duration: 'Duration',
  price: 'Price',
  airport: 'Airport',
} as const;

type Category = keyof typeof CATEGORIES;
export type FilterChip = { index: number; Title: string; type: Category; count: number };

type Filters = {
  selectedFlightFilter: SelectedFlightFilter | null;
  defaultFlightFilter: DefaultFlightFilter | null;
};

/** What matters most comes first, and that depends on the trip. */
function categoryOrder(tripType: TripType, isDomestic: boolean): Category[] {
  if (tripType === 'MULTICITY') return ['stop', 'airline', 'duration', 'airport', 'time', 'price'];
  return isDomestic
    ? ['stop', 'airline', 'time', 'duration', 'price', 'airport']
    : ['stop', 'airline', 'price', 'duration', 'time', 'airport'];
}

function countsOf({
  selectedFlightFilter: chosen,
  defaultFlightFilter: all,
}: Filters): Record<Category, number> {
  return {
    stop: filterCountUtils.getActiveStopFilterCount(chosen),
    airline: filterCountUtils.getActiveAirlinesFilterCount(chosen),
    time: filterCountUtils.getTimeFilterCount(chosen, all),
    duration: filterCountUtils.getDurationFilterCount(chosen, all),
    price: filterCountUtils.getPriceFilterCount(chosen, all),
    airport: filterCountUtils.getTotalActiveAirportFilter(chosen),
  };
}

/** The chips in use first, each group in its own order. */
export const sortByApplied = (chips: FilterChip[]): FilterChip[] => [
  ...chips.filter(({ count }) => count > 0),
  ...chips.filter(({ count }) => count === 0),
];

/** The filters as chips. Each opens the filter screen at its own category. */
export function FilterComponent({ selectedFlightFilter, defaultFlightFilter }: Filters) {
  const dispatch = useAppDispatch();
  const tripType = useAppSelector((state) => state.flightSearchDetails.tripType);
  const isDomestic = useAppSelector((state) => state.flightSearchDetails.isDomesticSearch);
  const texts = globalThis.iLn.ListingResources;
  const chips = useMemo(() => {
    const counts = countsOf({ selectedFlightFilter, defaultFlightFilter });
    const order = categoryOrder(tripType, isDomestic);
    return sortByApplied(
      order.map((type, index) => ({ index, type, Title: texts[CATEGORIES[type]], count: counts[type] })),
    );
  }, [selectedFlightFilter, defaultFlightFilter, tripType, isDomestic, texts]);

  const filterTabSelection = ({ type }: FilterChip) => {
    logEvent({ ...analyticsEvents.filterSectionClick, Value: { filterType: type } });
    dispatch(handleDisplayFilter(true));
    dispatch(handleFilterTabSelection(type));
  };

  return (
    <View style={[styles.row, skinStyles.bodyBgColor]}>
      <Text style={[styles.label, skinStyles.whiteColor]} numberOfLines={1}>
        {texts.FilterBy}
      </Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
        {chips.map((chip) => {
          const isUsed = chip.count > 0;
          return (
            <PressArea
              key={chip.type}
              style={styles.target}
              aria-pressed={isUsed}
              onPress={() => filterTabSelection(chip)}
            >
              <View
                style={[
                  styles.chip,
                  isCulture && !isUsed && (chip.index === 2 || chip.index === 3) && styles.wide,
                  isUsed ? skinStyles.filterActiveBgColor : skinStyles.darkGrayBG,
                ]}
              >
                <Text
                  style={[styles.text, isUsed ? styles.usedText : skinStyles.whiteColor]}
                  numberOfLines={1}
                >
                  {chip.Title}
                </Text>
              </View>
            </PressArea>
          );
        })}
      </ScrollView>
    </View>
  );
}

export default FilterComponent;

const styles = StyleSheet.create({
  row: { height: 50, flexDirection: 'row', alignItems: 'center', paddingLeft: 12 },
  label: { fontSize: 13, marginRight: 4, flexShrink: 0 },
  chips: { alignItems: 'center', paddingRight: 12 },
  target: { height: 50, justifyContent: 'center', paddingLeft: 10 },
  chip: { height: 30, width: 80, borderRadius: 15, justifyContent: 'center', paddingHorizontal: 6 },
  wide: { width: 200 },
  text: { fontSize: 13, textAlign: 'center' },
  usedText: { color: 'white', fontWeight: 'bold' },
});
