import { StyleSheet } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { kitThemed } from '../../../../kit/theme/look';

export const boardingPassDetailsStyles = kitThemed((colors) => {
  const { Text, Border, Primary } = colors;
  return StyleSheet.create({
    root: { gap: normalizeHeight(10) },
    reference: { fontSize: 14, color: Text.Primary },
    strong: { fontWeight: '700', color: Text.Primary },
    airline: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(4) },
    logo: { width: normalizeWidth(47), height: normalizeHeight(43) },
    carrier: { flex: 1, fontSize: 12, fontWeight: 'bold', color: Text.Primary },
    people: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(24) },
    passenger: {
      flex: 1,
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(8),
      paddingVertical: normalizeHeight(6),
      paddingHorizontal: normalizeWidth(12),
      borderWidth: 1,
      borderRadius: 8,
      borderColor: Border,
    },
    passengerTexts: { flex: 1 },
    name: { fontSize: 14, fontWeight: 'bold', color: Text.Primary },
    seat: { alignItems: 'flex-end' },
    label: { fontSize: 12, color: Text.Secondary },
    value: { fontSize: 13, fontWeight: '600', color: Text.Primary },
    times: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
    wide: { flexBasis: '50%' },
    time: { flex: 1, alignItems: 'center', gap: normalizeHeight(2) },
    // Scanners need a dark code on a white background, whatever the theme.
    code: {
      width: '100%',
      minHeight: normalizeHeight(90),
      alignItems: 'center',
      justifyContent: 'center',
      padding: normalize(12),
      backgroundColor: '#FFFFFF',
    },
    emptyCode: { minHeight: normalize(220), gap: normalizeHeight(4), backgroundColor: '#F0F0F0' },
    codeImage: { width: '100%', maxWidth: Math.max(220, normalize(240)) },
    retry: { minHeight: 44 },
    codeText: { fontSize: 14, color: '#313541' },
    buttons: { flexDirection: 'row', gap: normalizeWidth(12) },
    button: { flex: 1, minHeight: 44 },
    wallet: {
      height: Math.max(44, normalizeHeight(44)),
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: normalizeWidth(8),
      borderRadius: 8,
    },
    badge: { width: normalize(44), height: normalize(44) },
    walletText: { fontSize: 14, fontWeight: '600', color: Primary },
    walletLoader: { width: normalize(24), height: normalize(24) },
  });
});
