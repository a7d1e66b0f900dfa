import { StyleSheet } from 'react-native';
import { themed } from '../../../../common/ui/colors';

export const paymentOptionStyles = themed((colors) => {
  const panel = { paddingBottom: 16, gap: 12 } as const;
  const learnMore = { width: '100%', backgroundColor: 'transparent' } as const;
  const note = { fontSize: 12, lineHeight: 16, color: colors.textSoft } as const;
  return StyleSheet.create({
    block: { backgroundColor: colors.card, paddingHorizontal: 12, paddingBottom: 12 },
    /** Has a background of its own, because links are unreadable on that of the page. */
    terms: { backgroundColor: colors.card, padding: 12, gap: 12 },
    seals: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 16,
      minHeight: 44,
    },
    seal: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
    sealText: { fontSize: 12, fontWeight: 'bold', color: colors.textSoft },
    divider: { width: 1, height: 12, backgroundColor: colors.border },

    head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, paddingVertical: 12 },
    headTitle: { flexGrow: 1, fontSize: 16, fontWeight: 'bold', color: colors.text },
    headerTextNew: { fontSize: 12, fontWeight: 'bold', color: colors.success },
    secured: { flexDirection: 'row', alignItems: 'center', gap: 4 },

    paymentOptionHead: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      minHeight: 52,
      borderTopWidth: 1,
      borderTopColor: colors.border,
    },
    radioButtonLabel: { flexShrink: 1, flexGrow: 1, fontSize: 14, color: colors.text },
    venmotooltipBg: {
      fontSize: 11,
      fontWeight: 'bold',
      paddingHorizontal: 6,
      paddingVertical: 2,
      borderRadius: 4,
      overflow: 'hidden',
      backgroundColor: '#ff9600',
      // White text is unreadable on this orange.
      color: '#241500',
    },

    /** The logos are designed for a white background. */
    logo: {
      paddingHorizontal: 4,
      paddingVertical: 2,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: colors.border,
      backgroundColor: '#fff',
    },

    cardContainer: panel,
    affirmContainer: panel,
    payBrightContainer: panel,
    paypalContainer: panel,
    affirmProvideBillingAddressMsg: note,
    patBrightProvideBillingAddressMsg: note,
    affirmLearnMoreLink: { ...learnMore, height: 40 },
    affirmLearnMoreLinkV2: { ...learnMore, height: 62 },
    payBrightLearnMoreLink: { ...learnMore, height: 70 },
    payBrightLearnMoreLinkV2: { ...learnMore, height: 50 },

    informationTitle: { fontSize: 16, fontWeight: 'bold', color: colors.text, paddingTop: 8 },
    labelled: { gap: 6 },
    columns: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
    errorLine: { fontSize: 12, lineHeight: 16, color: colors.error },
    errorLineLarge: { fontSize: 14, lineHeight: 20, color: colors.error },
    text: { fontSize: 14, lineHeight: 20, color: colors.text },
    note,
    link: { fontSize: 14, color: colors.link, textDecorationLine: 'underline' },
    linkAtEnd: { alignSelf: 'flex-end', minHeight: 44, justifyContent: 'center' },
    bold: { fontWeight: 'bold' },
    smallLink: { color: colors.link, textDecorationLine: 'underline' },
    infoButton: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    withButton: { flexDirection: 'row', alignItems: 'center' },
    grow: { flex: 1 },
    inLine: { flexDirection: 'row', flexWrap: 'wrap' },
    info: { paddingLeft: 12, paddingVertical: 4, borderRadius: 4, backgroundColor: colors.infoGround },
    tripBlock: { padding: 12, gap: 8 },

    selectedCardNumber: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, padding: 10 },
    selectedCardNumberDD: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      minHeight: 44,
      paddingHorizontal: 10,
    },
    tooltipContainer: {
      maxHeight: 148,
      marginTop: 4,
      borderWidth: 1,
      borderRadius: 6,
      borderColor: colors.border,
      backgroundColor: colors.raised,
    },

    logos: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
    cardsBorder: {
      padding: 2,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: colors.border,
      backgroundColor: '#fff',
    },
    cardsBorderSelected: { borderColor: colors.accent, borderWidth: 2, padding: 1 },

    noCode: { ...note, paddingTop: 16 },
    CVVWidth: { width: 192, paddingLeft: 12, gap: 8 },
    CVVTitle: { fontSize: 14, fontWeight: 'bold', color: colors.text },
    CVVImage: { width: 180, height: 80 },
  });
});
