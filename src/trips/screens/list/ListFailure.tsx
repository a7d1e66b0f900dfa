import { StyleSheet, View } from 'react-native';
import { normalizeHeight } from '../../../common/normalize';
import { Fallback } from '../../../kit/pictures/Fallback';

type ListFailureProps = { isOfLaterPage?: boolean; onRetry?: () => void };

/** Stands beside the trips that are there when others, or newer ones, did not come. */
export function ListFailure({ isOfLaterPage, onRetry }: ListFailureProps) {
  const { MoreTripsFailed, TripsNotRefreshed, DefaultFallbackReload } = globalThis.iLn.SelfServeResources;
  return (
    <View role="status" accessibilityLiveRegion="polite" style={styles.box}>
      <Fallback
        isAlert
        text={isOfLaterPage ? MoreTripsFailed : TripsNotRefreshed}
        showButton
        buttonText={DefaultFallbackReload}
        onPress={onRetry}
        testID="trips-not-loaded"
      />
    </View>
  );
}

const styles = StyleSheet.create({ box: { width: '100%', paddingBottom: normalizeHeight(10) } });
