/*
 * Explains the fare alert, the second step of the tour, with a small looping-free sample inside
 * the shared card. Two sets of opacities, one for the pictures and one for the lines, run side by
 * side and decide what is visible in each stack. The buttons report the step's number to the tour,
 * which does the moving on.
 */
import { Animated, Image, StyleSheet, View } from 'react-native';
import { CDN_URL } from '../../../ui/cdn';
import { type Turn, useTurns } from './animations';
import { Card, type StepHandler } from './Card';

type FareAlertCoachmarkProps = {
  nextClicked: StepHandler;
  skipClicked: StepHandler;
  listingNewHeader?: boolean;
};

/**
 * Matched by position with FILES, so a further picture needs an entry here too.
 */
const PICTURES: Turn[] = [
  { held: 3000, fade: 500 },
  { held: 1500, fade: 500 },
];
/**
 * Matched by position with the lines in the component, in the same way.
 */
const TEXTS: Turn[] = [
  { held: 1000, fade: 500 },
  { held: 1000, fade: 500 },
  { held: 1500, fade: 500 },
];
const FILES = [CDN_URL.coachmark.fareAlert1, CDN_URL.coachmark.fareAlert2];

export function FareAlertCoachmark({ nextClicked, skipClicked, listingNewHeader }: FareAlertCoachmarkProps) {
  // The pictures and the lines are timed independently of each other, so changing one table does
  // not shift the other.
  const pictures = useTurns(PICTURES);
  const turns = useTurns(TEXTS);
  const texts = globalThis.iLn.ListingResources;
  // The lines are used as keys and must differ. The address in the middle is a fixed sample and
  // not the traveller's.
  const lines = [texts.TourEnterEmail, 's***@mail.example', texts.TourWeNotify];
  return (
    <Card
      title={texts.TourAlertTitle}
      text={texts.TourAlertText}
      style={[styles.card, listingNewHeader && styles.near]}
      pointerStyle={styles.pointer}
      controls={[
        { text: texts.TourSkip, testID: 'skipClick1', onPress: () => skipClicked(1), isSecondary: true },
        { text: texts.TourNext, testID: 'nextClick1', onPress: () => nextClicked(1) },
      ]}
    >
      <View style={styles.panel}>
        <View style={styles.pictures}>
          {FILES.map((uri, index) => (
            <Animated.View key={uri} style={[styles.picture, { opacity: pictures[index] }]}>
              <Image source={{ uri }} style={styles.size} />
            </Animated.View>
          ))}
        </View>
        <View style={styles.lines}>
          {lines.map((line, index) => (
            <Animated.Text
              key={line}
              style={[styles.line, index === 0 && styles.quiet, { opacity: turns[index] }]}
            >
              {line}
            </Animated.Text>
          ))}
        </View>
      </View>
    </Card>
  );
}

/**
 * Pictures and lines are positioned absolutely, each stack in one spot, so their containers need
 * fixed heights. The card sits at the right with its pointer near the right edge, and the new
 * header brings it closer, with a margin of 3 instead of 16.
 */
const styles = StyleSheet.create({
  card: { alignSelf: 'flex-end' },
  near: { marginTop: 3 },
  pointer: { top: -10, alignSelf: 'auto', right: 6 },
  panel: { backgroundColor: 'white', borderRadius: 8, padding: 12, alignItems: 'center' },
  pictures: { width: 60, height: 61 },
  picture: { position: 'absolute', top: 0, left: 0 },
  size: { width: 60, height: 61 },
  lines: { alignSelf: 'stretch', height: 40, marginTop: 8 },
  line: { position: 'absolute', left: 0, right: 0, textAlign: 'center', fontSize: 14, color: '#313541' },
  quiet: { color: '#51555E' },
});
