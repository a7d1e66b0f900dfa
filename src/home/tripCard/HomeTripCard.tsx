/*
 * Wraps the trip card in the trips store, the refresh count and an error boundary, so that a host
 * can mount it alone with whatever props it has.
 */
import { Provider } from 'react-redux';
import { withoutNulls } from '../../common/http/withoutNulls';
import { RefreshProvider, useRefreshCount } from '../../common/ui/mountedRoots';
import { store } from '../../trips/shell/store/tripsStore';
import { HomeBoundary } from '../HomeBoundary';
import UpcomingTripCard, { type UpcomingTripCardProps } from './UpcomingTripCard';

/** Trip card as the host mounts it, with its store and an error boundary. */
export function HomeTripCard(props: Partial<UpcomingTripCardProps>) {
  // This hook must stay above the early return, since React needs the same hooks on each render.
  const refreshCount = useRefreshCount();
  const booking = withoutNulls(props);
  // These two checks are what the cast of `booking` below rests on.
  if (!booking.bookingDetails || !booking.onViewDetailsPress) return null;
  return (
    <Provider store={store}>
      <RefreshProvider value={refreshCount}>
        <HomeBoundary shown={booking.bookingDetails.transactionGuid}>
          <UpcomingTripCard {...(booking as UpcomingTripCardProps)} />
        </HomeBoundary>
      </RefreshProvider>
    </Provider>
  );
}
