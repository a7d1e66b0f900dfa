import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GradientBox } from '../../../../common/ui/GradientBox';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { animateLayout } from '../../../../kit/animateLayout';
import { Touchable } from '../../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { convertDurationToDHM } from '../../../domain/booking/tripSummaries';
import type { MaybeTrip, Trip } from '../../../domain/records/confirmationTrip';
import { getModifiedDateTime, TimeFormat } from '../../../services/frame/tripDates';
import { DownIcon, UpIcon } from '../../kit/arrows';
import type { TripTypeName } from '../detailsRecords';
import { FlightJourneyV2 } from './FlightJourney';

export type OnViewBaggage = (options: { source: string }) => void;

type FlightDetailsV2Props = {
  trip: Trip;
  tripDetails?: MaybeTrip;
  onViewBaggage?: OnViewBaggage;
  tripType?: TripTypeName;
  initialUnCollapsed?: boolean;
  testID?: string;
};

const CLOSED = ['#F1F3FE', '#F1F3FE'];
const OPEN = ['#0064CE', '#001F7C'];

/** One direction of a booking: a summary that expands to show the journey flight by flight. */
export function FlightDetailsV2({ trip, testID = 'flight-details-v2-root', ...props }: FlightDetailsV2Props) {
  const colors = useKitColors();
  const styles = sheet(colors);
  const [collapsed, setCollapsed] = useState(!props.initialUnCollapsed);
  const { totalDuration, bound } = trip;
  const flights = trip.flights ?? [];
  const [first, last] = [flights[0], flights.at(-1)];
  const ink = collapsed ? colors.Primary : colors.Light;
  const facts = [
    getModifiedDateTime(first?.departureDateTime, TimeFormat.TRIPS_TAB_DAY_DATE_FORMAT),
    convertDurationToDHM(totalDuration),
    first?.flightClass,
  ];
  const Arrow = collapsed ? DownIcon : UpIcon;
  return (
    <View style={styles.card} testID={testID}>
      <Touchable
        haptics
        onPress={() => {
          animateLayout();
          setCollapsed(!collapsed);
        }}
        aria-expanded={!collapsed}
      >
        <GradientBox colors={collapsed ? CLOSED : OPEN} locations={[0.2, 1]} angle={91.2} style={styles.head}>
          <View style={styles.headTexts}>
            <ResponsiveText style={[styles.route, { color: ink }]}>
              {first?.sourceCity} - {last?.destinationCity}
            </ResponsiveText>
            <ResponsiveText
              style={[styles.facts, { color: collapsed ? colors.Text.SecondaryHeading : colors.Light }]}
            >
              {facts.filter(Boolean).join(' | ')}
            </ResponsiveText>
          </View>
          <Arrow
            height={16}
            width={16}
            color={ink}
            testID={`flight-details-v2-${collapsed ? 'down' : 'up'}-icon`}
          />
        </GradientBox>
      </Touchable>
      {!collapsed && (
        <View style={styles.journeys} testID="flight-details-v2">
          {flights.map((flight, index) => (
            <FlightJourneyV2
              key={flight.orderID ?? index}
              flight={flight}
              previousFlight={flights[index - 1]}
              isLastItem={index === flights.length - 1}
              bound={bound}
              tripDetails={props.tripDetails}
              onViewBaggage={props.onViewBaggage}
              tripType={props.tripType}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    card: {
      width: '100%',
      borderWidth: 1.5,
      borderRadius: 8,
      borderColor: '#F1F1F6',
      backgroundColor: colors.Light,
      overflow: 'hidden',
    },
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(7),
      paddingHorizontal: normalizeWidth(16),
      paddingVertical: normalizeHeight(8),
      minHeight: 44,
    },
    headTexts: { flex: 1, gap: normalizeHeight(7) },
    route: { fontSize: 16, lineHeight: 20, fontWeight: '700' },
    facts: { fontSize: 12, lineHeight: 14, fontWeight: '400' },
    journeys: { paddingVertical: normalizeHeight(4) },
  }),
);
