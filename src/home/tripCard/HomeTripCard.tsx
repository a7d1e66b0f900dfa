import { Provider } from 'react-redux';
import { RefreshProvider, useRefreshCount } from '../../common/mountedRoots';
import { store } from '../../trips/shell/store/tripsStore';
import UpcomingTripCard, { type UpcomingTripCardProps } from './UpcomingTripCard';

/** The card as a host mounts it. */
export function HomeTripCard(props: Partial<UpcomingTripCardProps>) {
  const refreshCount = useRefreshCount();
  if (!props.bookingDetails || !props.onViewDetailsPress) return null;
  return (
    <Provider store={store}>
      <RefreshProvider value={refreshCount}>
        <UpcomingTripCard {...(props as UpcomingTripCardProps)} />
      </RefreshProvider>
    </Provider>
  );
}
