import { StyleSheet } from 'react-native';
import { themed } from '../../../common/ui/colors';

export const travellerStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      paddingHorizontal: 16,
      paddingTop: 8,
      paddingBottom: 12,
      borderRadius: 8,
      backgroundColor: colors.card,
    },
    fields: { gap: 16 },
    groupTitle: { fontSize: 16, fontWeight: 'bold', color: colors.text },
    caption: { fontSize: 14, fontWeight: 'bold', color: colors.text, marginBottom: 6 },
    text: { fontSize: 14, lineHeight: 20, color: colors.text },
    small: { fontSize: 12, lineHeight: 17, color: colors.textFaint },
    link: { fontSize: 14, color: colors.link },
    outlined: {
      minHeight: 44,
      borderWidth: 1,
      borderRadius: 8,
      borderColor: colors.link,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 12,
    },
    outlinedText: { fontSize: 14, fontWeight: 'bold', textAlign: 'center', color: colors.link },
    filled: {
      minHeight: 44,
      borderRadius: 8,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 12,
      backgroundColor: colors.accent,
    },
    filledText: { fontSize: 14, fontWeight: 'bold', textAlign: 'center', color: colors.onAccent },
  }),
);
