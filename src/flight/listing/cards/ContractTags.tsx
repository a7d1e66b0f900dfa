import { StyleSheet, Text, View } from 'react-native';
import { hasCode } from '../../config/helpers/codes';
import type { Contract } from '../../store/types';
import type { ContractProps } from './contractProps';
import { Info, InfoText } from './Info';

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
  const texts = globalThis.iLn.ListingResources;
  return (
    <View style={styles.row}>
      {contract.IsRecommend && (
        <View style={styles.tag}>
          <Text style={[styles.text, styles.best]} allowFontScaling={false}>
            {texts.Best}
          </Text>
          <Info>
            <InfoText>{texts.BestBy}</InfoText>
          </Info>
        </View>
      )}
      {contract.IsCheapest && (
        <Text style={[styles.text, styles.cheapest]} allowFontScaling={false}>
          {texts.CheapestFare}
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
  best: { backgroundColor: '#CCEDFF', color: '#006CA8' },
  cheapest: { backgroundColor: '#CCEEDD', color: '#00562A' },
});
