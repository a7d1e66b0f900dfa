import { StyleSheet } from 'react-native';
import { screenHeight, screenWidth } from '../../../common/platformValues';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { kitThemed } from '../../../kit/theme/look';

/** How far the background of a step's text extends beyond the text. */
const GROUND = 10;

export const styles = kitThemed(({ CoachMarks }) =>
  StyleSheet.create({
    overlay: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
    screen: { position: 'absolute', top: 0, left: 0, width: screenWidth, height: screenHeight },
    patch: { position: 'absolute', pointerEvents: 'none' },
    box: { position: 'absolute', left: normalizeWidth(30), width: screenWidth - normalizeWidth(50) },
    group: { gap: normalizeHeight(4) },
    // Has a background, because the text of the page would show through.
    body: {
      alignSelf: 'flex-start',
      gap: normalizeHeight(4),
      margin: -GROUND,
      padding: GROUND,
      borderRadius: 8,
      backgroundColor: CoachMarks.Overlay,
    },
    atEnd: { alignSelf: 'flex-end', alignItems: 'flex-end' },
    title: { fontSize: 16, lineHeight: 20, fontWeight: 'bold', color: '#FFFFFF' },
    text: { fontSize: 12, lineHeight: 20, color: '#FFFFFF' },
    buttons: { flexDirection: 'row', gap: normalizeWidth(14), marginTop: normalizeHeight(8) },
    button: { minWidth: normalizeWidth(76), height: Math.max(44, normalizeHeight(36)) },
    size: { fontSize: normalizeHeight(14) },
    skipLabel: { color: '#FFFFFF' },
    skip: { borderWidth: 1, borderColor: 'rgba(255, 255, 255, 0.5)', backgroundColor: 'transparent' },
    skipPressed: { backgroundColor: 'rgba(255, 255, 255, 0.2)' },
    waiting: { opacity: 0.6 },
  }),
);
