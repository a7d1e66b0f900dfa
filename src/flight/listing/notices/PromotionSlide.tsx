import { Image, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { CANADIAN_PORTAL, SECOND_BRAND_PORTAL } from '../../../common/tables/portals';
import { parameterizedString } from '../../../common/text/placeholders';
import { useColors } from '../../../common/ui/colors';
import { PressArea } from '../../../common/ui/PressArea';
import { useIsCrowded } from '../../../common/ui/useIsCrowded';
import { logEvent } from '../../analytics/logEvent';
import { useAppSelector } from '../../store/hooks';
import { writePrice } from '../../ui/Currency';
import { CDN_BASE_URL } from '../../ui/cdn';
import type { Promotion, PromotionStyle } from './hostPromotions';
import { PromoPicture } from './PromoPicture';
import { currentCulture, type PromoTexts, textsIn } from './promoContent';

type CopyCode = (code: string, message?: string) => void;

export const textsOfDeal = ({ content }: Promotion): PromoTexts | undefined =>
  textsIn(content, currentCulture());

function subTextClicked(address?: string, pageName?: string, dealName?: string): void {
  logEvent({ Category: 'air_listing', Action: 'dynamic_tnc_clicked', Label: '', Value: { dealName } });
  if (address && pageName) globalThis.openURL?.(address, pageName);
}

const FOOTER = 35;

/** Promotion slide whose texts and styles come from the host. */
export function DealsContainer(props: { promotion: Promotion; look: PromotionStyle; copyCode: CopyCode }) {
  const { promotion, look, copyCode } = props;
  const { width } = useWindowDimensions();
  const { link } = useColors();
  const isCrowded = useIsCrowded();
  const currency = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  const promotionStyles = promotion.jsonStyleObj ?? {};
  const texts = textsOfDeal(promotion) ?? {};
  const [before = '', , after = ''] = (texts.text ?? '').split('##');
  const hasFooter = Boolean(promotion.showFooter && texts.footerContent);
  const { height, ...outer } = look.mainOuterContainerStyle;
  const slideHeight = height + (hasFooter ? FOOTER : 0);
  return (
    <View
      style={[
        outer,
        { width: look.mainOuterContainerWidth * width },
        isCrowded ? { minHeight: slideHeight } : { height: slideHeight },
      ]}
    >
      <View
        style={[
          look.bannerContainerStyle,
          promotionStyles.mainBannerContainer,
          { width: look.mainBannerContainerWidth * width },
          isCrowded && styles.growing,
        ]}
      >
        {Boolean(promotion.bannerBackgroundImage) && (
          <Image
            source={{ uri: promotion.bannerBackgroundImage }}
            style={StyleSheet.absoluteFill}
            aria-hidden
          />
        )}
        <View style={isCrowded ? styles.filling : styles.offer}>
          <Text role="heading" style={promotionStyles.promoTextView1}>
            {before}
            <Text
              allowFontScaling={false}
              style={[styles.bold, { color: link }, promotionStyles.promoTextDiscount]}
            >
              {`${writePrice(promotion.amount, currency, true)}*`}
            </Text>
            {after}
          </Text>
          {Boolean(texts.subText) && (
            <PressArea
              accessibilityRole="link"
              onPress={() => subTextClicked(texts.subTextClickUrl, texts.urlPageName, texts.dealName)}
              style={promotionStyles.promoTextView2Touchable}
            >
              <Text style={promotionStyles.promoTextView2Text}>{texts.subText}</Text>
            </PressArea>
          )}
        </View>
        <PressArea
          onPress={() => copyCode(promotion.code, texts.thanksmessage)}
          style={[look.copyButtonStyle, !isCrowded && { width: look.copyButtonContainerWidth * width }]}
        >
          <Text style={[styles.copy, promotionStyles.codeCopyBotton]}>{texts.copyButtonText}</Text>
        </PressArea>
      </View>
      {hasFooter && (
        <View style={look.footerContainerStyle}>
          <Text style={promotionStyles.footerContentStyle}>{texts.footerContent}</Text>
        </View>
      )}
    </View>
  );
}

const FIRST_APP_CODE = 'APP10';
const FIRST_APP_AMOUNT = 40;

const TERMS = '/n/Portals/air/dynamic_deals/apptenbanners/tnc_';
const TERMS_OF: Record<number, string> = { [CANADIAN_PORTAL]: 'ca', [SECOND_BRAND_PORTAL]: 'kq' };

function learnMoreOnVariationClicked(): void {
  const page = TERMS_OF[globalThis.PORTAL_ID] ?? 'ztr';
  subTextClicked(
    `${CDN_BASE_URL + TERMS + page}.html`,
    globalThis.iLn.ListingResources.PromoTerms,
    FIRST_APP_CODE,
  );
}

/** Built-in slide for travellers who book in the app for the first time. */
export function DealsContainerVariation({ copyCode }: { copyCode: CopyCode }) {
  const { link } = useColors();
  const currency = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  const texts = globalThis.iLn.ListingResources;
  const [before, after] = texts.FirstAppOffer.split('%s');
  return (
    <View style={styles.fixed}>
      <View style={styles.card}>
        <View style={styles.picture}>
          <PromoPicture size={56} />
        </View>
        <Text role="heading" style={styles.text}>
          {before}
          <Text style={styles.amount} allowFontScaling={false}>
            {`${writePrice(FIRST_APP_AMOUNT, currency, true)}* `}
          </Text>
          {after}
        </Text>
        <PressArea
          onPress={() => copyCode(FIRST_APP_CODE, parameterizedString(texts.UsePromoCode, FIRST_APP_CODE))}
          style={styles.button}
        >
          <Text style={styles.buttonText}>{parameterizedString(texts.CopyCode, FIRST_APP_CODE)}</Text>
        </PressArea>
      </View>
      <PressArea
        accessibilityRole="link"
        onPress={learnMoreOnVariationClicked}
        hitSlop={10}
        style={styles.more}
      >
        <Text style={{ fontSize: 12, color: link }}>
          *<Text style={styles.underlined}>{texts.PromoLearnMore}</Text>
        </Text>
      </PressArea>
    </View>
  );
}

// The card is dark in both skins.
const styles = StyleSheet.create({
  offer: { flexGrow: 1, flexBasis: '70%' },
  filling: { flexGrow: 1 },
  // Grows with large text, whatever height the host sets.
  growing: { flex: -1, flexGrow: 1, gap: 8 },
  copy: { textAlign: 'center' },
  bold: { fontWeight: 'bold' },
  fixed: { marginHorizontal: 8, marginVertical: 6 },
  card: {
    minHeight: 110,
    padding: 14,
    gap: 10,
    justifyContent: 'space-between',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: '#16243b',
  },
  picture: { position: 'absolute', right: 12, bottom: 10 },
  text: { fontSize: 15, lineHeight: 21, fontWeight: 'bold', color: 'white' },
  amount: { fontSize: 17, fontWeight: 'bold', color: '#ffb38a' },
  button: {
    minHeight: 44,
    paddingHorizontal: 16,
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: '#006ee3',
  },
  buttonText: { fontSize: 15, fontWeight: 'bold', color: 'white' },
  more: { minHeight: 28, justifyContent: 'center', alignSelf: 'flex-start' },
  underlined: { textDecorationLine: 'underline' },
});
