import { StyleSheet } from 'react-native';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { getActiveTripListingTabIdSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips } from '../../domain/state/tripsState';
import { setActiveTripListingTabId } from '../global/globalActions';
import { useTripsSelector } from '../store/hooks';
import { Id } from '../testIds';
import { Tabbar, TabbarType } from './Tabbar';

function changeList(tabId: string | number): void {
  logEvent(EventNames.TRIP_LIST_CHANGE, { tabId }, { tabId });
  dispatchTrips(setActiveTripListingTabId(String(tabId)));
}

/** Changes between the lists of trips, which lie side by side below the header. */
export function ListingTabbar() {
  const activeTabId = useTripsSelector(getActiveTripListingTabIdSelector);
  const { Upcoming, Completed, Cancelled, TripLists } = globalThis.iLn.SelfServeResources;
  return (
    <Tabbar
      tabs={[
        { id: Id.UPCOMING_TRIP_LIST, title: Upcoming },
        { id: Id.COMPLETED_TRIP_LIST, title: Completed },
        { id: Id.CANCELLED_TRIP_LIST, title: Cancelled },
      ]}
      activeTabId={activeTabId}
      onTabPress={changeList}
      tabbarType={TabbarType.UNDERLINED}
      centerAligned
      accessibilityLabel={TripLists}
      style={styles.tabs}
    />
  );
}

const styles = StyleSheet.create({ tabs: { width: '100%', justifyContent: 'space-evenly' } });
