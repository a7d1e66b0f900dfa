import { StyleSheet, View } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../common/ui/normalize';
import { Skeleton } from '../../common/ui/Skeleton';
import { kitThemed, useKitColors } from '../theme/look';

const ROWS = ['one', 'two', 'three', 'four', 'five', 'six'];
const LINES = ['80%', '80%', '40%'] as const;

export function ChatbotSkeleton() {
  const styles = sheet(useKitColors());
  return (
    <View style={styles.chat} testID="chatbot-skeleton-root">
      {ROWS.map((row, place) => (
        <View key={row} style={[styles.row, place % 2 === 1 && styles.mirrored]}>
          <Skeleton style={styles.profile} />
          <View style={[styles.lines, place % 2 === 1 && styles.right]}>
            {LINES.map((width, line) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: three lines that never change
              <Skeleton key={line} width={width} height={normalizeHeight(40)} style={styles.line} />
            ))}
          </View>
        </View>
      ))}
    </View>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    chat: {
      ...StyleSheet.absoluteFill,
      backgroundColor: colors.Light,
      paddingHorizontal: normalizeWidth(6),
      overflow: 'hidden',
    },
    row: {
      flexDirection: 'row',
      alignItems: 'flex-end',
      marginVertical: normalizeHeight(12),
      gap: normalizeWidth(4),
    },
    mirrored: { flexDirection: 'row-reverse' },
    profile: { width: normalize(40), height: normalize(40), borderRadius: normalize(20) },
    lines: { flex: 1, alignItems: 'flex-start', gap: normalizeHeight(6) },
    right: { alignItems: 'flex-end' },
    line: { borderRadius: 4 },
  }),
);
