import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { askVariation } from '../../../../common/askExperiment';
import { parameterizedString } from '../../../../common/text/placeholders';
import { themed, useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { Sheet } from '../../../../common/ui/Sheet';
import { PromoPicture } from '../../../listing/notices/PromoPicture';
import { ENGLISH, fillDates, textsIn } from '../../../listing/notices/promoContent';
import { type Coupon, CouponOffer } from './couponOffer';

type CopiedPromoCodeProps = {
  couponsAvailable: readonly Coupon[];
  applyCodeClicked: (code: string, isCopied: boolean) => void;
};

/** Offers to apply the code that the traveller copied on the results page. */
export function CopiedPromoCode({ couponsAvailable, applyCodeClicked }: CopiedPromoCodeProps) {
  const styles = sheet(useColors());
  const [coupon] = useState(() => {
    const copied = globalThis.copiedCode?.toUpperCase();
    return couponsAvailable.find(({ code }) => code.toUpperCase() === copied);
  });
  const [isOffered, setOffered] = useState(false);
  const [areTermsOpen, setTermsOpen] = useState(false);
  useEffect(() => {
    if (!coupon) return;
    void askVariation('apply_copied_code', 'control').then((answer) => setOffered(answer === 'variation'));
  }, [coupon]);
  if (!coupon || !isOffered) return null;
  const texts = globalThis.iLn.PaymentResources;

  return (
    <View testID="copied-code">
      <View style={styles.banner}>
        <View style={styles.row}>
          <PromoPicture size={32} />
          <View style={styles.words}>
            <CouponOffer coupon={coupon} style={styles.text} hasLimit />
          </View>
        </View>
        <PressArea
          style={styles.button}
          onPress={() => applyCodeClicked(coupon.code, true)}
          accessibilityLabel={texts.ApplyCode}
        >
          <Text style={styles.buttonText}>{parameterizedString(texts.ApplyCodeNamed, coupon.code)}</Text>
        </PressArea>
        <PressArea
          role="link"
          style={styles.terms}
          onPress={() => setTermsOpen(true)}
          accessibilityLabel={texts.LearnMoreLower}
        >
          <Text style={styles.small}>
            * <Text style={styles.underlined}>{texts.LearnMoreLower}</Text>
          </Text>
        </PressArea>
      </View>
      <View style={styles.pointer} />
      {areTermsOpen && (
        <Sheet
          place="screen"
          title={texts.LearnMoreOfCode}
          onRequestClose={() => setTermsOpen(false)}
          edges={['top', 'bottom']}
        >
          <ScrollView contentContainerStyle={styles.page}>
            <Text style={styles.text}>{fillDates(textsIn(coupon.content, ENGLISH)?.learnMore)}</Text>
          </ScrollView>
        </Sheet>
      )}
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    banner: { padding: 12, paddingBottom: 0, borderWidth: 1, borderRadius: 8, borderColor: colors.link },
    row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
    words: { flex: 1 },
    text: { fontSize: 14, lineHeight: 22, color: colors.text },
    button: {
      minHeight: 44,
      marginTop: 8,
      paddingHorizontal: 12,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 8,
      borderColor: colors.link,
    },
    buttonText: { fontSize: 15, fontWeight: 'bold', color: colors.link },
    terms: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
    small: { fontSize: 12, color: colors.textFaint },
    underlined: { textDecorationLine: 'underline' },
    /** Arrow that points to the field below. */
    pointer: {
      alignSelf: 'flex-start',
      marginLeft: 24,
      marginBottom: 4,
      borderLeftWidth: 8,
      borderRightWidth: 8,
      borderTopWidth: 8,
      borderLeftColor: 'transparent',
      borderRightColor: 'transparent',
      borderTopColor: colors.link,
    },
    page: { padding: 16 },
  }),
);
