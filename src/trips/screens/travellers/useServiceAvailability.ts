import {
  getSpecialServiceRequestsAvailablityErrorSelector,
  getSpecialServiceRequestsAvailablityLoaderSelector,
  getSpecialServiceRequestsAvailablitySelector,
} from '../../services/optionalServices/optionalServicesSelectors';
import { useTripsSelector } from '../../shell/store/hooks';

/** `meals`, `wheelchair` and `frequent_flyer` are false until the airlines have responded. */
export function useServiceAvailability() {
  const flags = useTripsSelector(getSpecialServiceRequestsAvailablitySelector);
  const isLoading = Boolean(useTripsSelector(getSpecialServiceRequestsAvailablityLoaderSelector));
  const error = useTripsSelector(getSpecialServiceRequestsAvailablityErrorSelector);
  const isKnown = !isLoading && !error;
  return {
    isLoading,
    hasFailed: !isLoading && Boolean(error),
    meals: isKnown && Boolean(flags?.meals),
    wheelchair: isKnown && Boolean(flags?.wheelchair),
    frequent_flyer: isKnown && Boolean(flags?.frequent_flyer),
  };
}
