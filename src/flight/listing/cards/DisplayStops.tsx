import { StyleSheet, Text, View } from 'react-native';
import { parameterizedString } from '../../../common/text/placeholders';
import { useColors } from '../../../common/ui/colors';
import { isDarkSkin } from '../../ui/skins/airSkin';
import { listingStyles } from './listingStyles';
import { ONLY_TIME_WINDOWS } from './opaqueFares';

type DisplayStopsProps = { isOpaque: boolean; contractOpaqueType: number; stopsCount?: number };

export function stopText(stopsCount: number): string {
  const { NonStop, OneStop, Stops } = globalThis.iLn.ListingResources;
  if (stopsCount === 0) return NonStop;
  return stopsCount === 1 ? OneStop : `${stopsCount} ${Stops.toLowerCase()}`;
}

/** For a fare that hides its times, shows only the maximum number of stops. */
export function DisplayStops({ isOpaque, contractOpaqueType, stopsCount }: DisplayStopsProps) {
  const { text: ink, textNote } = useColors();
  const texts = globalThis.iLn.ListingResources;
  const scaling = Boolean(globalThis.allowAppFontScaling);
  if (stopsCount === undefined) return null;
  const isVague = contractOpaqueType === ONLY_TIME_WINDOWS;
  const isApproximate = isOpaque && isVague;
  const text = isApproximate ? parameterizedString(texts.UpToStops, stopsCount || 1) : stopText(stopsCount);
  const look = isVague
    ? [listingStyles.contractNonStop, styles.vague, { color: textNote }]
    : [listingStyles.contractNonStop, styles.exact, { color: ink }];

  if (stopsCount === 0 || isApproximate) {
    return (
      <Text style={look} allowFontScaling={scaling}>
        {` ${isVague ? `${texts.Approximately} ` : ''}${text}`}
      </Text>
    );
  }
  const dot = [listingStyles.contractStopCircle, styles.dot, isDarkSkin() && styles.pale];
  return (
    <View>
      <Text style={look} allowFontScaling={scaling}>
        {text}
      </Text>
      <View style={styles.dots} aria-hidden>
        {Array.from({ length: stopsCount }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: all dots are identical
          <View key={`stop${index + 1}`} style={dot} />
        ))}
      </View>
    </View>
  );
}

export default DisplayStops;

const styles = StyleSheet.create({
  exact: { fontSize: 12 },
  vague: { fontSize: 14 },
  dots: { flexDirection: 'row', justifyContent: 'center', marginTop: 6 },
  dot: { width: 5, height: 5, borderRadius: 3, marginHorizontal: 2, backgroundColor: '#49494B' },
  pale: { backgroundColor: '#b5b5b8' },
});
