import { StyleSheet } from 'react-native';
import { LiveRegion } from '../../../common/ui/LiveRegion';
import { normalizeHeight } from '../../../common/ui/normalize';
import { Fallback } from '../../../kit/pictures/Fallback';

type ListFailureProps = { isOfLaterPage?: boolean; onRetry?: () => void };

/** Shown next to the trips that are already loaded, if newer or further ones could not be loaded. */
export function ListFailure({ isOfLaterPage, onRetry }: ListFailureProps) {
  const { MoreTripsFailed, TripsNotRefreshed, DefaultFallbackReload } = globalThis.iLn.SelfServeResources;
  const text = isOfLaterPage ? MoreTripsFailed : TripsNotRefreshed;
  return (
    <LiveRegion role="alert" announcement={`${text} ${DefaultFallbackReload}`} style={styles.box}>
      <Fallback
        isAlert
        text={text}
        showButton
        buttonText={DefaultFallbackReload}
        onPress={onRetry}
        testID="trips-not-loaded"
      />
    </LiveRegion>
  );
}

const styles = StyleSheet.create({ box: { width: '100%', paddingBottom: normalizeHeight(10) } });
