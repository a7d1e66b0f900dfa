import { useEffect, useMemo, useState } from 'react';
import { StatusBar, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { askExperiment } from '../../../../common/askExperiment';
import { logFailure } from '../../../../common/safeLog';
import { MAIN_PORTAL } from '../../../../common/tables/portals';
import { useColors } from '../../../../common/ui/colors';
import { airHistory } from '../../../config/airHistory';
import { ContractList } from '../../../listing/cards/ContractList';
import { SortingTab } from '../../../listing/screen/bars/SortingTab';
import { SearchingLoader } from '../../../listing/screen/loaders/SearchingLoader';
import { initListing } from '../../../listing/search/initListing';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectContracts, selectListing, selectTabs } from '../../../store/listing/listingSelectors';
import { selectContract, selectPayment } from '../../../store/payment/paymentSelectors';
import { InActivityPopUp } from '../../../timeout/InActivityPopUp';
import { FareTerms } from '../../../ui/PageLink';
import { skinStyles } from '../../../ui/skins/airSkin';
import { baggageFeesUrl } from '../../fareLinks';
import { SearchHeader } from './SearchHeader';
import { SoldoutSection } from './SoldoutSection';

/** Whether the lost fare has a notice of its own, with ways to go on. */
function usePostBookingSoldout(isAll: boolean): boolean {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const isAsked =
      !isAll && globalThis.PORTAL_ID === MAIN_PORTAL && globalThis.appSettings.pixelCulture === 'en-US';
    if (!isAsked || !globalThis.Ombrix) return;
    void askExperiment('show_new_soldout_popup_recommended', 'control').then((variation) =>
      setShown(variation === 'variation'),
    );
  }, [isAll]);
  return isShown;
}

function RecommendHeader({ isAll }: { isAll: boolean }) {
  const hasOffers = useAppSelector((state) => Boolean(selectContracts(state)?.length));
  const { tabList } = useAppSelector(selectTabs);
  const { GoodNewsMsg, SelectSoldoutMsg } = globalThis.iLn.ListingResources;
  if (!hasOffers) return null;
  return (
    <>
      <View style={[styles.heading, skinStyles.darkGrayBG]}>
        <Text role="heading" style={[styles.title, skinStyles.whiteColor]}>
          {GoodNewsMsg}
        </Text>
        <Text style={[styles.text, skinStyles.whiteColor]}>{SelectSoldoutMsg}</Text>
      </View>
      {isAll && tabList?.some(({ MinPrice }) => MinPrice > -1) && <SortingTab />}
    </>
  );
}

/** Other fares after a booking that ended sold out: chosen ones, or all results of the search. */
function RecommendedResults({ isAll }: { isAll: boolean }) {
  const dispatch = useAppDispatch();
  const showPostBookingSoldout = usePostBookingSoldout(isAll);
  const { criteria, airlines } = useAppSelector(selectListing);
  const { header } = useColors();
  useEffect(() => {
    const query = airHistory.location.search;
    dispatch(initListing(query, true, true)).catch((error: unknown) =>
      logFailure('Nothing was found in place of the lost fare', error),
    );
  }, [dispatch]);

  const above = useMemo(
    () => (
      <>
        <SoldoutSection showPostBookingSoldout={showPostBookingSoldout} />
        <RecommendHeader isAll={isAll} />
      </>
    ),
    [showPostBookingSoldout, isAll],
  );
  const baggageUrl = useAppSelector((state) =>
    baggageFeesUrl(selectPayment(state), selectContract(state), false),
  );
  const below = useMemo(
    () => (
      <View style={[styles.footer, skinStyles.darkGrayBG2]}>
        <FareTerms
          tripType={isAll ? undefined : criteria?.tripType}
          baggageUrl={baggageUrl}
          style={[styles.small, skinStyles.whiteColor]}
        />
      </View>
    ),
    [isAll, criteria, baggageUrl],
  );
  return (
    <SafeAreaView edges={['top']} style={[styles.page, skinStyles.headerBgColor]}>
      <StatusBar
        backgroundColor={header}
        barStyle={globalThis.theme === 'dark' ? 'light-content' : 'dark-content'}
      />
      <View style={[styles.page, skinStyles.blackBG]}>
        <SearchHeader />
        {criteria ? (
          <ContractList
            isRecommended
            isRecommendedAll={isAll || undefined}
            resources={globalThis.iLn.ListingResources}
            airlines={airlines}
            header={above}
            footer={below}
          />
        ) : (
          <SearchingLoader />
        )}
        {isAll && <InActivityPopUp criteria={criteria} isListing />}
      </View>
    </SafeAreaView>
  );
}

export const RecommendedListing = () => <RecommendedResults isAll={false} />;
export const RecommendedListingAll = () => <RecommendedResults isAll />;

const styles = StyleSheet.create({
  page: { flex: 1, minHeight: 0 },
  heading: { padding: 12, gap: 2 },
  title: { fontSize: 16, lineHeight: 22, fontWeight: 'bold' },
  text: { fontSize: 14, lineHeight: 20 },
  footer: { marginHorizontal: 10, marginVertical: 8, padding: 8 },
  small: { fontSize: 12, lineHeight: 18 },
});
