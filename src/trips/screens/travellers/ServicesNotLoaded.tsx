import { Fallback } from '../../../kit/pictures/Fallback';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import { callSpecialServiceRequestsAvailablity } from '../../services/optionalServices/optionalServicesCalls';

type ServicesNotLoadedProps = { trip?: MaybeTrip; guid?: string; onRetry?: () => void };

/** Shown if the available services could not be loaded, which does not mean that there are none. */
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
