import { type NavigationProp, StackActions, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HttpResult } from '../../../common/http/apiRequest';
import { useKitColors } from '../../../kit/theme/look';
import { getPortalIdFromBooking } from '../../domain/booking/bookingPortal';
import { getBookings } from '../../domain/booking/getBooking';
import { getConfirmationSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { isSameGuid, openedBookingGuid, whileInFront } from '../../services/frame/bookingInFront';
import { CookieName, readCookie } from '../../services/frame/siteCookies';
import { reloadBookingAtHome } from '../../services/homeCard/homeCardCalls';
import { getFrontBookingInBackground } from '../../services/lists/frontBookingActions';
import {
  getFlightTripTypeFromBooking,
  getTripTypeFromBooking,
} from '../../services/openBooking/bookingFields';
import { callBooking } from '../../services/openBooking/openBookingCalls';
import { ErrorBoundaryWrapper } from '../../shell/app/ErrorBoundaryWrapper';
import { usePageOwner } from '../../shell/app/usePageOwner';
import { useTripsSelector } from '../../shell/store/hooks';
import { getAuthToken } from '../../shell/user/userActions';
import { getUserSelector } from '../../shell/user/userSelectors';
import { hasLegalNotes } from '../details/disclaimers/disclaimerGroups';
import { BookingDetails } from './BookingDetails';
import { useBookingInFront } from './useBookingInFront';
import { useCheckCartAfterBreak } from './useCheckCartAfterBreak';

type Parameters = { guid?: string; payload?: { flowType?: number }; scrollToTop?: boolean };
/** The trip lists nest the parameters, as React Navigation does for a screen within a screen. */
type BookingRoute = { params?: Parameters & { params?: Parameters } };

/** How long the spinner is shown after a pull to refresh, in ms, however long the loading takes. */
const REFRESH_MS = 1000;

async function fetchRefundToken(isCancelled: boolean) {
  if (!(await readCookie(CookieName.NEED_HELP_TOKEN)) && isCancelled) dispatchTrips(getAuthToken());
}

/** Screen of the most recently opened booking. */
export function BookingScreen({ route }: { route: BookingRoute }) {
  const { Background } = useKitColors();
  const navigation = useNavigation<NavigationProp<object>>();
  const { guid: openedWith, payload, scrollToTop } = { ...route.params, ...route.params?.params };
  const isSignedIn = Boolean(useTripsSelector(getUserSelector));
  const owner = usePageOwner();
  const [openedFor] = useState(owner);
  const isOwnerSignedIn = isSignedIn && owner === openedFor;
  const { booking, guid, loader } = useBookingInFront();
  // The route's payload only applies to the booking that the screen was opened with. A link can lead to another one.
  const opened = !guid || isSameGuid(guid, openedWith) ? payload : undefined;
  const tripType = getTripTypeFromBooking(booking);
  const [refreshing, setRefreshing] = useState(false);
  const [showCart, setShowCart] = useState(false);
  useCheckCartAfterBreak();

  // Closes the screen and the pages opened from it when its traveller has signed out, or the site has changed.
  useEffect(() => {
    if (!isOwnerSignedIn && navigation.canGoBack()) navigation.dispatch(StackActions.popToTop());
  }, [isOwnerSignedIn, navigation]);

  // The trip type is only known once the booking has loaded, while the screen is already open.
  const isCancelled = tripType === 'CANCELLED';
  // biome-ignore lint/correctness/useExhaustiveDependencies: `scrollToTop` also runs this when the screen is opened again
  useEffect(() => void fetchRefundToken(isCancelled), [scrollToTop, isCancelled]);

  const onRefresh = useCallback(
    (pulled?: string, onFailed?: () => void) => {
      setRefreshing(true);
      setTimeout(() => setRefreshing(false), REFRESH_MS);
      // If the booking failed to load, the only guid is the requested one.
      const guidToReload = pulled || openedBookingGuid();
      if (!guidToReload) return;
      const reload = () => {
        callBooking(guidToReload);
        reloadBookingAtHome(
          guidToReload,
          getPortalIdFromBooking(booking),
          getFlightTripTypeFromBooking(booking),
        );
      };
      if (!getBookings(getConfirmationSelector(tripsState())).length) return reload();
      // Without a connection, the current page is all that the traveller has. It is only replaced if the service
      // responds.
      const check = whileInFront(({ statusCode, response }: HttpResult) =>
        statusCode === 200 && response ? reload() : onFailed?.(),
      );
      dispatchTrips(getFrontBookingInBackground({ guid: guidToReload }, check));
    },
    [booking],
  );

  return (
    <ErrorBoundaryWrapper shown={booking} onReload={() => callBooking(openedBookingGuid())}>
      <View style={[bookingStyles.root, { backgroundColor: Background }]} testID="ask-me-screen-root">
        <BookingDetails
          booking={booking}
          bookingType={booking.BookingType}
          tripType={tripType}
          flowType={opened?.flowType ?? booking.FlowType}
          loader={loader}
          refreshing={refreshing}
          onRefresh={onRefresh}
          scrollToTop={Boolean(scrollToTop)}
          showCart={showCart}
          setShowCart={setShowCart}
          showDisclaimer={hasLegalNotes(tripType)}
        />
      </View>
    </ErrorBoundaryWrapper>
  );
}

export const bookingStyles = StyleSheet.create({ root: { flex: 1, zIndex: 0, position: 'relative' } });
