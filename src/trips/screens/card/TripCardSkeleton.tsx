import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Skeleton } from '../../../common/ui/Skeleton';
import { useKitColors } from '../../../kit/theme/look';
import { Card } from './Card';
import { TripCardActionsSkeleton } from './options/TripCardActionsSkeleton';
import { TripCardDivider } from './TripCardDivider';
import { TripIcon } from './TripIcon';
import { tripCardStyles } from './tripCardStyles';

const Airport = ({ isEnd = false }) => (
  <View style={[styles.airport, isEnd && styles.end]}>
    <Skeleton width="50%" height={normalizeHeight(40)} />
    <Skeleton width="80%" height={normalizeHeight(30)} />
    <Skeleton width="80%" height={normalizeHeight(30)} />
  </View>
);

export function TripCardSkeleton({ testID = 'trip-card-skeleton-root' }: { testID?: string }) {
  const { Highlight } = useKitColors();
  return (
    <Card style={tripCardStyles().root} testID={testID}>
      <View style={[styles.head, { backgroundColor: Highlight }]} />
      <View style={styles.trip}>
        <Airport />
        <View style={styles.icon}>
          <TripIcon />
        </View>
        <Airport isEnd />
      </View>
      <TripCardDivider
        ellipseLeftStyle={{ left: -normalizeWidth(9) }}
        ellipseRightStyle={{ right: -normalizeWidth(9) }}
      />
      <View style={styles.actions}>
        <TripCardActionsSkeleton />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { height: normalizeHeight(40) },
  trip: { flexDirection: 'row', height: normalizeHeight(130), paddingTop: normalizeHeight(8) },
  airport: { width: '40%', gap: normalizeHeight(4), paddingLeft: normalizeWidth(16) },
  end: { alignItems: 'flex-end', paddingLeft: 0, paddingRight: normalizeWidth(16) },
  icon: { width: '20%', alignItems: 'center', paddingTop: normalizeHeight(40) },
  actions: { paddingHorizontal: normalizeWidth(13), paddingVertical: normalizeHeight(28) },
});
