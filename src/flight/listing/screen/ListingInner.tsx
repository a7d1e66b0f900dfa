import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { askExperiment } from '../../../common/askExperiment';
import { useColors } from '../../../common/ui/colors';
import { LiveText } from '../../../common/ui/LiveRegion';
import { useRefresh } from '../../../common/ui/mountedRoots';
import { PressArea } from '../../../common/ui/PressArea';
import { airHistory } from '../../config/airHistory';
import { FilterScreen } from '../../filters/FilterScreen';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { selectEachWay, selectFilter, selectListing } from '../../store/listing/listingSelectors';
import { InActivityPopUp } from '../../timeout/InActivityPopUp';
import { CDN_URL } from '../../ui/cdn';
import { logAndShowFailure } from '../../ui/showFailure';
import ContractList from '../cards/ContractList';
import { removeSelectedTrip } from '../list/eachWay';
import { scrollPageTo } from '../pageScroll';
import { EACH_WAY, restoreScrollPosition } from '../search/afterSearch';
import { EmptyResults } from './bars/EmptyResults';
import { FilterComponent } from './bars/FilterChips';
import { FilterMessage } from './bars/NoExactResults';
import { AlternateSearchMessage } from './bars/OtherCabinMessage';
import { SelectedTrip } from './bars/SelectedTrip';
import { SortingTab } from './bars/SortingTab';
import { CurrencyChange } from './currency/CurrencyChange';
import { EachWayHeading, EachWayPrompt } from './EachWayHeading';
import { Footer } from './Footer';
import { ListingHeader } from './header/ListingHeader';
import type { HeaderProps } from './header/ModifySearch';
import { Drawing } from './headerDrawings';
import { AirlineAnimation } from './loaders/AirlineAnimation';
import { usePageScroll } from './usePageScroll';

type InnerProps = Required<Pick<HeaderProps, 'setFareAlertPop' | 'displayToast'>> & {
  showFareAlert: boolean;
  setToast(isShown: boolean): void;
  setPromoCopied(text: string): void;
};

/** Returns a function that undoes the choice of one flight, like the phone's back button. */
function useResetEachWay(): () => void {
  const dispatch = useAppDispatch();
  return useCallback(() => {
    if (airHistory.location.hash.includes(EACH_WAY)) return airHistory.goBack();
    // If an earlier attempt failed, its history entry is already gone, so the choice has to be removed directly.
    dispatch(removeSelectedTrip()).catch(logAndShowFailure('Failed to undo the selection of a flight'));
  }, [dispatch]);
}

function useCurrencyOffer(): boolean {
  const [isOffered, setOffered] = useState(false);
  useEffect(() => {
    let isShown = true;
    if (globalThis.Ombrix) {
      void askExperiment('listing_currency_change').then((answer) => {
        if (isShown) setOffered(answer === 'variation');
      });
    }
    return () => {
      isShown = false;
    };
  }, []);
  return isOffered;
}

/** Everything above the cards that scrolls with them. */
function AboveResults({
  setFareAlertPop,
  displayToast,
}: Pick<InnerProps, 'setFareAlertPop' | 'displayToast'>) {
  useRefresh();
  const listing = useAppSelector(selectListing);
  const { selectedFlightFilter, defaultFlightFilter } = useAppSelector(selectFilter);
  const { isEachWaySelected, selectedTrip } = useAppSelector(selectEachWay);
  const isEnhanced = useAppSelector((state) => Boolean(state.userActivity.nativeEnhancedlisting));
  const resetEachWay = useResetEachWay();
  const { criteria, airlines, isSearchCompleted } = listing;
  const isDepartSelected = Boolean(selectedTrip?.IsDepartTripSelected);
  const hasChosenWay = isEachWaySelected && Boolean(selectedTrip);
  return (
    <View>
      {isEnhanced && <ListingHeader setFareAlertPop={setFareAlertPop} displayToast={displayToast} />}
      {hasChosenWay && <EachWayHeading {...{ isDepartSelected, isEnhanced, resetEachWay }} />}
      {hasChosenWay && !isEnhanced && <SelectedTrip {...{ airlines, criteria, resetEachWay }} />}
      {isEnhanced && !isSearchCompleted && <AirlineAnimation airlines={airlines ?? {}} criteria={criteria} />}
      {!isSearchCompleted && <Image source={{ uri: CDN_URL.common.loader1 }} style={styles.progress} />}
      {!isEachWaySelected && isSearchCompleted && listing.IsAlternateCabin && criteria && (
        <AlternateSearchMessage className={criteria.seatClass} />
      )}
      {isEnhanced && selectedTrip && <EachWayPrompt isDepartSelected={isDepartSelected} />}
      <SortingTab />
      {isSearchCompleted && <FilterComponent {...{ selectedFlightFilter, defaultFlightFilter }} />}
    </View>
  );
}

