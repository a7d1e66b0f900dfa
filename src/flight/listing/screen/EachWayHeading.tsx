import { StyleSheet, Text, View } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import { PressArea } from '../../../common/ui/PressArea';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { Drawing } from './headerDrawings';

type HeadingProps = { isDepartSelected: boolean; isEnhanced: boolean; resetEachWay(): void };

/** Heading for the flight that was chosen first, with a link to undo that choice. */
export function EachWayHeading({ isDepartSelected, isEnhanced, resetEachWay }: HeadingProps) {
  const { text, card, link } = useColors();
  const texts = globalThis.iLn.ListingResources;
  const change = () => {
    logEvent(
      isDepartSelected ? analyticsEvents.eachwaydepartunselect : analyticsEvents.eachwayreturnunselect,
    );
    resetEachWay();
  };
  return (
    <View style={[styles.row, { backgroundColor: card }]}>
      {isEnhanced && <Drawing name={isDepartSelected ? 'depart' : 'arrive'} color={text} />}
      <Text style={[styles.title, isEnhanced && styles.large, { color: text }]} accessibilityRole="header">
        {isDepartSelected ? texts.DepartingFlight : texts.ReturnFlight}
      </Text>
      <PressArea style={styles.change} onPress={change}>
        <Text style={[styles.link, { color: link }]}>{texts.Change}</Text>
      </PressArea>
    </View>
  );
}

/** Asks the traveller to choose the other flight of the round trip. */
export function EachWayPrompt({ isDepartSelected }: { isDepartSelected: boolean }) {
  const { text } = useColors();
  const texts = globalThis.iLn.ListingResources;
  return (
    <View style={styles.row}>
      <Drawing name={isDepartSelected ? 'arrive' : 'depart'} color={text} />
      <Text style={[styles.title, styles.large, { color: text }]} accessibilityRole="header">
        {isDepartSelected ? texts.SelectReturnFlight : texts.SelectDepartureFlight}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingLeft: 12, gap: 6 },
  title: { flex: 1, fontSize: 16, fontWeight: 'bold' },
  large: { fontSize: 18 },
  change: { minHeight: 44, paddingHorizontal: 12, justifyContent: 'center' },
  link: { fontSize: 14, textDecorationLine: 'underline' },
});
