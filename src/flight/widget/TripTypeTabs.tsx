import { StyleSheet, Text, View } from 'react-native';
import { Choices } from '../../common/ui/Choices';
import { logEvent } from '../../search/events/adapter';
import type { TripType as FlightTripType } from '../../search/form/flightForm';
import { searchWidgetStyles } from '../../search/styles/searchWidgetStyles';
import { widgetCommonStyles } from '../../search/styles/widgetCommonStyles';

type SegmentedTabsProps = {
  /** What is being chosen. */
  label: string;
  values?: readonly string[];
  selectedIndex: number;
  /** Gives the press handler of a tab. */
  onTabPress(index: number): () => void;
};

/** A row of choices on a dark ground. */
export function SegmentedTabs({ label, values = [], selectedIndex, onTabPress }: SegmentedTabsProps) {
  return (
    <Choices
      kind="tab"
      label={label}
      choices={values.map((text, index) => ({ value: index, label: text }))}
      value={selectedIndex}
      onChange={(index) => onTabPress(index)()}
      style={widgetCommonStyles.flexRow}
      choiceStyle={() => styles.area}
      draw={(choice, isSelected) => (
        <View style={[searchWidgetStyles.tripTypeTabStyle, styles.tab, isSelected && styles.selected]}>
          <Text style={[styles.text, isSelected && widgetCommonStyles.textBold]}>{choice.label}</Text>
        </View>
      )}
    />
  );
}

const types: readonly FlightTripType[] = ['ONEWAYTRIP', 'ROUNDTRIP', 'MULTICITY'];
const ROUND_TRIP = 1;

type TripTypeProps = { tripType: FlightTripType; updateTripType(tripType: FlightTripType): void };

export function TripType({ tripType, updateTripType }: TripTypeProps) {
  const texts = globalThis.iLn?.WidgetResources;
  const position = types.indexOf(tripType);
  const press = (index: number) => () => {
    const chosen = types[index]!;
    logEvent({ Category: 'flightwidget', Action: `${chosen}_flightTAB_clicked` });
    updateTripType(chosen);
  };
  return (
    <View style={styles.block}>
      <SegmentedTabs
        label={texts?.KindOfTrip ?? ''}
        values={texts && [texts.OneWay, texts.RoundTrip, texts.MultiCity]}
        selectedIndex={position < 0 ? ROUND_TRIP : position}
        onTabPress={press}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginHorizontal: 8, marginBottom: 18 },
  area: { flex: 1, paddingHorizontal: 4, paddingVertical: 2 },
  tab: { flexGrow: 1, padding: 4, borderWidth: 1, borderColor: '#fff4', backgroundColor: '#fff0' },
  selected: { backgroundColor: '#fff3' },
  text: { color: 'white', textAlign: 'center', fontSize: 14 },
});
