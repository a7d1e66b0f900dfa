import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { parameterizedString } from '../../../common/text/placeholders';
import { themed, useColors } from '../../../common/ui/colors';
import { PressArea } from '../../../common/ui/PressArea';
import { useAppSelector } from '../../store/hooks';
import { selectListingPromoCode } from '../../store/listing/listingSelectors';
import { useHostPromotions } from './hostPromotions';
import { OfferLine } from './OfferLine';
import { PromoPicture } from './PromoPicture';
import { ENGLISH, textsIn } from './promoContent';

type PromoCodeMonthlyProps = {
  copyCode: (code: string, message?: string) => void;
  setLearnMore: (isOpen: boolean) => void;
  style?: ViewStyle;
};

const withoutLastPeriod = (text = '') => text.replace(/\.(?=[^.]*$)/, '');
const withMark = (text = '') => (text && !text.endsWith('!') ? `${text}!` : text);

export function PromoCodeMonthly({ copyCode, setLearnMore, style }: PromoCodeMonthlyProps) {
  const { promoCodeDetails } = useAppSelector(selectListingPromoCode);
  const { dynamicPromoTest: isCompact } = useHostPromotions();
  const styles = sheet(useColors());
  const texts = globalThis.iLn.ListingResources;
  if (!promoCodeDetails) return null;
  const { code, amount, content } = promoCodeDetails;
  const { text, thanksmessage, offerExpires } = textsIn(content, ENGLISH) ?? {};
  const copy = () => copyCode(code, [thanksmessage, code].filter(Boolean).join(' '));
  const offer = (
    <View style={styles.row}>
      <PromoPicture size={isCompact ? 32 : 44} />
      <View style={styles.words}>
        <Text role="heading" style={styles.headline} allowFontScaling={false}>
          {withMark(text)}
        </Text>
        {Boolean(amount) && (
          <OfferLine amount={amount} style={styles.text} amountStyle={styles.amount} suffix=" *" />
        )}
      </View>
    </View>
  );
  const foot = (link: string) => (
    <View style={styles.foot}>
      <Text accessibilityRole="link" onPress={() => setLearnMore(true)} style={styles.link}>
        {link}
      </Text>
      <Text style={styles.small}>{withoutLastPeriod(offerExpires)}</Text>
    </View>
  );
  if (isCompact) {
    return (
      <View style={styles.compact}>
        <View style={styles.compactCard}>
          {offer}
          <PressArea
            onPress={copy}
            hitSlop={{ top: 10, bottom: 10, left: 20, right: 20 }}
            style={styles.button}
          >
            <Text style={styles.buttonText}>{parameterizedString(texts.CopyCode, code)}</Text>
          </PressArea>
        </View>
        {foot(`* ${texts.PromoLearnMore}`)}
      </View>
    );
  }
  return (
    <View style={[styles.coupon, style]}>
      {offer}
      <View style={styles.row}>
        <Text style={styles.code}>{code}</Text>
        <PressArea onPress={copy} hitSlop={20} style={[styles.button, styles.copy]}>
          <Text style={styles.buttonText}>{texts.CopyShort}</Text>
        </PressArea>
      </View>
      {foot(`* ${globalThis.iLn.HomeResources.LearnMore}`)}
    </View>
  );
}

export default PromoCodeMonthly;

const sheet = themed((colors) =>
  StyleSheet.create({
    coupon: {
      width: '95%',
      minHeight: 175,
      marginRight: 8,
      padding: 16,
      justifyContent: 'space-between',
      gap: 8,
      borderWidth: 2,
      borderStyle: 'dashed',
      borderColor: colors.link,
      borderRadius: 12,
      backgroundColor: colors.card,
    },
    compact: { height: 150, justifyContent: 'space-between' },
    compactCard: {
      minHeight: 110,
      marginTop: 12,
      padding: 10,
      justifyContent: 'space-between',
      borderRadius: 12,
      backgroundColor: colors.card,
    },
    row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
    words: { flex: 1 },
    headline: { fontSize: 18, lineHeight: 23, fontWeight: 'bold', color: colors.text },
    text: { fontSize: 14, lineHeight: 22, color: colors.text },
    amount: { fontSize: 18, fontWeight: 'bold', color: colors.link },
    code: {
      flex: 11,
      minHeight: 44,
      lineHeight: 42,
      paddingHorizontal: 10,
      borderWidth: 1,
      borderRadius: 8,
      borderColor: colors.border,
      fontSize: 20,
      fontWeight: 'bold',
      color: colors.text,
    },
    button: {
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 8,
      backgroundColor: colors.accent,
    },
    copy: { flex: 5 },
    buttonText: { fontSize: 16, fontWeight: 'bold', color: colors.onAccent },
    foot: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
    link: { fontSize: 12, lineHeight: 24, textDecorationLine: 'underline', color: colors.link },
    small: { flexShrink: 1, fontSize: 12, lineHeight: 24, textAlign: 'right', color: colors.textSoft },
  }),
);
