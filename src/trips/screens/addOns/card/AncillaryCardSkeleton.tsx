/*
 * Draws grey blocks in the rough layout of an add-on card while its content loads. It takes
 * nothing but the width mode, so it can be shown before anything about the service is known.
 */
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { Skeleton } from '../../../../common/ui/Skeleton';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';

/**
 * One bar per entry, as wide as its share of the card. The list is fixed, so a place in it can
 * serve as the key.
 */
const points = ['90%', '80%', '80%', '60%'] as const;

export function AncillaryCardSkeleton({ fullWidth }: { fullWidth?: boolean }) {
  const styles = skeletonStyles(useKitColors());
  return (
    <View style={[styles.frame, fullWidth && styles.fullWidth]} testID="ancillary-card-skeleton">
      <View style={styles.head}>
        <Skeleton width={normalizeWidth(100)} height={normalizeHeight(70)} />
        <View style={styles.price}>
          <Skeleton width={normalizeWidth(60)} height={normalizeHeight(36)} />
          <Skeleton width={normalizeWidth(80)} height={normalizeHeight(24)} />
        </View>
      </View>
      <Skeleton width="100%" height={normalizeHeight(40)} />
      <View>
        {points.map((width, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the points never change
          <Skeleton key={index} width={width} height={normalizeHeight(20)} style={styles.point} />
        ))}
      </View>
      <Skeleton width="100%" height={normalizeHeight(50)} />
    </View>
  );
}

/**
 * `space-between` spreads the blocks over the fixed height, so their gaps follow from that height.
 * `fullWidth` comes later in the style list and replaces the width alone; height and padding stay.
 */
const skeletonStyles = kitThemed((colors) =>
  StyleSheet.create({
    frame: {
      width: normalizeWidth(258),
      height: normalizeHeight(368),
      justifyContent: 'space-between',
      padding: normalizeWidth(16),
      borderWidth: 0.5,
      borderColor: '#C4C6CE',
      borderRadius: 10,
      backgroundColor: colors.Light,
    },
    fullWidth: { width: '100%' },
    head: { flexDirection: 'row', justifyContent: 'space-between' },
    price: { alignItems: 'flex-end', gap: normalizeHeight(6) },
    point: { marginVertical: normalizeHeight(6) },
  }),
);
