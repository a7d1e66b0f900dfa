/*
 * Supplies the parts of the tour's filter step: a still copy of the tabs and filter chips, and the
 * card that explains them. The tour places the copy directly below the header and the card below
 * the copy. Both take their labels from the same lists, so the names in the card match those in
 * the strip.
 */
import { Animated, StyleSheet, Text, View } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { type Turn, useTurns } from './animations';
import { Card, type StepHandler } from './Card';

/**
 * A function, so the texts are looked up during a render and not while the module loads.
 */
const texts = () => globalThis.iLn.ListingResources;
/**
 * The order sets both the order of the chips and the order in which the card highlights them. The
 * labels are also the keys, so no two may be equal.
 */
const filters = () => [texts().Stops, texts().Airline, texts().Time, texts().Price];
/**
 * The first tab is the one drawn as selected.
 */
const tabs = () => [texts().Recommended, texts().Cheapest, texts().AlternateDatesAirports];
const TURN: Turn = { held: 700, fade: 200 };

/** Copy of the tabs and filter chips, because the originals are under the dark overlay. */
export const FilterPlaceholder = ({ top }: { top: number }) => {
  // The strip takes no presses and is hidden from screen readers, as it only pictures the
  // controls.
  const colors = useColors();
  return (
    <View style={[styles.strip, { top }]} aria-hidden>
      <View style={styles.tabs}>
        {tabs().map((tab, index) => (
          <View key={tab} style={[styles.tab, index === 0 && styles.current]}>
            <Text style={[styles.text, index === 0 && { color: colors.link }]} numberOfLines={1}>
              {tab}
            </Text>
            <Text style={styles.text}>{texts().TourPrice}</Text>
          </View>
        ))}
      </View>
      <View style={styles.chips}>
        <Text style={styles.bold}>{texts().FilterBy}</Text>
        {filters().map((filter) => (
          <Text key={filter} style={styles.chip}>
            {filter}
          </Text>
        ))}
      </View>
    </View>
  );
};

/** Highlights one filter after the other. */
function FilterSample() {
  // One turn for each filter, so the opacities and the options below line up by index. The
  // coloured layer comes before the label and is therefore painted behind it.
  const turns = useTurns(filters().map(() => TURN));
  return (
    <View style={styles.sample}>
      {filters().map((filter, index) => (
        <View key={filter} style={styles.option}>
          <Animated.View style={[StyleSheet.absoluteFill, styles.chosen, { opacity: turns[index] }]} />
          <Text style={styles.bold}>{filter}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The last step has a single button and no way to skip, since going on already ends the tour. The
 * 2 has to equal LAST in the tour, which logs this press separately.
 */
export const FilterCoachmark = ({ nextClicked }: { nextClicked: StepHandler }) => (
  <Card
    title={texts().TourFilterTitle}
    text={texts().TourFilterText}
    controls={[{ text: texts().TourShowResults, testID: 'nextClick2', onPress: () => nextClicked(2) }]}
  >
    <FilterSample />
  </Card>
);

/**
 * The strip's height of 100 is made up of 50 for the tabs and 50 for the chips. The tour starts
 * its overlay 100 below the header, so a change here has to be made in PLACEHOLDER too.
 */
const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 100,
    backgroundColor: '#e6e6e6',
    overflow: 'hidden',
  },
  tabs: { flexDirection: 'row', height: 50, backgroundColor: 'white' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
  current: { borderBottomWidth: 3, borderBottomColor: '#006EE3' },
  text: { fontSize: 12, color: '#313541' },
  bold: { fontSize: 13, fontWeight: 'bold', color: '#313541' },
  chips: { flexDirection: 'row', alignItems: 'center', height: 50, paddingHorizontal: 12, gap: 8 },
  chip: {
    fontSize: 13,
    color: '#313541',
    backgroundColor: 'white',
    borderRadius: 15,
    paddingHorizontal: 12,
    paddingVertical: 6,
  },
  sample: { backgroundColor: 'white', borderRadius: 8, padding: 12, gap: 8 },
  option: {
    minHeight: 34,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#eef1f7',
    overflow: 'hidden',
  },
  chosen: { backgroundColor: '#b9d8fb' },
});
