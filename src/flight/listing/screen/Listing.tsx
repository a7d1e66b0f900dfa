import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useColors } from '../../../common/ui/colors';
import { PressArea } from '../../../common/ui/PressArea';
import { airHistory } from '../../config/airHistory';
import type { RouteProps } from '../../config/airRoutes';
import { Login } from '../../signIn/Login';
import { useAppSelector } from '../../store/hooks';
import { selectListing } from '../../store/listing/listingSelectors';
import type { AirlineNames } from '../../store/types';
import { renderHeaderLogo } from '../../ui/skins/airSkin';
import { Spinner } from '../../ui/spinner';
import { prepareCards } from '../cards/prepareCards';
import { ListingHeader, useIsNewHeader } from './header/ListingHeader';
import { useShownCriteria } from './header/useShownCriteria';
import { ListingInner } from './ListingInner';
import { AirlineAnimation } from './loaders/AirlineAnimation';
import { SearchingLoader } from './loaders/SearchingLoader';
import { Toast, useToast } from './Toast';
import { type HeaderPlace, ListingCoachmark } from './tour/ListingCoachmark';
import { useCoachmark } from './tour/useCoachmark';
import { useListingSearch } from './useListingSearch';

type ListingProps = Pick<RouteProps, 'location'> & { isRecommended?: boolean };

/**
 * Delay before the code of the cards is prepared, in ms. By then the loader is on screen, and no response has arrived
 * yet.
 */
const WHILE_SEARCHING_MS = 100;
const NOWHERE: HeaderPlace = { x: 0, y: 0, height: 0, width: 0 };
const NO_AIRLINES: AirlineNames = {};

/** True while the page waits for its first results. */
export const showSearchAnimatonLoader = (
  isSearchCompleted: boolean,
  airlines: AirlineNames | null,
  showPartialListing: boolean,
): boolean => !airlines || (!showPartialListing && !isSearchCompleted);

const BrandBar = () => {
  const colors = useColors();
  return (
    <View style={[styles.brandBar, { backgroundColor: colors.header }]}>
      <PressArea
        style={styles.logo}
        onPress={() => airHistory.push('/')}
        accessibilityLabel={globalThis.iLn.ListingResources.Home}
      >
        {renderHeaderLogo(globalThis.PORTAL_ID)}
      </PressArea>
      <Login currPage="Listing" />
    </View>
  );
};

/** Results page of the search that its URL describes. */
export function Listing({ location, isRecommended = false }: ListingProps) {
  const colors = useColors();
  useListingSearch(location, isRecommended);
  useEffect(() => {
    const timer = setTimeout(prepareCards, WHILE_SEARCHING_MS);
    return () => clearTimeout(timer);
  }, []);
  const { isSearchCompleted, airlines, showPartialListing, searchError } = useAppSelector(selectListing);
  const criteria = useShownCriteria();
  const isEnhanced = useAppSelector((state) => Boolean(state.userActivity.nativeEnhancedlisting));
  const isNewHeader = useIsNewHeader();
  const { showCoachmark, setShowCoachmark, mayShowLoader } = useCoachmark();
  const [showFareAlert, setFareAlertPop] = useState(false);
  const [isToastShown, setToast] = useToast();
  const [promoText, setPromoCopied] = useState('');
  const [upDim, setUpDim] = useState(NOWHERE);
  const displayToast = useCallback(() => setToast(true), [setToast]);

  const isWaiting = showSearchAnimatonLoader(isSearchCompleted, airlines, showPartialListing);
  return (
    <SafeAreaView style={[styles.page, { backgroundColor: colors.header }]} edges={['top']}>
      <Spinner />
      <View style={[styles.page, { backgroundColor: colors.page }]}>
        {!globalThis.isHomeReactNative && <BrandBar />}
        <View onLayout={({ nativeEvent }) => setUpDim(nativeEvent.layout)}>
          {!isEnhanced && <ListingHeader {...{ setFareAlertPop, displayToast, showCoachmark }} />}
        </View>
        {!isSearchCompleted && !isEnhanced && (
          <AirlineAnimation airlines={airlines ?? NO_AIRLINES} criteria={criteria} />
        )}
        {isWaiting ? (
          mayShowLoader && <SearchingLoader />
        ) : (
          <ListingInner {...{ setFareAlertPop, displayToast, showFareAlert, setToast, setPromoCopied }} />
        )}
        {/* Without results there is nothing that the tour could show. */}
        {showCoachmark && !searchError && (
          <ListingCoachmark
            upDim={upDim}
            setShowCoachmark={setShowCoachmark}
            listingNewHeader={isNewHeader}
          />
        )}
      </View>
      <Toast message={globalThis.iLn.ListingResources.AlreadySubscribedFareAlert} isVisible={isToastShown} />
      {Boolean(promoText) && <Toast message={promoText} isVisible />}
    </SafeAreaView>
  );
}

export default Listing;

const styles = StyleSheet.create({
  page: { flex: 1, minHeight: 0 },
  brandBar: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  logo: { minHeight: 44, paddingLeft: 12, justifyContent: 'center' },
});
