import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSignOutCount } from '../../../common/person';
import { LoadingScreen } from '../../../kit/pictures/LoadingScreen';
import { useKitColors } from '../../../kit/theme/look';
import { getIsRoutingInProgress } from '../../domain/state/tripsSelectors';
import { callTrips, resetAllTrips, tripsSite } from '../../services/lists/tripListCalls';
import { ErrorBoundaryWrapper } from '../../shell/app/ErrorBoundaryWrapper';
import { useTripsSelector } from '../../shell/store/hooks';
import { getUserSelector } from '../../shell/user/userSelectors';
import type { OpenBooking } from './card/cardActions';
import { MyBookings } from './MyBookings';
import { openBookingDetails, openFromList } from './openBookingDetails';
import { SplashScreenModal } from './SplashScreenModal';
import { usePendingBooking } from './usePendingBooking';
import { useSplashScreen } from './useSplashScreen';

/** Separate component, so that the lists do not re-render whenever another screen becomes active. */
function PendingBooking({ open }: { open: OpenBooking }) {
  usePendingBooking(open);
  return null;
}

/** Separate component for the same reason as `PendingBooking`. */
const Introduction = () => <SplashScreenModal {...useSplashScreen()} />;

/** Clears the lists before loading them, because their current data would fail to render again. */
function reload(): void {
  resetAllTrips();
  callTrips();
}

/** Stays mounted while a booking is open above it. */
export function TripsScreen() {
  const { Background } = useKitColors();
  const navigation = useNavigation();
  const isSignedIn = Boolean(useTripsSelector(getUserSelector));
  const signOuts = useSignOutCount();
  const isRouting = useTripsSelector(getIsRoutingInProgress);
  const site = tripsSite();

  // biome-ignore lint/correctness/useExhaustiveDependencies: another traveller or another site has other trips
  useEffect(() => {
    if (isSignedIn) callTrips();
    else resetAllTrips();
  }, [isSignedIn, signOuts, site]);

  const openBooking = useCallback<OpenBooking>(
    (guid, payload = {}) => openBookingDetails(navigation as never, guid, payload),
    [navigation],
  );
  const onViewBooking = useCallback<OpenBooking>(
    (guid, payload) => openFromList(navigation as never, guid, payload),
    [navigation],
  );

  return (
    <ErrorBoundaryWrapper onReload={reload}>
      <PendingBooking open={openBooking} />
      {isRouting ? (
        <LoadingScreen />
      ) : (
        <View style={[styles.page, { backgroundColor: Background }]} testID="trips-page-root">
          <MyBookings onViewBooking={onViewBooking} />
          <Introduction />
        </View>
      )}
    </ErrorBoundaryWrapper>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
