import { StyleSheet, Text, View } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { FILTER_TYPE } from '../../../filters/filterTables';
import { sendFilter } from '../../../filters/sendFilter';
import { filterCountUtils } from '../../../filters/shownFilterCounts';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectFilter, selectIsSearchCompleted, selectTabs } from '../../../store/listing/listingSelectors';
import { logAndShowFailure } from '../../../ui/showFailure';
import { changeTab } from '../../list/tabs';
import { MessageBar } from './MessageBar';

/** Shown instead of the cards when the filters or the chosen tab leave no results. */
export function EmptyResults() {
  const colors = useColors();
  const dispatch = useAppDispatch();
  const isSearchCompleted = useAppSelector(selectIsSearchCompleted);
  const { selectedFlightFilter, defaultFlightFilter, showFilteredMsg } = useAppSelector(selectFilter);
  const { tabList } = useAppSelector(selectTabs);
  if (!isSearchCompleted) return null;
  const texts = globalThis.iLn.ListingResources;
  const isFiltered = filterCountUtils.getActiveFilterCount(selectedFlightFilter, defaultFlightFilter) > 0;
  const fullTab = tabList?.find(
    ({ Value, MinPrice }) => Value !== selectedFlightFilter?.selectedTab && MinPrice >= 0,
  );
  const clearFilters = () => void dispatch(sendFilter(FILTER_TYPE.RESET, []));
  const showFullTab = () => {
    if (fullTab) dispatch(changeTab(fullTab.Value)).catch(logAndShowFailure('Failed to change the tab'));
  };
  const nothingFound = fullTab ? texts.TabWithoutFlights : texts.SearchErrorNoFlightMessage;
  return (
    <View style={styles.block}>
      {!showFilteredMsg && <MessageBar>{isFiltered ? texts.NoResultNearbyMsg1 : nothingFound}</MessageBar>}
      {(isFiltered || fullTab) && (
        <PressArea style={styles.button} onPress={isFiltered ? clearFilters : showFullTab}>
          <Text style={[styles.text, { color: colors.linkOnTint }]}>
            {isFiltered ? texts.ClearAllFilters : texts.ShowAll}
          </Text>
        </PressArea>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: 12, paddingVertical: 24 },
  button: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 16, fontWeight: 'bold' },
});
