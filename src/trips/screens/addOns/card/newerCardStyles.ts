/*
 * Holds the styles that the newer card, its head and its bodies share, built from the theme's
 * colors. Several entries are halves that only work combined: `title`, `cost` and `cents` have no
 * font size, because `NewerCardHead` adds the one for the card's place.
 */
import { StyleSheet } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { kitThemed } from '../../../../kit/theme/look';

/**
 * `offer` and `noTop` each replace one side of the vertical padding in `column`. `space` takes up
 * the free height and so pushes `foot` to the bottom of the card, which needs
 * `touchableExpandVertical` on the column, or there would be no free height to take. The fixed
 * `minHeight` of `head` keeps the row tall enough to press even where normalized paddings shrink.
 */
export const ancillaryCardV2Styles = kitThemed((colors) =>
  StyleSheet.create({
    root: { width: normalizeWidth(270), overflow: 'hidden' },
    fullWidth: { width: '100%' },
    card: { borderWidth: 1, borderColor: colors.Border, borderRadius: 10 },
    purchased: { backgroundColor: colors.HighlightBackground },
    touchableExpandVertical: { flexGrow: 1 },
    columnExpandVertical: { flexGrow: 1 },
    column: { paddingHorizontal: normalizeWidth(16), paddingVertical: normalizeHeight(8) },
    offer: { paddingBottom: normalizeHeight(16) },
    noTop: { paddingTop: 0 },
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(10),
      minHeight: 44,
      paddingVertical: normalizeHeight(8),
    },
    /** Overlaps the upper right corner of the icon. */
    tick: { position: 'absolute', top: -4, right: -4 },
    title: { flex: 1, lineHeight: 22, fontWeight: '600', color: colors.Text.Highlight },
    cost: { fontWeight: '700' },
    cents: { fontWeight: '700' },
    costLabel: { fontSize: 11, lineHeight: 14, fontWeight: '800', color: colors.Text.Tertiary },
    subHeader: { paddingTop: normalizeHeight(4), fontSize: 14, lineHeight: 20 },
    subHeaderBoldText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: '#313541' },
    subHeaderNormalText: { fontSize: 14, lineHeight: 20, color: colors.Text.SecondaryHeading },
    description: { fontSize: 14, lineHeight: 20, color: colors.Text.SecondaryHeading },
    bulletPointBodyText: { fontSize: 12, lineHeight: 17, color: colors.Text.SecondaryHeading },
    note: { fontSize: 11, lineHeight: 15, color: colors.Text.SecondaryHeading },
    noteRoom: { paddingVertical: normalizeHeight(10) },
    footerText: { paddingTop: normalizeHeight(8) },
    space: { flexGrow: 1 },
    foot: { width: '100%', paddingTop: normalizeHeight(10) },
  }),
);
