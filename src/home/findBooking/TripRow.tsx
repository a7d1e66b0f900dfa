import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { logEvent } from '../../common/reportEvent';
import { IMAGE_HOST, withServiceOrigin } from '../../common/tables/addresses';
import { readDate } from '../../common/time/dates';
import { writeDate } from '../../common/time/moments';
import { AirlineLogo } from '../../common/ui/AirlineLogo';
import { themed, useColors } from '../../common/ui/colors';
import { PressArea } from '../../common/ui/PressArea';
import { pushHistory } from '../../flight/webcommon/findBooking/http';
import { xrwCardClickEvent } from './findBookingEvents';
import type { ListedTrip } from './memberBookings';
import { CarIcon, HotelIcon, OneWayArrow, RoundTripArrow, VacationIcon } from './rowIcons';

const [AIR, CAR, HOTEL, PACKAGE, RIDE] = [1, 2, 3, 10, 14];
const ROUND_TRIP = 2;

export const pictureAt = (path: string) => ({ uri: withServiceOrigin(`${IMAGE_HOST}${path}`) });

/** Formats a date as "03/07". Returns an empty string for a date that cannot be read. */
const dayOf = (date?: string) => writeDate(readDate(date), 'MM/DD');

const listNames: Readonly<Record<number, string>> = {
  2: 'upcoming',
  1: 'completed',
  [-1]: 'completed',
  3: 'cancelled',
};

export const guidOf = ({ TransactionGuid, TransactionGUID }: ListedTrip): string =>
  TransactionGuid || TransactionGUID || '';

function open(trip: ListedTrip, index: number): void {
  globalThis.itemIndex = index;
  logEvent({ ...xrwCardClickEvent, Label: `type${listNames[trip.TripType ?? 0] ?? ''}` });
  pushHistory({ pathname: '/mytrips/confirmation', search: `?guid=${guidOf(trip)}` });
}

function KindIcon({ trip: { FlowType, AirlineCode } }: { trip: ListedTrip }) {
  const styles = sheet(useColors());
  if (FlowType === AIR) return <AirlineLogo code={AirlineCode ?? 'gen'} style={styles.logo} />;
  if (FlowType === CAR || FlowType === RIDE) return <CarIcon />;
  if (FlowType === HOTEL) return <HotelIcon />;
  return FlowType === PACKAGE ? <VacationIcon /> : null;
}

/**
 * Returns the hotel or the route of a trip. Rides need full place names, as both ends have the same airport code.
 * Missing names are left out.
 */
function nameOf({ FlowType, FromCityCode, ToCityCode, ...trip }: ListedTrip): string {
  if (trip.HotelName) return trip.HotelName;
  const hasCodes = FlowType === AIR || FlowType === CAR;
  const ends = hasCodes
    ? [FromCityCode, ToCityCode]
    : [trip.FromCity || FromCityCode, trip.ToCity || ToCityCode];
  return ends.filter(Boolean).join(' - ');
}

function Names({ trip }: { trip: ListedTrip }) {
  const styles = sheet(useColors());
  const { FlowType, TripType, FromCityCode, ToCityCode } = trip;
  const [from, to] = [dayOf(trip.FromDateTime), dayOf(trip.ToDateTime)];
  const Arrow = TripType === ROUND_TRIP ? RoundTripArrow : OneWayArrow;
  if (FlowType === AIR)
    return (
      <>
        <View style={styles.route}>
          <Text style={styles.name}>{FromCityCode}</Text>
          <Arrow width={16} height={16} />
          <Text style={styles.name}>{ToCityCode}</Text>
        </View>
        <Text style={styles.days}>{from}</Text>
      </>
    );
  return (
    <>
      <Text style={styles.name}>{nameOf(trip)}</Text>
      <Text style={styles.days}>{[...new Set([from, to])].filter(Boolean).join(' - ')}</Text>
    </>
  );
}

const labelOf = (trip: ListedTrip): string =>
  [nameOf(trip), dayOf(trip.FromDateTime)].filter(Boolean).join(', ');

type TripRowProps = { trip: ListedTrip; index: number };

export const TripRow = memo(function TripRow({ trip, index }: TripRowProps) {
  const styles = sheet(useColors());
  const picture =
    trip.FlowType === CAR
      ? '/vq4/i/C/CT/XC.jpg'
      : `/gcms/portals/2/images/destinations/${encodeURIComponent(trip.ToCityCode ?? '')}-rx.jpg`;
  return (
    <PressArea onPress={() => open(trip, index)} accessibilityLabel={labelOf(trip)} style={styles.row}>
      <Image source={pictureAt(picture)} style={styles.picture} aria-hidden />
      <View style={styles.names}>
        <Names trip={trip} />
      </View>
      <KindIcon trip={trip} />
    </PressArea>
  );
});

const sheet = themed((colors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      marginBottom: 10,
      paddingRight: 12,
      borderRadius: 4,
      overflow: 'hidden',
      backgroundColor: colors.card,
    },
    picture: { width: 110, height: 80, backgroundColor: colors.skeleton },
    names: { flex: 1, gap: 4 },
    route: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    name: { fontSize: 16, lineHeight: 21, color: colors.text },
    days: { fontSize: 13, lineHeight: 18, color: colors.textFaint },
    logo: { width: 40, height: 25, borderWidth: 1, borderRadius: 4, borderColor: colors.border },
  }),
);
