import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { GAEventNames } from '../../../kit/analytics/gaEvents';
import { logEvent, logGAEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { animateLayout } from '../../../kit/animateLayout';
import { Tabbar, TabbarType } from '../../shell/header/Tabbar';
import { useTripsSelector } from '../../shell/store/hooks';
import { getUserSelector } from '../../shell/user/userSelectors';
import type { OpenBooking } from './card/cardActions';
import { listKinds } from './listKinds';
import { TripListOfKind } from './TripListOfKind';
import { UserLoggedOut } from './UserLoggedOut';

/** Shows the lists under tabs, one list at a time. */
export function AllBookingsTabView({ onViewBooking }: { onViewBooking: OpenBooking }) {
  const isSignedIn = Boolean(useTripsSelector(getUserSelector));
  const [active, setActive] = useState(listKinds[0]!);
  const texts = globalThis.iLn.SelfServeResources;

  const onTabPress = (tabId: string | number) => {
    const kind = listKinds.find(({ id }) => id === tabId);
    if (!kind) return;
    logEvent(EventNames.TRIP_LIST_CHANGE, { tabId }, { tabId });
    logGAEvent(GAEventNames.myTripsTabClick(kind.gaTab));
    setActive(kind);
    animateLayout();
  };
  return (
    <View style={styles.page}>
      <View style={styles.tabs}>
        <Tabbar
          tabs={listKinds.map(({ id, title }) => ({ id, title: title(texts) }))}
          activeTabId={active.id}
          onTabPress={onTabPress}
          tabbarType={TabbarType.PRIMARY}
          accessibilityLabel={texts.TripLists}
        />
      </View>
      {isSignedIn ? (
        <TripListOfKind key={active.id} kind={active} onViewBooking={onViewBooking} />
      ) : (
        <UserLoggedOut />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  tabs: { paddingHorizontal: normalizeWidth(12), paddingTop: normalizeHeight(12) },
});
