/*
 * Draws the summary of chosen seats: the route of each flight with a chip per traveller, a button
 * back to the map and a button to the next step. `ChosenSeats` numbers the flights across all
 * trips while it renders and hands each number to `SegmentSeats`. That component picks the
 * travellers to show, and `SeatChip` finds the seat by traveller and flight number. All data comes
 * from the store, and it changes only through `showMap` or the dispatched `manageSteps`.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { needsSeat } from '../../../../common/seats/needsSeat';
import { withColon } from '../../../../common/text/withColon';
import { themed, useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectContract, selectSeatMap, selectTravelers } from '../../../store/payment/paymentSelectors';
import type { Traveler } from '../../../store/payment/records';
import { useSkin } from '../../../ui/skins/airSkin';
import { commonStyles } from '../../../ui/styles/commonStyles';
import { PaymentTabs } from '../../StepTabs';
import { manageSteps } from '../../steps';
import { offersSeats, ReturnFlights } from '../flightsWithSeats';
import { genericName } from '../shownFlight';
import { BackButton } from './SeatHeader';
import type { SeatPage } from './useSeatPage';

/**
 * A function, so that the texts are read while rendering and not when the module loads.
 */
const texts = () => globalThis.iLn.PaymentResources;

/**
 * `segment` is the index of the flight across all trips, and `isOpen` tells whether seats can be
 * chosen on it.
 */
type ChipProps = { traveler: Traveler; segment: number; isOpen: boolean } & Pick<SeatPage, 'showMap'>;

/**
 * The chip has three possible contents, tried in this order: the chosen seat, a note for a flight
 * that is not open, and a link to the map. A chosen seat is therefore shown even if the flight is
 * not open.
 */
function SeatChip({ traveler, segment, isOpen, showMap }: ChipProps) {
  const styles = chosenStyles(useColors());
  const isCrowded = useIsCrowded();
  const chosen = useAppSelector((state) => selectSeatMap(state).selectedSeatMapList);
  // Both parts of the match are needed, as a traveller can have a seat on several flights. The
  // `PaxId` of a seat corresponds to the `Order` of a traveller. Without a stored list the chip
  // counts as empty.
  const seat = chosen
    ?.flatMap(({ SelectedSeats }) => SelectedSeats)
    .find(({ PaxId, SegmentID }) => PaxId === traveler.Order && SegmentID === segment);
  // Missing parts are dropped, so they leave no double spaces. If all are missing, the name is
  // empty and its line is left out below.
  const name = [traveler.FirstName, traveler.MiddleName, traveler.LastName].filter(Boolean).join(' ');
  const content = () => {
    if (seat) {
      // A seat chosen by type shows the name of the type. Without a type or a name for it, the
      // seat number is shown.
      const kind = seat.GenericSeatType ? genericName(seat.GenericSeatType) : undefined;
      return <Text style={styles.seat}>{kind ?? seat.SeatNumber}</Text>;
    }
    if (!isOpen) return <Text style={styles.text}>{`${texts().SeatCheckin}\n${texts().flight}`}</Text>;
    // Several chips can show the same link text, so the spoken label adds the traveller's name to
    // tell them apart.
    return (
      <PressArea
        role="link"
        style={styles.link}
        onPress={() => showMap(segment)}
        accessibilityLabel={`${withColon(texts().Select_Seat)} ${name}`}
      >
        <Text style={styles.linkText}>{texts().Select_Seat}</Text>
      </PressArea>
    );
  };
  return (
    <View
      style={[
        styles.chip,
        isOpen && !isCrowded ? styles.half : styles.whole,
        seat ? styles.filled : styles.empty,
      ]}
    >
      {content()}
      {isOpen && Boolean(name) && (
        <Text numberOfLines={1} style={styles.text}>
          {name}
        </Text>
      )}
    </View>
  );
}

function SegmentSeats({ segment, showMap }: { segment: number } & Pick<SeatPage, 'showMap'>) {
  const travelers = useAppSelector(selectTravelers);
  const record = useAppSelector((state) =>
    selectSeatMap(state).totalSeatMapSegmentst?.find(({ SegmentId }) => SegmentId === segment),
  );
  // A flight without a record counts as open, so its travellers get the link to the map. For a
  // flight that is not open, the filter below keeps only an `Order` of 0 or none: of travellers 0,
  // 1 and 2, only 0 gets a chip.
  const isOpen = !record || offersSeats(record);
  // If no seats can be chosen, one chip stands for all travellers.
  const shownTravelers = (travelers ?? []).filter(({ Type, Order }) => needsSeat(Type) && (isOpen || !Order));
  return (
    <View style={layout.chips}>
      {shownTravelers.map((traveler) => (
        <SeatChip key={traveler.Order} {...{ traveler, segment, isOpen, showMap }} />
      ))}
    </View>
  );
}

