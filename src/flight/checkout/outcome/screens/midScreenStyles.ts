import { StyleSheet } from 'react-native';
import { actionText, themed } from '../../../../common/ui/colors';

export const midScreenStyles = themed((colors) => {
  const button = {
    minHeight: 48,
    borderRadius: 6,
    paddingHorizontal: 12,
    paddingVertical: 8,
    alignItems: 'center',
    justifyContent: 'center',
  } as const;
  return StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.page, overflow: 'hidden' },
    fill: { flex: 1, backgroundColor: colors.page },
    body: { padding: 16, gap: 12 },
    photographed: { backgroundColor: colors.card },
    drawing: { alignItems: 'center' },
    text: { fontSize: 14, lineHeight: 20, color: colors.text },
    centred: { textAlign: 'center' },
    soft: { fontSize: 14, lineHeight: 20, color: colors.textSoft, textAlign: 'center' },
    bold: { fontWeight: 'bold' },
    link: { fontSize: 14, lineHeight: 20, color: colors.link, textDecorationLine: 'underline' },
    linkArea: { minHeight: 44, justifyContent: 'center' },
    action: { ...button, backgroundColor: colors.action },
    actionText: { ...actionText, color: colors.onAction },
    secondary: { ...button, borderWidth: 1, borderColor: colors.link, backgroundColor: colors.card },
    secondaryText: { fontSize: 16, fontWeight: 'bold', color: colors.link, textAlign: 'center' },
    rule: { height: 1, backgroundColor: colors.border },
  });
});
