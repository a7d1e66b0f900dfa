import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { StatusBar, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { askExperiment } from '../../../../common/askExperiment';
import { logFailure } from '../../../../common/safeLog';
import { MAIN_PORTAL } from '../../../../common/tables/portals';
import { themed, useColors } from '../../../../common/ui/colors';
import { airHistory } from '../../../config/airHistory';
import { ContractList } from '../../../listing/cards/ContractList';
import { SortingTab } from '../../../listing/screen/bars/SortingTab';
import { SearchingLoader } from '../../../listing/screen/loaders/SearchingLoader';
import { initListing } from '../../../listing/search/initListing';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectContracts, selectListing, selectTabs } from '../../../store/listing/listingSelectors';
import { selectContract, selectPayment } from '../../../store/payment/paymentSelectors';
import { InActivityPopUp } from '../../../timeout/InActivityPopUp';
import { FareTerms } from '../../../ui/FareTerms';
import { statusBarStyle } from '../../../ui/skins/airSkin';
import { baggageFeesUrl } from '../../fareLinks';
import { SearchHeader } from './SearchHeader';
import { SoldoutSection } from './SoldoutSection';
import { useCanReuseCard } from './useCanReuseCard';

/** Returns whether an experiment shows a separate notice for the sold-out fare, with ways to continue. */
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

function RecommendHeader({ showsAll }: { showsAll: boolean }) {
  const hasOffers = useAppSelector((state) => Boolean(selectContracts(state)?.length));
  const { tabList } = useAppSelector(selectTabs);
  const styles = sheet(useColors());
  const { GoodNewsMsg, SelectSoldoutMsg, SelectAndPayMsg } = globalThis.iLn.ListingResources;
  const canReuseCard = useCanReuseCard();
  if (!hasOffers) return null;
  return (
    <>
      <View style={styles.heading}>
        <Text role="heading" style={styles.title}>
          {GoodNewsMsg}
        </Text>
        <Text style={styles.text}>{canReuseCard ? SelectSoldoutMsg : SelectAndPayMsg}</Text>
      </View>
      {showsAll && tabList?.some(({ MinPrice }) => MinPrice > -1) && <SortingTab />}
    </>
  );
}

/**
 * Other fares after one sold out during its booking: a recommended selection or, with `showsAll`, all results of the
 * search.
 */
function RecommendedResults({ showsAll }: { showsAll: boolean }) {
  const dispatch = useAppDispatch();
  const showPostBookingSoldout = usePostBookingSoldout(showsAll);
  const { criteria, airlines } = useAppSelector(selectListing);
  const colors = useColors();
  const styles = sheet(colors);
  // Before the request starts, the store may hold the results of the previous search.
  const [isAsked, setAsked] = useState(false);
  useLayoutEffect(() => {
    const query = airHistory.location.search;
    dispatch(initListing(query, true, true)).catch((error: unknown) =>
      logFailure('Failed to load the fares that can replace the sold-out fare', error),
    );
    setAsked(true);
  }, [dispatch]);

  const above = useMemo(
    () => (
      <>
        <SoldoutSection showPostBookingSoldout={showPostBookingSoldout} />
        <RecommendHeader showsAll={showsAll} />
      </>
    ),
    [showPostBookingSoldout, showsAll],
  );
  const baggageUrl = useAppSelector((state) =>
    baggageFeesUrl(selectPayment(state), selectContract(state), false),
  );
  const below = useMemo(
    () => (
      <View style={styles.footer}>
        <FareTerms
          tripType={showsAll ? undefined : criteria?.tripType}
          baggageUrl={baggageUrl}
          style={styles.small}
        />
      </View>
    ),
    [showsAll, criteria, baggageUrl, styles],
  );
  return (
    <SafeAreaView edges={['top']} style={[styles.page, styles.belowHeader]}>
      <StatusBar backgroundColor={colors.header} barStyle={statusBarStyle()} />
      <View style={[styles.page, styles.ground]}>
        <SearchHeader />
        {isAsked &&
          (criteria ? (
            <ContractList
              isRecommended
              isRecommendedAll={showsAll || undefined}
              resources={globalThis.iLn.ListingResources}
              airlines={airlines}
              header={above}
              footer={below}
            />
          ) : (
            <SearchingLoader />
          ))}
        {showsAll && <InActivityPopUp criteria={criteria} isListing />}
      </View>
    </SafeAreaView>
  );
}

export const RecommendedListing = () => <RecommendedResults showsAll={false} />;
export const RecommendedListingAll = () => <RecommendedResults showsAll />;

const sheet = themed((colors) =>
  StyleSheet.create({
    page: { flex: 1, minHeight: 0 },
    belowHeader: { backgroundColor: colors.header },
    ground: { backgroundColor: colors.plainPage },
    heading: { padding: 12, gap: 2, backgroundColor: colors.card },
    title: { fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: colors.textStrong },
    text: { fontSize: 14, lineHeight: 20, color: colors.textStrong },
    footer: { marginHorizontal: 10, marginVertical: 8, padding: 8, backgroundColor: colors.raised },
    small: { fontSize: 12, lineHeight: 18, color: colors.textStrong },
  }),
);
