import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { type ReactNode, useDeferredValue, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isAndroid, screenHeight } from '../../../common/platformValues';
import { GradientBox } from '../../../common/ui/GradientBox';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { useKitColors } from '../../../kit/theme/look';
import { RefreshControl } from '../../../platform/RefreshControl';
import { FailureIcon } from '../../domain/icons/feedbackIcons';
import { dispatchTrips } from '../../domain/state/tripsState';
import { getPurchaseLoaderSelector } from '../../services/purchase/purchaseSelectors';
import { hasSeatInCart } from '../../services/seatMap/seatMapSelectors';
import { useTripsSelector } from '../../shell/store/hooks';
import { CoachMarkPage } from '../../shell/tours/coachMarkRecords';
import { setCoachMarkPageUnderScroll } from '../../shell/tours/coachMarksActions';
import { getCoachMarksPageSelector, getCoachMarksShownSelector } from '../../shell/tours/coachMarksSelectors';
import { PurchaseNews } from '../cart/PurchaseNews';
import { type ShowSnackbar, withSnackbarWrapper } from '../kit/snackbar/withSnackbarWrapper';
import { useCartSlide } from '../kit/useCartSlide';
import { BookingSection } from './BookingSection';
import { BookingSheets } from './BookingSheets';
import { useBookingEvents } from './events/useBookingEvents';
import { bookingHandlers } from './handlers/bookingHandlers';
import type { PageHost } from './handlers/pageHost';
import { useBookingPage } from './page/useBookingPage';
import type { BookingOnScreen } from './page/useBookingRecord';
import { sectionKeys } from './sectionKeys';
import { sections } from './sections';
import { createTourMarks } from './tourMarks';
import { useActionRows } from './useActionRows';
import { useBookingTour } from './useBookingTour';
import { useRouteToBooking } from './useRouteToBooking';
import { useScrollToSection } from './useScrollToSection';

type BookingDetailsProps = BookingOnScreen & {
  scrollToTop: boolean;
  setShowCart: (isShown: boolean) => void;
  refreshing: boolean;
  /** `onFailed` is called if the refresh fails and the page stays as it is. */
  onRefresh: (guid?: string, onFailed?: () => void) => void;
};
type WithSnackbar = BookingDetailsProps & { showSnackbar: ShowSnackbar; children?: ReactNode };

/** Space below the last section, in design units: for the cart bar, and for pages with no action or only one. */
const CART_ROOM = 100;
const ROOM_BY_ACTIONS = [200, 100];

/** Estimated number of sections that fill the screen. They are rendered before the others. */
const FIRST_SECTIONS = 1 + Math.ceil(screenHeight / 900);

