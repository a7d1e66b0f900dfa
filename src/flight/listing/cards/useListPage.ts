import { useCallback, useMemo, useState } from 'react';
import { logFailure } from '../../../common/safeLog';
import { getRedeemablePoints } from '../../fare/redeemablePoints';
import { useAppDispatch, useAppSelector, useAppStore } from '../../store/hooks';
import {
  selectCriteria,
  selectEachWay,
  selectIsSearchCompleted,
  selectListing,
  selectTabs,
} from '../../store/listing/listingSelectors';
import { selectUser } from '../../store/session';
import type { AirlineNames, Contract } from '../../store/types';
import { selectRedemptionPoints } from '../../store/userActivity';
import { logAndShowFailure } from '../../ui/showFailure';
import { type FareChoice, selectContract } from '../choice/selectContract';
import { selectTrip } from '../list/eachWay';
import type { ContractProps } from './contractProps';

export type ListHostProps = {
  isRecommended?: boolean;
  isRecommendedAll?: boolean;
  airlines?: AirlineNames | null;
  goToTop?: (isInstant?: boolean) => void;
  setPromoCopied?: (text: string) => void;
};

const OTHER_FARES = 'flexifare';

/**
 * Handles the choice of a fare or of one direction. If a fare is pressed during the search, only a message is shown.
 */
function useChoice() {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const [showSearchProgress, setSearchProgress] = useState(false);
  const choose = useCallback(
    (choice: FareChoice) => {
      if (!selectIsSearchCompleted(store.getState())) return setSearchProgress(true);
      dispatch(selectContract(choice)).catch((error: unknown) =>
        logFailure('Failed to select a fare in the search results', error),
      );
    },
    [dispatch, store],
  );
  const onEachWayCheckBoxTap = useCallback(
    (index: number, { XmlId, ContractLocatorKey }: Contract) => {
      if (selectEachWay(store.getState()).isEachWaySelected) return;
      dispatch(selectTrip(XmlId, ContractLocatorKey, 0, index + 1)).catch(
        logAndShowFailure('Failed to select the flight for one direction'),
      );
    },
    [dispatch, store],
  );
  const hideSearchProgressPopUp = useCallback(() => setSearchProgress(false), []);
  return { choose, onEachWayCheckBoxTap, showSearchProgress, hideSearchProgressPopUp };
}

/**
 * Returns the props that all cards of the list share. The record stays the same while nothing changes, so that only new
 * cards are rendered.
 */
export function useListPage(host: ListHostProps) {
  const { isRecommended, isRecommendedAll, airlines, goToTop, setPromoCopied } = host;
  const { choose, ...choice } = useChoice();
  const [showAltSelected, setAltSelected] = useState(false);
  const { selectedTrip, isEachWaySelected } = useAppSelector(selectEachWay);
  const { selectedTab, tabList } = useAppSelector(selectTabs);
  const criteria = useAppSelector(selectCriteria);
  const defaultOpaqueType = useAppSelector((state) => selectListing(state).DefaultValueOpaqueType);
  const flexiBannerIndex = useAppSelector((state) => selectListing(state).flexiBannerIndex);
  const redemptionPointData = useAppSelector(selectRedemptionPoints);
  const isRedeemSubscribed = useAppSelector((state) => state.userActivity.isRedeemSubscribed);
  const userDetails = useAppSelector(selectUser);

  const flexiTabExist = useMemo(
    () => tabList?.find(({ Value, MinPrice }) => Value === OTHER_FARES && MinPrice > 0) ?? null,
    [tabList],
  );
  const toggleAltNearby = useCallback(() => {
    if (!showAltSelected) goToTop?.(true);
    setAltSelected((isSelected) => !isSelected);
  }, [showAltSelected, goToTop]);

  const page = useMemo(
    (): ContractProps => ({
      airlineNames: airlines,
      isRecommended,
      isRecommendedAll,
      selectedTrip,
      isEachWaySelected,
      tripType: criteria?.tripType,
      criteria,
      paxCount: criteria?.numTravelers.Total,
      selectedTab,
      defaultOpaqueType,
      selectContract: choose,
      selectedTripOnEachway: false,
      isPayment: false,
      getRedeemablePoints,
      redemptionPointData,
      isRedeemSubscribed,
      userDetails,
      setPromoCopied,
      flexiTabExist,
      flexiBannerIndex,
      toggleAltNearby,
      showAltSelected,
    }),
    [
      airlines,
      isRecommended,
      isRecommendedAll,
      selectedTrip,
      isEachWaySelected,
      criteria,
      selectedTab,
      defaultOpaqueType,
      choose,
      redemptionPointData,
      isRedeemSubscribed,
      userDetails,
      setPromoCopied,
      flexiTabExist,
      flexiBannerIndex,
      toggleAltNearby,
      showAltSelected,
    ],
  );
  return { page, ...choice };
}
