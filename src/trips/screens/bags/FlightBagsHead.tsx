import { StyleSheet, View } from 'react-native';
import { withColon } from '../../../common/text/withColon';
import { AirlineLogo } from '../../../common/ui/AirlineLogo';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Touchable } from '../../../kit/controls/Touchable';
import { Fallback } from '../../../kit/pictures/Fallback';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { capitalizeEachWord } from '../../../kit/text/textUtils';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import type { TripFlight } from '../../domain/records/confirmationTrip';
import { BagIcon } from '../kit/tripIcons';
import { LinkIcon } from './bagIcons';

export function AirlineInformation({ flight }: { flight: TripFlight }) {
  const styles = sheet(useKitColors());
  const { Cabin, BrandName } = globalThis.iLn.SelfServeResources;
  const { airlineCode, airlineName, flightClass, brandName } = flight;
  const details = [
    flightClass && `${withColon(Cabin)} ${capitalizeEachWord(flightClass)}`,
    brandName && `${withColon(BrandName)} ${capitalizeEachWord(brandName)}`,
  ].filter(Boolean);
  return (
    <View style={styles.airline} accessible testID="airline-information">
      {Boolean(airlineCode) && <AirlineLogo code={airlineCode!} style={styles.logo} />}
      <View style={styles.words}>
        <ResponsiveText style={styles.name}>{airlineName}</ResponsiveText>
        {details.length > 0 && (
          <ResponsiveText style={styles.details}>{details.join('\u00a0\u00a0\u00a0 ')}</ResponsiveText>
        )}
      </View>
    </View>
  );
}

type PolicyProps = { flight: TripFlight; onViewBaggagePolicy: () => void };

/**
 * Returns the label of the link to the airline's baggage policy. The airline has no name if the flight's record is
 * missing.
 */
const policyOf = ({ airlineName }: TripFlight): string =>
  [airlineName, globalThis.iLn.SelfServeResources.BaggagePolicy].filter(Boolean).join(' ');

export function BaggageInfoHeader({ flight, onViewBaggagePolicy }: PolicyProps) {
  const styles = sheet(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  return (
    <View style={styles.header}>
      <BagIcon height={42} width={40} />
      <ResponsiveText style={styles.heading} accessibilityRole="header">
        {texts.BaggageInfoHeader}
      </ResponsiveText>
      <Touchable
        haptics
        opacity={0}
        onPress={onViewBaggagePolicy}
        accessibilityRole="link"
        accessibilityLabel={policyOf(flight)}
        style={styles.link}
        testID="baggage-policy-link"
      >
        <LinkIcon height={18} width={17} />
      </Touchable>
    </View>
  );
}

/** Shown if nothing is known about the bags of a flight. */
export function BaggageFallback({ flight, onViewBaggagePolicy }: PolicyProps) {
  const styles = sheet(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  return (
    <Fallback
      text={
        <>
          <ResponsiveText style={styles.nothing}>{texts.FallbackForNoBaggage}</ResponsiveText>
          <Touchable haptics onPress={onViewBaggagePolicy} accessibilityRole="link" style={styles.link}>
            <ResponsiveText style={styles.policy}>{policyOf(flight)}</ResponsiveText>
          </Touchable>
        </>
      }
      testID="baggage-fallback"
    />
  );
}

const sheet = kitThemed(({ HighlightBackground, Primary, Text }) =>
  StyleSheet.create({
    airline: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(10),
      paddingHorizontal: normalizeWidth(14),
      paddingVertical: normalizeHeight(10),
      backgroundColor: HighlightBackground,
    },
    logo: { width: normalize(34), height: normalize(34), borderRadius: 2 },
    words: { flex: 1 },
    name: { fontSize: 14, fontWeight: '700', color: Text.SecondaryHeading },
    details: { fontSize: 12, color: Text.TertiaryHeading },
    header: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(8) },
    heading: { flexShrink: 1, fontSize: 16, fontWeight: '700', color: Text.SecondaryHeading },
    link: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    nothing: { fontSize: 14, color: Text.TertiaryHeading, textAlign: 'center' },
    policy: { fontSize: 12, color: Primary, textDecorationLine: 'underline' },
  }),
);
