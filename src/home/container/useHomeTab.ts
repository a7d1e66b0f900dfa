import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { waitForFrame } from '../../common/async/waitForFrame';
import { addAttribute } from '../../common/reportEvent';
import { logAnalyticsEventObj } from '../../flight/analytics/pageAnalytics';
import { AppActions } from '../../flight/store/homeActivity';
import { getDataFromLocalStorage, saveInLocalStorage } from '../../search/client/widgetStorage';
import { logEvent } from '../../search/events/adapter';
import { LAST_TAB } from '../../search/links/storedSearches';
import type { HomeTab } from '../fields/lastSearch';

type ShownTab = {
  tab: HomeTab;
  textKey: 'Flights' | 'Vacations' | 'Hotels' | 'Cars';
  /** Name of the product in analytics events. */
  product: string;
  isOffered(): boolean;
};

const settings = () => globalThis.torvikSetting?.ApplicationSettings;

/** In display order. */
export const homeTabs: readonly ShownTab[] = [
  {
    tab: 'FLIGHTS',
    textKey: 'Flights',
    product: 'flight',
    isOffered: () => !globalThis.SearchFeatures?.disableFlights,
  },
  {
    tab: 'VACATIONS',
    textKey: 'Vacations',
    product: 'vacation',
    isOffered: () => Boolean(settings()?.EnableVacation),
  },
  { tab: 'HOTELS', textKey: 'Hotels', product: 'hotel', isOffered: () => Boolean(settings()?.EnableHotel) },
  { tab: 'CARS', textKey: 'Cars', product: 'car', isOffered: () => Boolean(settings()?.EnableCar) },
];

function trackEvent(product: string): void {
  logAnalyticsEventObj({ Category: `${product}widget`, Action: `${product}tab_clicked` });
  addAttribute(`${product}_tab_clicked`, undefined);
  logEvent({ Category: 'homescreen', Action: `${product}_tab_clicked` });
}

/** Returns the tab that the host requests, in any letter case. An unknown name counts as flights. */
const getHostTab = (): HomeTab | undefined => {
  const requestedTab = globalThis.SearchFeatures?.defaultWidgetTab;
  return (
    requestedTab && (homeTabs.find(({ tab }) => tab === String(requestedTab).toUpperCase())?.tab ?? 'FLIGHTS')
  );
};

/**
 * Starts with the tab that the host requests, otherwise with the last one opened or searched, otherwise with flights.
 */
export function useHomeTab(updateCurrTab?: (tab: HomeTab) => void) {
  const dispatch = useDispatch();
  const [selectedTab, setTab] = useState<HomeTab>(() => getHostTab() ?? 'FLIGHTS');
  const hasChosen = useRef(false);
  const setSelectedTab = (tab: HomeTab) => {
    setTab(tab);
    dispatch({ type: AppActions.IS_WIDGET_SELECT, payload: tab.toLowerCase() });
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, when the component mounts
  useEffect(() => {
    if (getHostTab()) return;
    const getLastSelectedTab = async () => {
      // In a browser, the first read from storage blocks the page, so let the first frame appear before.
      await waitForFrame();
      const last = await getDataFromLocalStorage<HomeTab>(LAST_TAB).catch(() => null);
      const found = homeTabs.find(({ tab, isOffered }) => tab === last && isOffered());
      if (found && !hasChosen.current) setSelectedTab(found.tab);
    };
    void getLastSelectedTab();
  }, []);

  const selectTab = (tab: HomeTab) => {
    hasChosen.current = true;
    trackEvent(homeTabs.find((row) => row.tab === tab)!.product);
    setSelectedTab(tab);
    void saveInLocalStorage(LAST_TAB, tab);
    updateCurrTab?.(tab);
  };
  return { selectedTab, selectTab };
}
