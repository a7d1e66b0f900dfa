/*
 * Shows a card that steps through the airlines being searched, one logo and name at a time, above
 * a message that names the destination. The airlines arrive as a map from code to name, and the
 * state holds only a position in that map's keys. A timer moves the position on after each render,
 * and the card is redrawn for the new one.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import type { AirlineNames, Criteria } from '../../../store/types';
import { CDN_BASE_URL } from '../../../ui/cdn';
import { useSkin } from '../../../ui/skins/airSkin';

type ImageLoaderProps = { airlineCode?: string; airlineName?: string; message: string };

const STEP_MS = 1000;

/** Returns the city from a name such as "JFK - New York, NY". The code in front is optional. */
export function getDestination({ flights: [first] }: Criteria): string {
  // The part after the first comma, such as a state or an airport, is dropped. Without a name the
  // airport code is used, and without a flight the result is empty.
  const name = first?.destinationAirportName?.split(',')[0];
  if (!name) return first?.destinationAirportCode ?? '';
  // "PAP - Port-au-Prince" is cut after its first hyphen and gives " Port-au-Prince", so the
  // caller has to trim it. Without a hyphen indexOf gives -1, the cut starts at 0 and the whole
  // name stays.
  return name.slice(name.indexOf('-') + 1);
}

export function ImageLoader({ airlineCode, airlineName, message }: ImageLoaderProps) {
  const { textStrong, textSoft } = useColors();
  const { paymentBlock } = useSkin();
  return (
    <View style={[styles.card, paymentBlock]}>
      {Boolean(airlineCode) && (
        <>
          <Image
            source={{ uri: `${CDN_BASE_URL}/n/common/air/3x/${airlineCode}.png?v=${globalThis.CDN_VERSION}` }}
            style={styles.logo}
            resizeMode="contain"
          />
          <Text style={[styles.name, { color: textStrong }]}>{airlineName}</Text>
        </>
      )}
      <Text style={[styles.message, { color: textSoft }]}>{message}</Text>
    </View>
  );
}

export function AirlineAnimation({
  airlines,
  criteria,
}: {
  airlines: AirlineNames;
  criteria?: Criteria | null;
}) {
  const [currentAiline, setCurrentAiline] = useState(0);
  const codes = Object.keys(airlines);
  // The map can shrink between renders, so a position past its end falls back to the first
  // airline.
  const shownIndex = currentAiline < codes.length ? currentAiline : 0;
  // Without a dependency list the effect runs after each render, which replaces the timer. With
  // one airline or none the state stays 0, so nothing is redrawn and the stepping rests until the
  // parent renders again.
  useEffect(() => {
    const timer = setTimeout(
      () => setCurrentAiline(shownIndex + 1 < codes.length ? shownIndex + 1 : 0),
      STEP_MS,
    );
    return () => clearTimeout(timer);
  });

  const text = globalThis.iLn.ListingResources.AnimationMessage5;
  // A function, because a "$" in a name would otherwise be read as a pattern.
  const message = criteria ? text.replace('#destination#', () => getDestination(criteria).trim()) : '';
  // An empty map gives undefined here, and the card then shows the message alone.
  const code = codes[shownIndex];
  return <ImageLoader airlineCode={code} airlineName={code && airlines[code]} message={message} />;
}

export default AirlineAnimation;

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    paddingVertical: 12,
    paddingHorizontal: 16,
    minHeight: 88,
  },
  logo: { width: 30, height: 20 },
  name: { fontSize: 14, marginTop: 8 },
  message: { fontSize: 12, fontWeight: 'bold', textAlign: 'center', marginTop: 4 },
});
