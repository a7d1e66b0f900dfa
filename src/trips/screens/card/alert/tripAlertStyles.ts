import { StyleSheet } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { modalSettings } from '../../../../kit/sheets/modalSettings';
import { kitThemed } from '../../../../kit/theme/look';
import { getTheme } from '../../../../kit/theme/theme';

const sheet = kitThemed((colors) => {
  const text = { fontSize: 12, lineHeight: 16, fontWeight: '400' } as const;
  return StyleSheet.create({
    wrapper: { width: '100%', backgroundColor: '#FFEDE5' },
    touchable: { width: '100%' },
    root: { flexDirection: 'row', alignItems: 'center', paddingRight: normalizeWidth(8) },
    row: { flexDirection: 'row', alignItems: 'center' },
    head: { marginLeft: normalizeWidth(6) },
    body: { flex: 1, flexDirection: 'row', alignItems: 'center' },
    tail: { marginLeft: normalizeWidth(8) },
    icon: { marginHorizontal: normalizeWidth(2) },
    alertText: { ...text, flexShrink: 1, color: colors.Text.Alert },
    alertTextLink: { ...text, color: colors.Primary, textDecorationLine: 'underline' },
    infoIcon: { padding: normalize(6), borderRadius: normalize(20) },
    // Sheet with the explanation that the info icon opens.
    infoModal: { height: 'auto', maxHeight: modalSettings.HEIGHT },
    infoModalBody: { alignItems: 'center', gap: normalizeHeight(12), padding: normalize(20) },
    alertIcon: {
      padding: normalize(12),
      borderRadius: normalize(40),
      backgroundColor: colors.AlertBackground,
    },
    infoTitle: { fontSize: 16, lineHeight: 20, fontWeight: 'bold', textAlign: 'center' },
    infoText: { fontSize: 14, lineHeight: 20, fontWeight: '400', textAlign: 'center' },
  });
});

/** Styles of the strip with a trip's status, in the lists and on the booking's own card. */
export const tripAlertStyles = () => sheet(getTheme().Colors);

const chips = kitThemed((colors) =>
  StyleSheet.create({
    ...sheet(colors),
    wrapper: {
      alignSelf: 'flex-start',
      maxWidth: '100%',
      borderRadius: 4,
      overflow: 'hidden',
      backgroundColor: '#FFEDE5',
    },
    head: { marginLeft: normalizeWidth(4) },
  }),
);

/** Like `tripAlertStyles`, for a chip that is only as wide as its text. */
export const tripAlertV3Styles = () => chips(getTheme().Colors);
