import { StyleSheet } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../common/ui/normalize';
import { kitThemed } from '../../kit/theme/look';

const carListStyles = kitThemed((colors) => {
  const location = { fontSize: 14, lineHeight: 24, color: colors.Text.Secondary } as const;
  return StyleSheet.create({
    root: {
      width: '100%',
      gap: normalizeHeight(10),
      borderRadius: 8,
      backgroundColor: colors.Light,
    },
    fallbackContainer: {
      minHeight: normalizeHeight(260),
      alignItems: 'center',
      justifyContent: 'center',
      padding: normalizeWidth(10),
    },
    fallbackText: { color: colors.Text.Primary },
    carListHeader: { gap: normalizeHeight(3), paddingHorizontal: normalizeWidth(10) },
    carListLocationBody: { gap: 2 },
    carListLocationText: location,
    carListLocationLabel: { ...location, fontWeight: '800' },
    row: { flexDirection: 'row', alignItems: 'center' },
    verifyFailure: {
      width: '100%',
      gap: 6,
      padding: 8,
      borderWidth: 1,
      borderLeftWidth: 3,
      borderRadius: 4,
      borderColor: colors.Danger,
      backgroundColor: colors.AlertBackground,
    },
    verifyFailureText: { flex: 1, fontSize: 14, lineHeight: 20, color: colors.Danger },
    carListBody: { position: 'relative' },
    carListContent: { alignItems: 'stretch' },
    carListItem: { marginHorizontal: normalizeWidth(10), marginVertical: normalizeHeight(10) },
  });
});
export default carListStyles;
