import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../../common/ui/colors';
import { PressArea } from '../../../common/ui/PressArea';
import { useIsCrowded } from '../../../common/ui/useIsCrowded';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { useAppDispatch } from '../../store/hooks';
import type { ListingTab } from '../../store/listing/results';
import { Currency } from '../../ui/Currency';
import { Drawing } from '../../ui/fareDrawings';
import { logAndShowFailure } from '../../ui/showFailure';
import { changeTab } from '../list/tabs';
import { Info, InfoText } from './Info';

type AltNearbyBannerProps = {
  selectedTab?: string;
  flexiTabExist?: ListingTab | null;
  flexiBannerIndex?: number;
  /** Toggles whether the results for other dates and airports were requested here. */
  toggleAltNearby?: () => void;
};

const OTHER_FARES = 'flexifare';

/** Offers the lower prices of other dates and nearby airports. Above those results, offers the way back. */
export function AltNearbyBanner(props: AltNearbyBannerProps) {
  const { selectedTab, flexiTabExist, flexiBannerIndex, toggleAltNearby } = props;
  const dispatch = useAppDispatch();
  const colors = useColors();
  const styles = sheet(colors);
  const isCrowded = useIsCrowded();
  const isOtherFaresTab = selectedTab === OTHER_FARES;
  const isShown = flexiBannerIndex !== undefined && Boolean(flexiTabExist);
  // biome-ignore lint/correctness/useExhaustiveDependencies: logged once, when the banner appears
  useEffect(() => {
    if (isShown && !isOtherFaresTab) logEvent({ ...analyticsEvents.altNearbyBannerVisible });
  }, []);
  if (!isShown || !flexiTabExist) return null;

  const change = () => {
    toggleAltNearby?.();
    const showTabError = logAndShowFailure('Failed to change the tab');
    dispatch(changeTab(isOtherFaresTab ? 'recommender' : OTHER_FARES)).catch((error: unknown) => {
      toggleAltNearby?.();
      showTabError(error);
    });
    logEvent({
      ...(isOtherFaresTab ? analyticsEvents.clickUndoAltNearby : analyticsEvents.clickShowAltNearby),
    });
  };
  const texts = globalThis.iLn.ListingResources;
  return (
    <View style={[styles.banner, isCrowded && styles.wrapped]}>
      <View style={styles.picture}>
        <Drawing name="clock" size={32} color={colors.link} />
      </View>
      <View style={[styles.words, isCrowded && styles.wideWords]}>
        {isOtherFaresTab ? (
          <Text style={styles.text} allowFontScaling={false}>
            {texts.ResultsIncludeOthers}
          </Text>
        ) : (
          <>
            <View style={styles.title}>
              <Text style={[styles.text, styles.bold]} allowFontScaling={false}>
                {texts.LowerPriceOptions}
              </Text>
              <Info>
                <InfoText>{texts.OthersMaySave}</InfoText>
              </Info>
            </View>
            <Text style={styles.text} allowFontScaling={false}>
              {texts.OthersFound}
            </Text>
          </>
        )}
      </View>
      <View style={styles.action}>
        {!isOtherFaresTab && (
          <View style={styles.price}>
            <Text style={styles.text}>{`${texts.PriceFrom} `}</Text>
            <Currency
              amount={flexiTabExist.MinPrice}
              currencySize={14}
              currencyBold
              currencyColor={colors.text}
            />
          </View>
        )}
        <PressArea
          onPress={change}
          style={styles.button}
          testID={isOtherFaresTab ? 'bannercta' : 'flexibannerShowAll'}
        >
          <Text style={styles.link}>{isOtherFaresTab ? texts.Undo : texts.ShowAll}</Text>
        </PressArea>
      </View>
    </View>
  );
}

export default AltNearbyBanner;

const sheet = themed((colors) =>
  StyleSheet.create({
    banner: {
      flexDirection: 'row',
      alignItems: 'center',
      marginHorizontal: 8,
      marginVertical: 6,
      paddingVertical: 12,
      paddingRight: 12,
      borderLeftWidth: 4,
      borderLeftColor: colors.link,
      borderRadius: 8,
      backgroundColor: colors.card,
    },
    // Large text leaves no room for the words beside the price, so the price moves below them.
    wrapped: { flexWrap: 'wrap', justifyContent: 'flex-end', rowGap: 8 },
    picture: { width: '16%', alignItems: 'center' },
    words: { flex: 1, paddingRight: 8 },
    wideWords: { flexBasis: '75%' },
    title: { flexDirection: 'row', alignItems: 'center' },
    text: { fontSize: 12, lineHeight: 17, color: colors.text },
    bold: { fontWeight: 'bold' },
    link: { fontWeight: 'bold', color: colors.link },
    action: { alignItems: 'flex-end', gap: 6 },
    price: { flexDirection: 'row', alignItems: 'baseline' },
    button: {
      minHeight: 44,
      minWidth: 80,
      paddingHorizontal: 12,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: colors.link,
      borderRadius: 4,
    },
  }),
);
