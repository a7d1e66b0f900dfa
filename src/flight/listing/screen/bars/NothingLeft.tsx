import { StyleSheet, Text, View } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { FILTER_TYPE } from '../../../filters/filterTables';
import { sendFilter } from '../../../filters/sendFilter';
import { filterCountUtils } from '../../../filters/shownFilterCounts';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectFilter, selectIsSearchCompleted } from '../../../store/listing/listingSelectors';
import { MessageBar } from './MessageBar';

/** Stands where the cards would, when the filters leave none. */
export function NothingLeft() {
  const colors = useColors();
  const dispatch = useAppDispatch();
  const isSearchCompleted = useAppSelector(selectIsSearchCompleted);
  const { selectedFlightFilter, defaultFlightFilter, showFilteredMsg } = useAppSelector(selectFilter);
  const isFiltered = filterCountUtils.getActiveFilterCount(selectedFlightFilter, defaultFlightFilter) > 0;
  if (!isSearchCompleted || !isFiltered) return null;
  const { NoResultNearbyMsg1: nothingMatches, ClearAllFilters } = globalThis.iLn.ListingResources;
  return (
    <View style={styles.block}>
      {!showFilteredMsg && <MessageBar>{nothingMatches}</MessageBar>}
      <PressArea
        style={styles.button}
        onPress={() => void dispatch(sendFilter(FILTER_TYPE.RESET, []))}
        testID="clear-filters"
      >
        <Text style={[styles.text, { color: colors.linkOnTint }]}>{ClearAllFilters}</Text>
      </PressArea>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: 12, paddingVertical: 24 },
  button: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 16, fontWeight: 'bold' },
});
