import { useLayoutEffect, useRef } from 'react';
import {
  Dimensions,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { getParsedData } from '../../../common/storage/parsedData';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { getTripsFromData } from '../../domain/booking/tripLists';
import { getActiveTripListingTabIdSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { setActiveTripListingTabId } from '../../shell/global/globalActions';
import { useTripsSelector } from '../../shell/store/hooks';
import { getUserSelector } from '../../shell/user/userSelectors';
import type { OpenBooking } from './card/cardActions';
import { type ListKind, listKinds } from './listKinds';
import { TripListOfKind } from './TripListOfKind';
import { UserLoggedOut } from './UserLoggedOut';

/** Returns the index of the page that fills more than half of the screen. */
export function getIndexBasedOnRange(offset: number): number {
  const { width } = Dimensions.get('window');
  if (!(offset > width / 2)) return 0;
  return offset > width * 1.5 ? 2 : 1;
}

const countOf = ({ selectors, type }: ListKind) =>
  getTripsFromData({ data: selectors().trips(tripsState()), type }).length;

function selectSwipedList(from: ListKind | undefined, to: ListKind): void {
  const swipe = {
    from: from?.id,
    to: to.id,
    fromBookingCount: from ? countOf(from) : 0,
    toBookingCount: countOf(to),
  };
  logEvent(EventNames.TRIP_LISTING_SWIPE, swipe, swipe);
  dispatchTrips(setActiveTripListingTabId(to.id));
}

/** True unless the settings forbid it on this platform. */
function canSwipe(): boolean {
  const { EnableTripsListingScroll } = globalThis.torvikSetting?.ServiceModeConfigurationSettings ?? {};
  const allowed = getParsedData<Readonly<Record<string, boolean | undefined>> | null>(
    EnableTripsListingScroll,
    {},
  );
  return allowed?.[Platform.OS] ?? true;
}

/** Shows the lists side by side. The tabs in the header and swipes move between them. */
export function AllBookingsTabViewV2({ onViewBooking }: { onViewBooking: OpenBooking }) {
  const isSignedIn = Boolean(useTripsSelector(getUserSelector));
  const activeId = useTripsSelector(getActiveTripListingTabIdSelector);
  const place = Math.max(
    listKinds.findIndex(({ id }) => id === activeId),
    0,
  );
  const { width } = useWindowDimensions();
  const scroll = useRef<ScrollView>(null);
  /** List that the traveller has swiped to. A swipe ends on its page without extra scrolling. */
  const swipedTo = useRef<string>(undefined);

  const scrollToActiveList = () => scroll.current?.scrollTo({ x: place * width, animated: false });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another active list scrolls the pages
  useLayoutEffect(() => {
    if (swipedTo.current !== activeId) scrollToActiveList();
    swipedTo.current = undefined;
  }, [activeId, isSignedIn]);

  const selectVisibleList = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const reached = listKinds[getIndexBasedOnRange(nativeEvent.contentOffset.x)];
    if (!reached || reached.id === activeId) return;
    swipedTo.current = reached.id;
    selectSwipedList(listKinds[place], reached);
  };

  if (!isSignedIn) return <UserLoggedOut />;
  return (
    <ScrollView
      ref={scroll}
      horizontal
      scrollEnabled={canSwipe()}
      pagingEnabled
      snapToInterval={width}
      snapToAlignment="center"
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={32}
      onScroll={selectVisibleList}
      onContentSizeChange={scrollToActiveList}
      contentContainerStyle={styles.full}
      testID="trip-list-pages"
    >
      {listKinds.map((kind) => (
        <View key={kind.id} style={[styles.full, { width }]}>
          <TripListOfKind kind={kind} onViewBooking={onViewBooking} isPage />
        </View>
      ))}
    </ScrollView>
  );
}

/** As high as the screen, because each list scrolls by itself. */
const styles = StyleSheet.create({ full: { height: '100%' } });
