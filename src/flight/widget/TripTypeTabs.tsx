/*
 * Draws the three trip types as tabs and, on a press, logs the choice before passing it to
 * updateTripType; the selected tab follows the tripType prop alone.
 */
import { StyleSheet, View } from 'react-native';
import { logEvent } from '../../search/events/adapter';
import { SegmentedTabs } from '../../search/fields/SegmentedTabs';
import type { TripType as FlightTripType } from '../../search/form/flightForm';

/**
 * Tabs are matched by index alone, so this order has to agree with that of the labels below and
 * with ROUND_TRIP.
 */
const types: readonly FlightTripType[] = ['ONEWAYTRIP', 'ROUNDTRIP', 'MULTICITY'];
const ROUND_TRIP = 1;

type TripTypeProps = { tripType: FlightTripType; updateTripType(tripType: FlightTripType): void };

export function TripType({ tripType, updateTripType }: TripTypeProps) {
  const texts = globalThis.iLn?.WidgetResources;
  // indexOf gives -1 for an unknown trip type, which then shows as a round trip without changing
  // the form.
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
});
