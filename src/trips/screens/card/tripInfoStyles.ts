import { StyleSheet } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { kitThemed } from '../../../kit/theme/look';
import { getTheme } from '../../../kit/theme/theme';

const sheet = kitThemed(({ Text }) => {
  const small = { fontSize: 12, lineHeight: 16, fontWeight: '400' } as const;
  const terminal = { fontSize: 11, lineHeight: 18, fontWeight: '400' } as const;
  return StyleSheet.create({
    root: { overflow: 'hidden' },
    container: { gap: normalizeHeight(6), paddingBottom: normalizeHeight(8) },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: normalizeWidth(40),
    },
    start: { flex: 1, textAlign: 'left' },
    end: { flex: 1, textAlign: 'right' },
    intent: { ...small, color: Text.Unfocused },
    airport: { fontSize: 24, lineHeight: 28, fontWeight: '700', color: Text.Primary },
    location: { ...small, color: Text.Secondary },
    time: { ...small, fontWeight: '700', color: Text.Secondary },
    date: { ...small, color: Text.Secondary },
    // Covers the whole row, so that the icon stays in the middle however long the names are.
    demonstration: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
    terminalLabel: { ...terminal, color: Text.Tertiary },
    terminal: { ...terminal, fontWeight: '700', color: Text.Primary },
  });
});

/** Styles for a flight in two columns. */
export const tripInfoStyles = () => sheet(getTheme().Colors);
