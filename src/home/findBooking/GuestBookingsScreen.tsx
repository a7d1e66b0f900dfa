import orderBy from 'lodash/orderBy';
import { useEffect, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, Text, View } from 'react-native';
import { logEvent } from '../../common/reportEvent';
import { logFailure } from '../../common/safeLog';
import { themed, useColors } from '../../common/ui/colors';
import { LiveText } from '../../common/ui/LiveRegion';
import { PressArea } from '../../common/ui/PressArea';
import { type FoundBooking, selectMyTrips } from '../../flight/store/findBooking/myTrips';
import { useAppDispatch, useAppSelector } from '../../flight/store/hooks';
import { Frame } from './Frame';
import { myTripsEmailItineraryCTAEvent, myTripsListEvent } from './findBookingEvents';
import { useFindBookingSkin } from './findBookingSkin';
import { sendConfirmationEmail } from './guestBookings';
import { OneWayArrow, SendIcon } from './rowIcons';

const sections = [
  { flowType: 1, title: 'FlightBookingText' },
  { flowType: 2, title: 'HotelBookingText' },
  { flowType: 3, title: 'CarBookingText' },
  { flowType: 4, title: 'VacationBookingText' },
] as const;

function SectionHeader({ title }: { title: string }) {
  const styles = sheet(useColors());
  const { informationTitle, triangleShapeColor } = useFindBookingSkin();
  return (
    <View style={styles.header}>
      <View style={[styles.label, informationTitle]}>
        <Text accessibilityRole="header" style={styles.title}>
          {title.replace(/\r?\n/, '')}
        </Text>
      </View>
      <View style={[styles.triangle, triangleShapeColor]} />
    </View>
  );
}

function BookingName({ booking }: { booking: FoundBooking }) {
  const styles = sheet(useColors());
  const { flowType, fromCity, toCity, sourceCity, destinationCity } = booking;
  const name = flowType === 2 ? booking.hotelName : flowType === 3 ? booking.carName : undefined;
  const [from, to] = flowType === 4 ? [sourceCity, destinationCity] : [fromCity, toCity];
  if (flowType === 2 || flowType === 3) return <Text style={[styles.name, styles.place]}>{name}</Text>;
  return (
    <View style={[styles.route, styles.place]}>
      <Text style={styles.name}>{from}</Text>
      <OneWayArrow width={16} height={16} />
      <Text style={styles.name}>{to}</Text>
    </View>
  );
}

function BookingRow({ booking, email }: { booking: FoundBooking; email: string }) {
  const dispatch = useAppDispatch();
  const colors = useColors();
  const styles = sheet(colors);
  const [sending, setSending] = useState<'underWay' | 'failed'>();
  const isUnderWay = sending === 'underWay';
  const { SendItineraryText, ItinerarySent, SendFailed } = globalThis.iLn.MyTripsResources;
  const { bookingGUID, BookingNumber, sentEmail } = booking;
  const color = sentEmail ? colors.textSoft : colors.link;
  const text = sentEmail ? ItinerarySent : SendItineraryText;

  const send = async () => {
    if (sentEmail || isUnderWay) return;
    setSending('underWay');
    const request = dispatch(sendConfirmationEmail(bookingGUID, false, email));
    logEvent(myTripsEmailItineraryCTAEvent);
    const isSent = await request.catch((error) => logFailure('The itinerary was not sent: ', error));
    setSending(isSent ? undefined : 'failed');
  };
  return (
    <View style={styles.entry}>
      <View style={styles.row}>
        <BookingName booking={booking} />
        <PressArea
          onPress={() => void send()}
          accessibilityLabel={[text, BookingNumber].filter(Boolean).join(', ')}
          aria-disabled={sentEmail || undefined}
          aria-busy={isUnderWay || undefined}
          style={styles.action}
        >
          {isUnderWay ? (
            <ActivityIndicator size={14} color={color} />
          ) : (
            <SendIcon width={14} height={14} color={color} />
          )}
          <Text style={[styles.name, { color }]}>{text}</Text>
        </PressArea>
      </View>
      {sending === 'failed' && (
        <LiveText role="alert" style={styles.error}>
          {SendFailed}
        </LiveText>
      )}
    </View>
  );
}

/** Lists all bookings made with an e-mail address. The traveller can have each itinerary sent to that address. */
export function XRWEmailItineraryScreen() {
  const styles = sheet(useColors());
  const texts = globalThis.iLn.MyTripsResources;
  const { bookings, userMail } = useAppSelector(selectMyTrips);
  useEffect(() => logEvent(myTripsListEvent), []);
  const newestFirst = orderBy(Object.values(bookings ?? {}), 'BookingNumber', 'desc');
  return (
    <Frame>
      <ScrollView
        bounces={false}
        overScrollMode="never"
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
      >
        <View style={styles.panel}>
          <Text style={styles.text}>{texts.MultipleBookingText}</Text>
          {sections.map(({ flowType, title }) => {
            const found = newestFirst.filter((booking) => booking.flowType === flowType);
            if (!found.length) return null;
            return (
              <View key={flowType}>
                <SectionHeader title={texts[title]} />
                {found.map((booking) => (
                  <BookingRow key={booking.bookingGUID} booking={booking} email={userMail} />
                ))}
              </View>
            );
          })}
        </View>
      </ScrollView>
    </Frame>
  );
}

export default XRWEmailItineraryScreen;

const sheet = themed((colors) =>
  StyleSheet.create({
    panel: { margin: 12, padding: 16, gap: 20, borderRadius: 4, backgroundColor: colors.card },
    text: { fontSize: 15, lineHeight: 22, color: colors.text },
    header: { flexDirection: 'row', height: 27 },
    label: { justifyContent: 'center', paddingLeft: 12, paddingRight: 4 },
    title: { fontSize: 14, fontWeight: 'bold', color: '#ffffff' },
    triangle: { borderBottomWidth: 27, borderRightWidth: 27, borderRightColor: 'transparent' },
    entry: { borderBottomWidth: 1, borderColor: colors.border },
    row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12 },
    place: { flex: 1 },
    route: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
    name: { fontSize: 13, lineHeight: 18, fontWeight: 'bold', color: colors.textSoft },
    action: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
    error: { paddingBottom: 10, fontSize: 13, color: colors.error },
  }),
);
