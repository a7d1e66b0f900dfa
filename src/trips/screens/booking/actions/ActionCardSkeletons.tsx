import { type DimensionValue, StyleSheet, View } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { Skeleton } from '../../../../common/ui/Skeleton';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';

const ActionItem = ({ width = '90%' }: { width?: DimensionValue }) => (
  <View style={styles.row}>
    <View style={styles.bar}>
      <Skeleton width={width} height={normalizeHeight(40)} />
    </View>
    <Skeleton width={normalize(40)} height={normalizeHeight(40)} />
  </View>
);

const Rows = ({ widths }: { widths: DimensionValue[] }) => (
  <View style={sheet(useKitColors()).box}>
    {widths.map((width) => (
      <ActionItem key={String(width)} width={width} />
    ))}
  </View>
);

export const ActionCardSkeleton = () => <Rows widths={['80%']} />;
export const ActionListSkeleton = () => <Rows widths={['80%', '70%', '60%']} />;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: normalizeWidth(10) },
  bar: { flex: 1 },
});

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    box: {
      paddingVertical: normalizeHeight(16),
      paddingHorizontal: normalizeWidth(12),
      gap: normalizeHeight(10),
      borderRadius: 8,
      backgroundColor: colors.Light,
    },
  }),
);
