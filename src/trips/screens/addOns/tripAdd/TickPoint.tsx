/*
 * Lays out one bullet row: a tick icon at the left and the caller's children beside it, in a
 * column that takes the remaining width so that long text wraps next to the tick.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { TickIcon } from '../../card/cardIcons';

export const TickPoint = ({ children, size = 12 }: { children: ReactNode; size?: number }) => (
  <View style={styles.point}>
    <View style={styles.tick}>
      <TickIcon height={size} width={size} />
    </View>
    <View style={styles.text}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  point: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: normalizeWidth(8),
    paddingVertical: normalizeHeight(4),
  },
  tick: { paddingTop: 2 },
  text: { flex: 1 },
});
