import { StyleSheet } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { kitThemed } from '../../../kit/theme/look';
import { getTheme } from '../../../kit/theme/theme';

const NUDGE = { backgroundColor: '#E2FBE2', borderColor: '#C1E8C1' };

const sheet = kitThemed((colors) => {
  const notch = {
    position: 'absolute',
    width: normalize(18),
    height: normalize(18),
    borderRadius: normalize(9),
    backgroundColor: colors.Background,
  } as const;
  const arrow = {
    ...NUDGE,
    position: 'absolute',
    top: normalizeHeight(6),
    width: normalizeHeight(20),
    height: normalizeHeight(20),
    borderTopWidth: 0.5,
    borderLeftWidth: 0.5,
    transform: [{ rotate: '45deg' }],
  } as const;
  return StyleSheet.create({
    root: { width: '100%', backgroundColor: colors.Light, borderRadius: 8, overflow: 'hidden' },
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: normalizeWidth(12),
      paddingVertical: normalizeHeight(8),
      backgroundColor: colors.Highlight,
      borderWidth: 1,
      borderColor: colors.Border3,
      borderTopLeftRadius: 8,
      borderTopRightRadius: 8,
    },
    body: { paddingHorizontal: normalizeWidth(12), paddingTop: normalizeHeight(8) },
    // The line with a notch at each end, as on a ticket
    divider: { width: '100%', alignItems: 'center', justifyContent: 'center' },
    ellipse: notch,
    ellipseLeft: { left: -normalize(21) },
    ellipseRight: { right: -normalize(21) },
    viewDetailsContainer: { alignItems: 'center' },
    viewDetailWrapper: { alignItems: 'center', justifyContent: 'center' },
    // The bubble that recommends one of the options
    arrow,
    bottomArrow: { ...arrow, top: undefined, bottom: normalizeHeight(6), transform: [{ rotate: '225deg' }] },
    ancillaryRecommendationAlertContainer: {
      ...NUDGE,
      width: '100%',
      padding: normalize(8),
      borderWidth: 1,
      borderRadius: 4,
    },
    ancillaryRecommendationText: { fontSize: 11, lineHeight: 14, fontWeight: '400', color: '#006D02' },
    // The card on the home screen
    legsContainer: { width: '100%', gap: normalizeHeight(8) },
    cancelModifyContainer: { flexDirection: 'row', alignItems: 'center', backgroundColor: '#1565FF17' },
    cancelModifyButton: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    // A shade darker than the brand's blue, which cannot be read on the tinted row
    cancelModifyText: { fontSize: 14, lineHeight: 18, fontWeight: '600', color: '#0054B0' },
    cancelModifyDivider: { width: 1, height: normalizeHeight(20), backgroundColor: colors.Border2 },
  });
});

export const tripCardStyles = () => sheet(getTheme().Colors);
