import { StyleSheet, Text, View } from 'react-native';
import { PressArea } from '../../common/ui/PressArea';
import { logEvent } from '../../search/events/adapter';
import type { TripType as FlightTripType } from '../../search/form/flightForm';
import { searchWidgetStyles, widgetCommonStyles } from '../../search/styles';

type SegmentedTabsProps = {
  values?: readonly string[];
  selectedIndex: number;
  /** Gives the press handler of a tab. */
  onTabPress(index: number): () => void;
};

/** A row of choices on a dark ground. */
export function SegmentedTabs({ values = [], selectedIndex, onTabPress }: SegmentedTabsProps) {
  return (
    <View role="tablist" style={widgetCommonStyles.flexRow}>
      {values.map((value, index) => {
        const isSelected = index === selectedIndex;
        return (
          <PressArea
            key={value}
            onPress={onTabPress(index)}
            role="tab"
            aria-selected={isSelected}
            style={styles.area}
          >
            <View style={[searchWidgetStyles.tripTypeTabStyle, styles.tab, isSelected && styles.selected]}>
              <Text
                numberOfLines={1}
                adjustsFontSizeToFit
                style={[styles.text, isSelected && widgetCommonStyles.textBold]}
              >
                {value}
              </Text>
            </View>
          </PressArea>
        );
      })}
    </View>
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
  tab: { paddingHorizontal: 4, borderWidth: 1, borderColor: '#fff4', backgroundColor: '#fff0' },
  selected: { backgroundColor: '#fff3' },
  text: { color: 'white', textAlign: 'center', fontSize: 14 },
});
