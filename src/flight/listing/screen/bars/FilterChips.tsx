import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { type FilterTab, filterTabs } from '../../../filters/filterTabs';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import type { DefaultFlightFilter, SelectedFlightFilter } from '../../../store/types';
import { handleDisplayFilter, handleFilterTabSelection } from '../../list/applyFilter';

export type FilterChip = FilterTab & { index: number };

type Filters = {
  selectedFlightFilter: SelectedFlightFilter | null;
  defaultFlightFilter: DefaultFlightFilter | null;
};

export const sortByApplied = (chips: FilterChip[]): FilterChip[] => [
  ...chips.filter(({ count }) => count > 0),
  ...chips.filter(({ count }) => count === 0),
];

/** Chips that open the filter screen at their own category. */
export function FilterComponent({ selectedFlightFilter, defaultFlightFilter }: Filters) {
  const dispatch = useAppDispatch();
  const styles = sheet(useColors());
  const tripType = useAppSelector((state) => state.flightSearchDetails.tripType);
  const isDomestic = useAppSelector((state) => state.flightSearchDetails.isDomesticSearch);
  const texts = globalThis.iLn.ListingResources;
  const tabs = filterTabs(tripType, isDomestic, selectedFlightFilter, defaultFlightFilter);
  const chips = sortByApplied(tabs.map((tab, index) => ({ ...tab, index })));

  const filterTabSelection = ({ type }: FilterChip) => {
    logEvent({ ...analyticsEvents.filterSectionClick, Value: { filterType: type } });
    dispatch(handleDisplayFilter(true));
    dispatch(handleFilterTabSelection(type));
  };

  return (
    <View style={styles.row}>
      <Text style={styles.label} numberOfLines={1}>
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
              <View style={[styles.chip, isUsed && styles.usedChip]}>
                <Text style={[styles.text, isUsed && styles.usedText]} numberOfLines={1}>
                  {chip.title}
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

const sheet = themed((colors) =>
  StyleSheet.create({
    row: {
      minHeight: 50,
      flexDirection: 'row',
      alignItems: 'center',
      paddingLeft: 12,
      backgroundColor: colors.page,
    },
    label: { fontSize: 13, marginRight: 4, flexShrink: 0, color: colors.textStrong },
    chips: { alignItems: 'center', paddingRight: 12 },
    target: { minHeight: 50, justifyContent: 'center', paddingLeft: 10 },
    chip: {
      minHeight: 30,
      minWidth: 80,
      borderRadius: 15,
      justifyContent: 'center',
      paddingHorizontal: 10,
      backgroundColor: colors.card,
    },
    usedChip: { backgroundColor: colors.link },
    text: { fontSize: 13, textAlign: 'center', color: colors.textStrong },
    usedText: { color: colors.onAccent, fontWeight: 'bold' },
  }),
);