function Details({ showSnackbar, children, setShowCart, refreshing, ...screen }: WithSnackbar) {
  const colors = useKitColors();
  const navigation = useNavigation<NavigationProp<object> & PageHost['navigation']>();
  const scroll = useRef<ScrollView>(null);
  const { dataSourceCords, scrollTo } = useScrollToSection(scroll);
  const cartSlide = useCartSlide();
  const page = useBookingPage(screen);
  const latest = useRef(page);
  latest.current = page;
  const [handlers] = useState(() =>
    bookingHandlers({
      page: () => latest.current,
      navigation,
      scrollTo,
      setShowCart,
      cartSlide,
      showSnackbar,
    }),
  );
  const [tourMarks] = useState(createTourMarks);
  const actions = useActionRows(page, handlers);
  const { guid, tripType } = page;
  // Renders the sections on the first screen first, and those below right after.
  const rendersAll = useDeferredValue(true, false);
  // Scrolls to the top when another booking is shown. Must run before `useRouteToBooking`, which may scroll to a
  // section.
  const shownGuid = useRef(guid);
  useEffect(() => {
    if (screen.scrollToTop && guid && guid !== shownGuid.current)
      scroll.current?.scrollTo({ y: 0, animated: false });
    shownGuid.current = guid;
  }, [screen.scrollToTop, guid]);
  useRouteToBooking(page, handlers.handleRouting, navigation);
  useBookingEvents(page);

  const tourPage = useTripsSelector(getCoachMarksPageSelector);
  const isTourShown = useTripsSelector(getCoachMarksShownSelector);

  // Items stay in the cart when the page is closed, and leave it once they are bought, even if only a later load shows
  // that. The cart bar has to follow each time.
  const isBuying = useTripsSelector(getPurchaseLoaderSelector);
  const isSeatInCart = useTripsSelector(hasSeatInCart);
  const { tid } = page;
  const isCartEmpty = !page.cartItemsCount && !isSeatInCart;
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => handlers.fitCartBar(), [tid, isBuying, isCartEmpty, handlers]);

  const refresh = () =>
    screen.onRefresh(guid, () =>
      showSnackbar({
        text: globalThis.iLn.SelfServeResources.TripsNotRefreshed,
        icon: <FailureIcon height={28} width={28} />,
      }),
    );
  const isUpcoming = tripType === 'UPCOMING';
  const room =
    (isUpcoming && page.user && page.showCart ? CART_ROOM : 0) +
    (isUpcoming ? (ROOM_BY_ACTIONS[actions.length] ?? 0) : 0);
  const tour = useBookingTour(page, tourMarks, scroll);
  const input = { page, handlers, tourMarks, actions, cartSlide, dataSourceCords, showSnackbar };
  return (
    <View style={styles.page}>
      <ScrollView
        ref={scroll}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEnabled={!isAndroid || !isTourShown}
        onMomentumScrollEnd={() => {
          if (tourPage === CoachMarkPage.BOOKING_DETAILS) dispatchTrips(setCoachMarkPageUnderScroll(false));
        }}
        refreshControl={
          <RefreshControl
            refreshing={refreshing}
            onRefresh={() => {
              logEvent(EventNames.REFRESH_PAGE_TRIGGER, { guid });
              refresh();
            }}
            title={globalThis.iLn.SelfServeResources.Refreshing}
            tintColor={colors.Primary}
            titleColor={colors.Primary}
            colors={[colors.Primary]}
            progressViewOffset={-normalizeHeight(60)}
          />
        }
        testID="trip-booking"
      >
        <View
          ref={tour.root}
          onLayout={tour.onRootLayout}
          collapsable={false}
          style={styles.root}
          testID="trip-booking-root"
        >
          <GradientBox
            colors={[colors.Primary2, colors.Primary3]}
            locations={[0.4, 1]}
            angle={314}
            style={styles.band}
          />
          <View
            style={styles.content}
            onLayout={({ nativeEvent }) => {
              dataSourceCords[sectionKeys.content] = nativeEvent.layout.y;
            }}
          >
            <PurchaseNews guid={guid} onCheckAgain={refresh} />
            {sections
              .filter(({ isShown }) => isShown(input))
              .slice(0, rendersAll ? undefined : FIRST_SECTIONS)
              .map((section, index) => (
                <BookingSection
                  key={section.id}
                  section={section}
                  input={input}
                  isBelowFold={index >= FIRST_SECTIONS}
                />
              ))}
            <View style={{ height: normalizeHeight(room) }} />
            {/* Space for the tour to scroll the last section to the top, with its text below. */}
            {tour.isOn && <View style={styles.tourRoom} />}
          </View>
        </View>
      </ScrollView>
      {rendersAll && (
        <BookingSheets page={page} handlers={handlers} cartSlide={cartSlide} showSnackbar={showSnackbar} />
      )}
      {children}
    </View>
  );
}

export const BookingDetails = withSnackbarWrapper<BookingDetailsProps>(Details as never);

const styles = StyleSheet.create({
  page: { flex: 1 },
  root: { minHeight: '100%', paddingBottom: normalizeHeight(16) },
  band: { position: 'absolute', top: -normalizeHeight(105), width: '100%', height: normalizeHeight(281) },
  content: { zIndex: 1, padding: normalizeWidth(10) },
  tourRoom: { height: screenHeight },
});
