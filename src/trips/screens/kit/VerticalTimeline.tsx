/*
 * Lays out a track of two points joined by a line, next to a column of sections. Callers compose
 * the content from the parts attached to `VerticalTimeline`, and the track adapts to the height of
 * whatever they put in.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';

type Part = { children?: ReactNode };
type Look = 'label' | 'primary' | 'secondary' | 'duration';

/**
 * Builds a text component for one look. It is called at module level, because a component created
 * during rendering would be remounted each time.
 */
const text =
  (look: Look) =>
  ({ children }: Part) => {
    const styles = sheet(useKitColors());
    return <ResponsiveText style={styles[look]}>{children}</ResponsiveText>;
  };

/** Vertical line from one point to another, with texts beside it about each end and what lies between. */
export const VerticalTimeline = Object.assign(
  ({ children }: Part) => (
    <View style={styles.timeline}>
      <View style={styles.track}>
        <View style={styles.point} />
        <View style={styles.line} />
        <View style={styles.point} />
      </View>
      <View style={styles.sections}>{children}</View>
    </View>
  ),
  {
    // Groups texts into a single child, so that the gap of `sections` falls between groups and not
    // between their lines.
    Section: ({ children }: Part) => <View>{children}</View>,
    Label: text('label'),
    Primary: text('primary'),
    Secondary: text('secondary'),
    Duration: text('duration'),
  },
);

const GRAY = '#6C757D';

/**
 * The row stretches the track to the height of the sections, and `flex: 1` makes the line fill
 * what the points leave.
 */
const styles = StyleSheet.create({
  timeline: { flexDirection: 'row', gap: normalizeWidth(10) },
  track: { alignItems: 'center', paddingVertical: normalizeHeight(20) },
  point: {
    width: normalize(10),
    height: normalize(10),
    borderRadius: normalize(5),
    backgroundColor: GRAY,
  },
  line: { flex: 1, width: normalize(1), backgroundColor: GRAY },
  sections: { flex: 1, gap: normalizeHeight(20) },
});

/**
 * The `Record` type makes a look without a style a type error.
 */
const sheet = kitThemed<Record<Look, TextStyle>>(({ Text }) =>
  StyleSheet.create({
    label: { fontSize: 12, fontWeight: '400', color: Text.Secondary },
    primary: { fontSize: 16, fontWeight: '600', color: Text.Primary },
    secondary: { fontSize: 12, fontWeight: '400', color: Text.Primary },
    duration: { fontSize: 12, fontWeight: '600', color: Text.Tertiary },
  }),
);
