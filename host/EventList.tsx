/*
 * Polls a log through `read` and shows its latest calls, newest first. The log is a plain array
 * that announces no changes, so a timer compares its last entry with the first one on display.
 * Pressing an entry lifts its limit of four lines, and one entry at most is open.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { HostEvent } from './eventLog';
import { hostTheme } from './hostTheme';

const most = 60;

function describe(values: unknown[]): string {
  try {
    return values.map((value) => (typeof value === 'string' ? value : JSON.stringify(value))).join('  ');
  } catch {
    return '(not serialisable)';
  }
}

/** Latest calls from the app to its host. */
export function EventList({ read }: { read: () => HostEvent[] | undefined }) {
  const [events, setEvents] = useState<HostEvent[]>([]);
  const [opened, setOpened] = useState<HostEvent['id']>();
  useEffect(() => {
    const timer = setInterval(() => {
      const all = read() ?? [];
      // Returning `previous` unchanged spares a render when nothing was logged. `slice` copies
      // before `reverse`, which would otherwise turn the shared log itself around. With 75 calls,
      // ids 74 down to 15 are shown.
      setEvents((previous) => (all.at(-1) === previous[0] ? previous : all.slice(-most).reverse()));
    }, 400);
    return () => clearInterval(timer);
  }, [read]);

  const colors = hostTheme();
  return (
    <View style={styles.list}>
      {events.length === 0 && <Text style={{ color: colors.soft }}>No calls yet.</Text>}
      {events.map((event) => (
        <Text
          key={event.id}
          accessibilityRole="button"
          aria-expanded={event.id === opened}
          numberOfLines={event.id === opened ? undefined : 4}
          onPress={() => setOpened(event.id === opened ? undefined : event.id)}
          style={[styles.event, { color: colors.soft }]}
        >
          <Text style={{ color: colors.accent }}>{event.to}</Text> {describe(event.values)}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 6 },
  event: { fontFamily: 'monospace', fontSize: 11, lineHeight: 15 },
});