/** Shown instead of the map when the traveller returns to seats chosen earlier. */
export function ChosenSeats({ showMap }: Pick<SeatPage, 'showMap'>) {
  const styles = chosenStyles(useColors());
  const { paymentTabsBackground } = useSkin();
  const dispatch = useAppDispatch();
  const isCrowded = useIsCrowded();
  const trips = useAppSelector(selectContract)?.trips ?? [];
  // Starts at 0 on each render and runs on across the trips. Two flights out and one back get 0, 1
  // and 2. The numbers must match the `SegmentId` of the stored records and seats, or chips would
  // show seats of another flight.
  let segment = 0;
  // The button for changing seats calls `showMap` without an argument, while the link in a chip
  // passes its flight. The arrow function keeps the press event from being taken for a flight
  // number.
  return (
    <>
      <ScrollView contentContainerStyle={layout.content}>
        <BackButton />
        <View style={[layout.tabs, paymentTabsBackground]}>
          <PaymentTabs />
        </View>
        {trips.flatMap((trip, at) =>
          ReturnFlights(trip).map(({ DepartureAirport, ArrivalAirport }, index) => {
            const direction = at ? texts().Return : texts().Depart;
            // Copied before the counter moves on, because the press handlers and children need the
            // number of this flight and not the final count.
            const current = segment++;
            // The line above a block separates trips and not flights, so only the first flight of
            // a later trip gets it.
            return (
              <View
                key={current}
                style={[styles.segment, !isCrowded && layout.row, at > 0 && index === 0 && styles.separated]}
              >
                <View style={!isCrowded && layout.way}>
                  <Text style={styles.bold}>{trip.stops > 0 ? `${direction} ${index + 1}` : direction}</Text>
                  <Text style={styles.text}>{`${DepartureAirport} → ${ArrivalAirport}`}</Text>
                </View>
                <View style={!isCrowded && layout.seats}>
                  <SegmentSeats segment={current} showMap={showMap} />
                </View>
              </View>
            );
          }),
        )}
        <PressArea style={styles.modify} onPress={() => showMap()} testID="modify-seats">
          <Text style={styles.modifyText}>{texts().ModifySeats}</Text>
        </PressArea>
      </ScrollView>
      <SafeAreaView edges={['bottom']} style={styles.foot}>
        <PressArea
          style={styles.leadOn}
          onPress={() => dispatch(manageSteps('seatmap'))}
          testID="continue-button"
        >
          <Text style={commonStyles.button}>{texts().ContinuetoFinalStep}</Text>
        </PressArea>
      </SafeAreaView>
    </>
  );
}

/**
 * `way` and `seats` add up to the full width of a row. On a crowded screen neither applies, and
 * the two blocks stack.
 */
const layout = StyleSheet.create({
  content: { paddingBottom: 24 },
  tabs: { zIndex: 1, marginBottom: 12 },
  row: { flexDirection: 'row' },
  way: { width: '28%', paddingTop: 10 },
  seats: { width: '72%' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});

/**
 * The chip widths are shares of the `chips` row: 46% leaves room for two side by side with their
 * gap, and 92% for one. A dashed border marks a chip with a seat, and the link colour marks one
 * without.
 */
const chosenStyles = themed((colors) =>
  StyleSheet.create({
    segment: { paddingHorizontal: 12, paddingVertical: 8 },
    separated: { borderTopWidth: 1, borderTopColor: colors.border },
    chip: { minHeight: 52, borderWidth: 1, borderRadius: 4, padding: 6, justifyContent: 'center' },
    half: { width: '46%' },
    whole: { width: '92%' },
    filled: { borderStyle: 'dashed', borderColor: colors.controlBorder },
    empty: { borderColor: colors.link },
    seat: { fontSize: 16, fontWeight: 'bold', color: colors.text },
    text: { fontSize: 12, color: colors.textSoft },
    bold: { fontSize: 14, fontWeight: 'bold', color: colors.text },
    link: { minHeight: 30, justifyContent: 'center' },
    linkText: { fontSize: 13, color: colors.link, textDecorationLine: 'underline' },
    modify: {
      minHeight: 44,
      marginHorizontal: 12,
      marginTop: 16,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: colors.link,
      alignItems: 'center',
      justifyContent: 'center',
    },
    modifyText: { fontSize: 16, color: colors.link },
    foot: { backgroundColor: colors.card },
    leadOn: { backgroundColor: colors.action },
  }),
);
