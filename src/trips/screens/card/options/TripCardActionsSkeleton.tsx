import { StyleSheet, View } from 'react-native';
import { normalizeHeight } from '../../../../common/ui/normalize';
import { Skeleton } from '../../../../common/ui/Skeleton';

export const TripCardActionsSkeleton = () => (
  <View style={styles.row} testID="trip-card-actions-skeleton">
    {[0, 1, 2, 3].map((place) => (
      <Skeleton key={place} width="20%" height={normalizeHeight(50)} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-around', width: '100%' },
});
