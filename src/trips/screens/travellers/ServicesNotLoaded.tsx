import { Fallback } from '../../../kit/pictures/Fallback';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import { callSpecialServiceRequestsAvailablity } from '../../services/optionalServices/optionalServicesCalls';

type ServicesNotLoadedProps = { trip?: MaybeTrip; guid?: string; onRetry?: () => void };

/** Nobody knows what the airlines can be asked for: that is not the same as nothing. */
export function ServicesNotLoaded({ trip, guid, onRetry }: ServicesNotLoadedProps) {
  const texts = globalThis.iLn.SelfServeResources;
  return (
    <Fallback
      text={texts.ServicesNotLoaded}
      showButton
      buttonText={texts.DefaultFallbackReload}
      onPress={() => {
        onRetry?.();
        callSpecialServiceRequestsAvailablity(trip, guid);
      }}
      testID="services-not-loaded"
    />
  );
}