/** The results, with their filters, banners and terms. */
export function ListingInner(props: InnerProps) {
  const colors = useColors();
  const { setFareAlertPop, displayToast, showFareAlert, setToast, setPromoCopied } = props;
  const { criteria, isSearchCompleted, searchError, sid } = useAppSelector(selectListing);
  const isFilterShown = useAppSelector((state) => selectFilter(state).isDisplayFilter);
  const { isEachWaySelected } = useAppSelector(selectEachWay);
  const isEnhanced = useAppSelector((state) => Boolean(state.userActivity.nativeEnhancedlisting));
  const { list, showScrollIcon, goToTop, scrolling } = usePageScroll(isEnhanced);
  const offersCurrency = useCurrencyOffer();
  const [isCurrencyOpen, setCurrencyOpen] = useState(false);
  const renderFilterMessage = useCallback(() => <FilterMessage />, []);

  const dispatch = useAppDispatch();
  const isFirstRun = useRef(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `sid` or `isEachWaySelected` must run this
  useEffect(() => {
    // Scrolls back before the service confirms that the results are still valid, so that they do not jump while the
    // traveller reads.
    const isBack = isFirstRun.current && dispatch(restoreScrollPosition(scrollPageTo));
    isFirstRun.current = false;
    if (!isBack) goToTop(true);
  }, [sid, isEachWaySelected, goToTop, dispatch]);

  const above = useMemo(
    () => <AboveResults {...{ setFareAlertPop, displayToast }} />,
    [setFareAlertPop, displayToast],
  );
  const below = useMemo(() => <Footer criteria={criteria} />, [criteria]);
  const texts = globalThis.iLn.ListingResources;

  if (searchError) {
    const message = (texts as Record<string, string>)[searchError] ?? texts.SearchFailed;
    return (
      <View>
        {isEnhanced && <ListingHeader setFareAlertPop={setFareAlertPop} displayToast={displayToast} />}
        <LiveText role="alert" style={[styles.failure, { color: colors.text }]}>
          {message}
        </LiveText>
      </View>
    );
  }
  return (
    <View style={styles.frame}>
      {isSearchCompleted && (
        <InActivityPopUp
          criteria={criteria}
          isListing
          showFareAlertPopup={showFareAlert}
          toggleFareAlertPopup={setFareAlertPop}
        />
      )}
      <ContractList
        resources={texts}
        listRef={list}
        header={above}
        footer={below}
        empty={EmptyResults}
        scrolling={scrolling}
        showCurrencyChange={offersCurrency && isSearchCompleted}
        setCurrPopup={setCurrencyOpen}
        goToTop={goToTop}
        renderFilterMessage={renderFilterMessage}
        setToast={setToast}
        setPromoCopied={setPromoCopied}
      />
      {showScrollIcon && (
        <PressArea style={styles.toTop} onPress={() => goToTop()} accessibilityLabel={texts.ToTop}>
          <Drawing name="up" />
        </PressArea>
      )}
      {isSearchCompleted && offersCurrency && (
        <CurrencyChange isVisible={isCurrencyOpen} setVisible={setCurrencyOpen} />
      )}
      {isFilterShown && <FilterScreen />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  progress: { width: '95%', height: 15, alignSelf: 'center', marginVertical: 4 },
  failure: { padding: 24, fontSize: 16, lineHeight: 24, textAlign: 'center' },
  toTop: {
    position: 'absolute',
    right: 12,
    bottom: 24,
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: '#6b6f78e6',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
