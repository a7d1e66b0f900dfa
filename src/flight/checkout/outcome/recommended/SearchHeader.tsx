import { StyleSheet, Text, View } from 'react-native';
import { inPhrase } from '../../../../common/text/language';
import { PressArea } from '../../../../common/ui/PressArea';
import { airHistory } from '../../../config/airHistory';
import { listedSearch } from '../../../listing/screen/header/listedSearch';
import { flightDays } from '../../../listing/screen/header/summaryParts';
import { useAppSelector } from '../../../store/hooks';
import { selectCriteria } from '../../../store/listing/listingSelectors';
import { selectSearchQuery } from '../../../store/payment/paymentSelectors';
import { useSkin } from '../../../ui/skins/airSkin';

/** Summary of the search that led to the sold-out fare, with a button that returns to its results. */
export function SearchHeader() {
  const criteria = useAppSelector(selectCriteria);
  const search = useAppSelector(selectSearchQuery);
  const { searchWidgetBackground } = useSkin();
  if (!criteria) return null;
  const searchSummary = listedSearch(criteria);
  const { Traveler, Travelers } = globalThis.iLn.WidgetResources;
  const { SearchAgain } = globalThis.iLn.ListingResources;
  const count = searchSummary.travellers ?? 0;
  return (
    <View style={[styles.bar, searchWidgetBackground]}>
      <View style={styles.fill}>
        <Text role="heading" style={styles.places}>
          {`${searchSummary.origin} ${searchSummary.kind === 'ONEWAYTRIP' ? '→' : '⇄'} ${searchSummary.destination}`}
        </Text>
        <Text style={styles.text}>
          {`${flightDays(searchSummary)}, ${count}\u00a0${inPhrase(count === 1 ? Traveler : Travelers)}`}
        </Text>
      </View>
      <PressArea onPress={() => airHistory.push({ pathname: '/air/listing', search })} style={styles.button}>
        <Text style={styles.buttonText}>{SearchAgain}</Text>
      </PressArea>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12, paddingVertical: 10 },
  fill: { flex: 1, gap: 2 },
  places: { color: 'white', fontSize: 16, fontWeight: 'bold' },
  text: { color: 'white', fontSize: 13 },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: 'white',
    borderRadius: 22,
  },
  buttonText: { color: 'white', fontSize: 14, fontWeight: 'bold' },
});
