import { Provider } from 'react-redux';
import { useRefreshCount } from '../../common/mountedRoots';
import { store } from '../../trips/shell/store/tripsStore';
import UpcomingTripCard, { type UpcomingTripCardProps } from './UpcomingTripCard';

/** The card as a host mounts it. */
export function HomeTripCard(props: Partial<UpcomingTripCardProps>) {
  useRefreshCount();
  if (!props.bookingDetails || !props.onViewDetailsPress) return null;
  return (
    <Provider store={store}>
      <UpcomingTripCard {...(props as UpcomingTripCardProps)} />
    </Provider>
  );
}
