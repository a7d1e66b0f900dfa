import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { withColon } from '../../../common/text/withColon';
import { GradientBox } from '../../../common/ui/GradientBox';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { formatUrl } from '../../../kit/addresses/pictureAddresses';
import { getUrls } from '../../../kit/addresses/siteAddresses';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { Button } from '../../../kit/controls/Button';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import type { Destination } from '../../domain/offers/offerRules';

type OpenBrief = (websiteUrlKeyword: string, cityName: string) => void;

type KnowBeforeYouGoProps = {
  knowBeforeYouGoDetails?: Destination | null;
  destinationAirportCode?: string;
  onKnowBeforeYouGoCardPress?: OpenBrief;
  onKnowBeforeYouGoButtonPress?: OpenBrief;
};

/** Picture of the destination, which opens a page with travel information about it. */
export function KnowBeforeYouGo({
  knowBeforeYouGoDetails: place,
  destinationAirportCode,
  ...props
}: KnowBeforeYouGoProps) {
  const styles = knowBeforeYouGoStyles(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  // biome-ignore lint/correctness/useExhaustiveDependencies: logged once, when the card is first shown
  useEffect(() => {
    if (!place) return;
    const values = { destinationAirportCode, cityName: place.cityName };
    logEvent(EventNames.KNOW_BEFORE_YOU_GO_SHOWN, values, values);
  }, []);
  if (!place) return null;

  const { cityName, imageCityCode, websiteUrlKeyword } = place;
  const uri = formatUrl(getUrls().IMAGE_URL.replace('{{imageCityCode}}', () => imageCityCode));
  return (
    <Touchable
      type="OPACITY"
      haptics
      onPress={() => props.onKnowBeforeYouGoCardPress?.(websiteUrlKeyword, cityName)}
      // Not a control for screen readers, because the button inside opens the same page.
      accessible={false}
      tabIndex={-1}
      accessibilityRole="none"
      style={styles.card}
      testID="know-before-you-go"
    >
      <Image source={{ uri }} resizeMode="cover" style={StyleSheet.absoluteFill} aria-hidden />
      <GradientBox
        colors={['rgba(12, 16, 28, 0.92)', 'rgba(12, 16, 28, 0)']}
        locations={[0.1, 1]}
        angle={0}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.row}>
        <View style={styles.words}>
          <ResponsiveText style={styles.city} accessibilityRole="header">
            {cityName}
          </ResponsiveText>
          <ResponsiveText style={styles.invitation}>{texts.KnowBeforeYouGoBannerSubText}</ResponsiveText>
        </View>
        <Button
          type="LIGHT_OUTLINE"
          haptics
          onPress={() => props.onKnowBeforeYouGoButtonPress?.(websiteUrlKeyword, cityName)}
          accessibilityLabel={`${withColon(texts.KnowBeforeYouGoButtonText)} ${cityName}`}
          containerStyle={styles.button}
          testID="know-before-you-go-button"
        >
          {texts.KnowBeforeYouGoButtonText}
        </Button>
      </View>
    </Touchable>
  );
}

export const knowBeforeYouGoStyles = kitThemed((colors) =>
  StyleSheet.create({
    card: {
      width: normalizeWidth(340),
      maxWidth: '100%',
      minHeight: normalizeHeight(228),
      justifyContent: 'flex-end',
      borderRadius: 8,
      overflow: 'hidden',
      backgroundColor: colors.Light,
    },
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'flex-end',
      gap: normalizeWidth(12),
      padding: normalizeWidth(16),
    },
    words: { flexGrow: 1, flexShrink: 1, flexBasis: normalizeWidth(120) },
    city: { fontSize: 22, lineHeight: 28, fontWeight: '700', color: '#FFFFFF' },
    invitation: { fontSize: 13, lineHeight: 18, color: '#FFFFFF' },
    button: { minHeight: 44, paddingHorizontal: normalizeWidth(16) },
  }),
);
