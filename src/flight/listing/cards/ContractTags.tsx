import { StyleSheet, Text, View } from 'react-native';
import { hasCode } from '../../config/helpers/codes';
import type { Contract } from '../../store/types';
import type { ContractProps } from './contractProps';
import { Info, InfoText } from './Info';

const BEST_BY =
  'This is our most recommended option based on duration, price, number of stops, and other factors.';

/** Marks the best and the cheapest of the recommended fares. */
export function ContractTags({ contract, page }: { contract: Contract; page: ContractProps }) {
  const isShown =
    (contract.IsRecommend || contract.IsCheapest) &&
    page.selectedTab === 'recommender' &&
    !page.isPayment &&
    !page.isRecommended &&
    !page.isEachWaySelected &&
    !page.selectedTripOnEachway &&
    !page.selectedTrip &&
    hasCode('contract_tags');
  if (!isShown) return null;
  return (
    <View style={styles.row}>
      {contract.IsRecommend && (
        <View style={styles.tag}>
          <Text style={[styles.text, styles.best]} allowFontScaling={false}>
            Best
          </Text>
          <Info>
            <InfoText>{BEST_BY}</InfoText>
          </Info>
        </View>
      )}
      {contract.IsCheapest && (
        <Text style={[styles.text, styles.cheapest]} allowFontScaling={false}>
          Cheapest
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 6 },
  tag: { flexDirection: 'row', alignItems: 'center' },
  text: {
    fontSize: 12,
    fontWeight: 'bold',
    borderRadius: 10,
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 3,
  },
  best: { backgroundColor: '#CCEDFF', color: '#0073B3' },
  cheapest: { backgroundColor: '#CCEEDD', color: '#00562A' },
});
