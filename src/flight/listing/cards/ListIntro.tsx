import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import { LiveText } from '../../../common/ui/LiveRegion';
import { useRefresh } from '../../../common/ui/mountedRoots';
import { useAppSelector } from '../../store/hooks';
import { selectTabs } from '../../store/listing/listingSelectors';
import type { ContractProps } from './contractProps';
import { EachWayNudge } from './EachWayNudge';
import { Info, InfoText } from './Info';
import { AltNearbyBanner } from './OtherDatesBanner';
import { PriceLine } from './PriceLine';

type ListIntroProps = {
  page: ContractProps;
  showCurrencyChange?: boolean;
  setCurrPopup?: (isOpen: boolean) => void;
  filterMessage?: ReactNode;
};

function RecommendedInfo() {
  const colors = useColors();
  const isShown = useAppSelector((state) => {
    const { tabList, selectedTab } = selectTabs(state);
    return selectedTab === 'recommender' && Boolean(tabList?.some(({ Value }) => Value === 'recommender'));
  });
  if (!isShown) return null;
  const { RecommendedResults, RecommendedResultsTxt } = globalThis.iLn.ListingResources;
  return (
    <View style={styles.row}>
      {/* Also tells screen reader users that the search has ended. */}
      <LiveText role="alert" style={[styles.title, { color: colors.textSoft }]}>
        {RecommendedResults}
      </LiveText>
      <Info>
        <InfoText>{RecommendedResultsTxt}</InfoText>
      </Info>
    </View>
  );
}

export function ListIntro({ page, showCurrencyChange, setCurrPopup, filterMessage }: ListIntroProps) {
  useRefresh();
  const isRecommendedList = page.isRecommended || page.isRecommendedAll;
  return (
    <>
      <View style={styles.lines}>
        {!page.isRecommendedAll && <RecommendedInfo />}
        <PriceLine showCurrencyChange={showCurrencyChange} setCurrPopup={setCurrPopup} />
        {filterMessage}
      </View>
      <EachWayNudge />
      {page.selectedTab === 'flexifare' &&
        page.showAltSelected &&
        !isRecommendedList &&
        !page.isEachWaySelected && (
          <AltNearbyBanner
            selectedTab={page.selectedTab}
            flexiTabExist={page.flexiTabExist}
            flexiBannerIndex={page.flexiBannerIndex}
            toggleAltNearby={page.toggleAltNearby}
          />
        )}
    </>
  );
}

const styles = StyleSheet.create({
  lines: { paddingHorizontal: 12, paddingTop: 8, paddingBottom: 4 },
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { fontSize: 14, fontWeight: 'bold' },
});
