/*
 * Draws the top of the seat screen: a bar with back, title and skip, and a row of tabs for the
 * flights. `segmentTabs` numbers the flights of all trips, and `SegmentTabs` marks the tab whose
 * number equals `currSegment` in the store. A press on a tab only calls `next`, so the store and
 * not this component decides which flight is shown. Going back works on `airHistory` instead.
 */
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Choices } from '../../../../common/ui/Choices';
import { themed, useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { airHistory } from '../../../config/airHistory';
import { useAppSelector } from '../../../store/hooks';
import { selectContract, selectSeatMap } from '../../../store/payment/paymentSelectors';
import type { ContractTrip } from '../../../store/types';
import { ReturnFlights } from '../flightsWithSeats';
import type { SeatPage } from './useSeatPage';

const texts = () => globalThis.iLn.PaymentResources;

/** Maximum number of flights that fit side by side. */
const MOST_IN_ROW = 3;

/** Returns to the travellers step, and not to the payment page that the traveller may have come back from. */
function stepBack() {
  // The entries have to go before the step back. After a return from `/air/book` to the seats, a
  // plain `goBack` would open the payment page again. The paths are compared exactly, so other
  // entries stay.
  airHistory.removeEntries(({ pathname }) => pathname === '/air/seatmap' || pathname === '/air/book');
  airHistory.goBack();
}

/** Left out if the app runs inside the home screen, which has its own back button. */
export function BackButton() {
  const { link } = useColors();
  // The empty view has the size of the button, so the title keeps its place in the bar.
  if (globalThis.isHomeReactNative) return <View style={styles.side} />;
  return (
    <PressArea style={styles.side} onPress={stepBack} accessibilityLabel={texts().BackToPreviousStep}>
      <Svg width={24} height={24} viewBox="0 0 24 24" aria-hidden>
        <Path d="M20 12H5M11 5L4 12L11 19" stroke={link} strokeWidth={2} fill="none" />
      </Svg>
    </PressArea>
  );
}

/**
 * The title takes the space between two sides that are at least 60 wide each, which keeps it close
 * to the middle.
 */
export function TitleBar({ skip }: Pick<SeatPage, 'skip'>) {
  const look = headerStyles(useColors());
  return (
    <View style={look.bar}>
      <BackButton />
      <Text accessibilityRole="header" style={look.title}>
        {texts().Select_Seat}
      </Text>
      <PressArea style={styles.skip} onPress={skip} testID="skip-seats">
        <Text style={look.skipText}>{texts().Skip}</Text>
      </PressArea>
    </View>
  );
}

/**
 * `segment` is the index of the flight across all trips and the value that `next` receives. The
 * number in `label` is only for display and can differ from it.
 */
type SegmentTab = { segment: number; label: string; route: string; isWayBack: boolean };

/** Returns one tab for each flight with seats of its own, across all trips. */
export function segmentTabs(trips: readonly ContractTrip[]): SegmentTab[] {
  // Declared outside the loop over trips, so that the numbers run on from one trip to the next.
  let segment = 0;
  return trips.flatMap((trip, at) => {
    const flights = ReturnFlights(trip);
    // Only the second of exactly two trips is a way back. With one trip, or with three or more,
    // each trip is labelled as a departure.
    const isWayBack = trips.length === 2 && at === 1;
    return flights.map(({ DepartureAirport, ArrivalAirport }, index) => {
      // Two flights out and two back have the indexes 0 to 3, but their labels count 1, 2 and then
      // 1, 2 again. Without a way back the count runs on, so a second trip of two flights after a
      // first of two gets 3 and 4 if a third trip follows. This line must run before `segment++`
      // below, or the number would be one too high.
      const number = isWayBack ? index + 1 : segment + 1;
      const direction = isWayBack ? texts().Return : texts().Depart;
      return {
        segment: segment++,
        label: flights.length > 1 ? `${direction} ${number}` : direction,
        route: `${DepartureAirport} → ${ArrivalAirport}`,
        isWayBack,
      };
    });
  });
}

/**
 * One drawing serves both directions and is mirrored for the way back. It is hidden from screen
 * readers, as the label already names the direction.
 */
const Plane = ({ color, isWayBack }: { color: string; isWayBack: boolean }) => (
  <Svg width={16} height={16} viewBox="0 0 24 24" aria-hidden style={isWayBack && styles.mirrored}>
    <Path d="M2 10l3 3h5l-3 8h3l6-8h4a2 2 0 0 0 0-4h-4l-6-8H7l3 8H6L4 7H2z" fill={color} />
  </Svg>
);

/** Pressing a tab saves the seats of the current flight and opens exactly that tab's flight. */
export function SegmentTabs({ next }: Pick<SeatPage, 'next'>) {
  const colors = useColors();
  const look = headerStyles(colors);
  const contract = useAppSelector(selectContract);
  // Selects just the number, so that other changes to the seat map do not render the tabs again.
  const currSegment = useAppSelector((state) => selectSeatMap(state).currSegment);
  const tabs = segmentTabs(contract?.trips ?? []);
  // Up to three tabs share the width equally. From four on, each keeps its own width of at least
  // 100, and the row can scroll.
  const isWide = tabs.length > MOST_IN_ROW;
  // The spoken label includes the route because short labels can repeat: three trips of one flight
  // each all have the same label. The third argument of `next` sets a tab press apart from the
  // main button in `SeatActions`, which leaves it out.
  return (
    <View style={look.tabBar}>
      <Choices
        kind="tab"
        scrolls
        label={texts().SeatMapFlights}
        choices={tabs.map((tab) => ({
          ...tab,
          value: tab.segment,
          spokenLabel: `${tab.label} ${tab.route}`,
          testID: `segment-${tab.segment}`,
        }))}
        value={currSegment}
        onChange={(segment) => next(segment, false, true)}
        choiceStyle={(isShown) => [look.tab, !isWide && styles.equal, isShown && look.shown]}
        draw={({ label, route, isWayBack }, isShown) => {
          // Worked out once, so that the plane, the label and the route of a tab share one colour.
          const color = isShown ? colors.link : colors.text;
          return (
            <>
              <View style={styles.tabLabel}>
                <Plane color={color} isWayBack={isWayBack} />
                <Text style={[styles.small, { color }]}>{label}</Text>
              </View>
              <Text style={[styles.route, { color }]}>{route}</Text>
              {isShown && (
                <Text style={look.marker} aria-hidden>
                  ▲
                </Text>
              )}
            </>
          );
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  side: { width: 60, height: 45, justifyContent: 'center', paddingLeft: 12 },
  skip: { minWidth: 60, minHeight: 45, justifyContent: 'center', alignItems: 'flex-end', paddingRight: 8 },
  equal: { flex: 1 },
  tabLabel: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  small: { fontSize: 12 },
  route: { fontSize: 13, fontWeight: 'bold' },
  mirrored: { transform: [{ scaleX: -1 }] },
});

/**
 * Each tab has a transparent border of 2, so the coloured one of the shown tab does not shift its
 * content. The marker is positioned absolutely, so it takes no space in the tab either.
 */
const headerStyles = themed((colors) =>
  StyleSheet.create({
    bar: { flexDirection: 'row', alignItems: 'center', minHeight: 45, backgroundColor: colors.card },
    title: { flex: 1, textAlign: 'center', fontSize: 16, fontWeight: 'bold', color: colors.text },
    skipText: {
      fontSize: 13,
      color: colors.link,
      borderWidth: 1,
      borderColor: colors.link,
      borderRadius: 4,
      paddingHorizontal: 10,
      paddingVertical: 5,
    },
    tabBar: {
      backgroundColor: colors.card,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderColor: colors.border,
    },
    tab: {
      minWidth: 100,
      minHeight: 50,
      alignItems: 'center',
      justifyContent: 'center',
      borderBottomWidth: 2,
      borderBottomColor: 'transparent',
    },
    shown: { borderBottomColor: colors.link },
    marker: { position: 'absolute', bottom: -4, fontSize: 9, lineHeight: 10, color: colors.link },
  }),
);
