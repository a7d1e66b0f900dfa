/*
 * Runs the host page a second time inside a phone-sized iframe and lists the calls logged there
 * beside it. The frame loads the page's own URL, so both windows share an origin and the outer one
 * can read the inner `HOST_EVENTS` directly. Nothing is pushed out of the frame: `EventList` polls
 * through the function it is given.
 */
import { createElement, useRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { EventList } from './EventList';
import { Card } from './parts';

type PhoneWindow = Window & typeof globalThis;

/** Layout for wide windows: the phone in an iframe, beside a log of what the app reports to its host. */
export function Desk() {
  const frame = useRef<HTMLIFrameElement>(null);
  // Looks the window up at each call, since there is none until the iframe mounts. The ref keeps
  // the first function for all renders, so the effect in `EventList` that depends on `read` does
  // not restart its timer.
  const readEvents = useRef(() => (frame.current?.contentWindow as PhoneWindow | null)?.HOST_EVENTS);
  return (
    <View style={styles.desk}>
      <View style={styles.phone}>
        {createElement('iframe', {
          ref: frame,
          title: 'The phone',
          src: window.location.href,
          allow: 'clipboard-write',
          style: { border: 0, width: 390, height: '100%' },
        })}
      </View>
      <ScrollView style={styles.side} contentContainerStyle={styles.sideContent}>
        <Card title="Calls from the app to its host">
          <EventList read={readEvents.current} />
        </Card>
        <Text style={styles.hint}>
          URL parameters: portal, culture, currency, theme, user, case, exp, idiom, tab, open. The README
          explains them.
        </Text>
      </ScrollView>
    </View>
  );
}

/**
 * The phone's width of 410 less a border of 10 on each side leaves the 390 of the iframe.
 */
const styles = StyleSheet.create({
  desk: {
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 40,
    padding: 24,
    backgroundColor: '#dfe5ee',
  },
  // The phone's full height, or less in a low window.
  phone: {
    width: 410,
    height: '100%',
    maxHeight: 864,
    borderWidth: 10,
    borderColor: '#151a21',
    borderRadius: 46,
    overflow: 'hidden',
    backgroundColor: '#fff',
  },
  side: { flexGrow: 0, width: 420, maxHeight: 864 },
  sideContent: { gap: 14 },
  hint: { color: '#5d6878', fontSize: 13, lineHeight: 19 },
});
