/*
 * Shows the tabs that switch between trip lists and keeps the selection in the Trips state. A
 * press goes through `changeList` into the state, and the selector then renders the bar again with
 * the new tab.
 */
import { StyleSheet } from 'react-native';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { getActiveTripListingTabIdSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips } from '../../domain/state/tripsState';
import { setActiveTripListingTabId } from '../global/globalActions';
import { useTripsSelector } from '../store/hooks';
import { listTabs } from './listTabs';
import { Tabbar, TabbarType } from './Tabbar';

/**
 * The tab bar allows numeric keys, but the state holds the id as a string, hence the conversion.
 */
function changeList(tabId: string | number): void {
  logEvent(EventNames.TRIP_LIST_CHANGE, { tabId }, { tabId });
  dispatchTrips(setActiveTripListingTabId(String(tabId)));
}

export function ListingTabbar() {
  const activeTabId = useTripsSelector(getActiveTripListingTabIdSelector);
  // Read while rendering, because each entry of `listTabs` builds its title from the texts passed
  // to it.
  const texts = globalThis.iLn.SelfServeResources;
  return (
    <Tabbar
      tabs={listTabs.map(({ id, title }) => ({ id, title: title(texts) }))}
      activeTabId={activeTabId}
      onTabPress={changeList}
      tabbarType={TabbarType.UNDERLINED}
      centerAligned
      accessibilityLabel={texts.TripLists}
      style={styles.tabs}
    />
  );
}

const styles = StyleSheet.create({ tabs: { width: '100%', justifyContent: 'space-evenly' } });
