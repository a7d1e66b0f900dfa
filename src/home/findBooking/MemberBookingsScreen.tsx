import { ImageBackground, SectionList, StyleSheet, Text, View } from 'react-native';
import { logEvent } from '../../common/reportEvent';
import { themed, useColors } from '../../common/ui/colors';
import { NoticeBox } from '../../common/ui/NoticeBox';
import { pushHistory } from '../../flight/webcommon/findBooking/http';
import { Frame, PageButton } from './Frame';
import { xrwEmptyTripCTAEvent } from './findBookingEvents';
import { guidOf, pictureAt, TripRow } from './TripRow';
import { useMemberBookings } from './useMemberBookings';

function NoTrips() {
  const texts = globalThis.iLn.MyTripsResources;
  const styles = sheet(useColors());
  const startNewSearch = () => {
    logEvent(xrwEmptyTripCTAEvent);
    pushHistory('/');
  };
  return (
    <ImageBackground
      source={pictureAt('/n/Portals/air/flight-bg.png')}
      resizeMode="cover"
      style={styles.empty}
    >
      <View style={styles.box}>
        <Text style={styles.none}>{texts.NoScheduledTrips}</Text>
        <PageButton label={texts.StartNewSearch} onPress={startNewSearch} />
      </View>
    </ImageBackground>
  );
}

function LoadFailed({ onRetry }: { onRetry: () => void }) {
  const { TripsFailed, TryAgain } = globalThis.iLn.MyTripsResources;
  return (
    <View style={layout.failed}>
      <NoticeBox kind="error">{TripsFailed}</NoticeBox>
      <PageButton isPlain label={TryAgain} onPress={onRetry} />
    </View>
  );
}

type XRWMyBookingsScreenProps = { location?: { search?: string }; props?: string };

/** Lists the trips of a signed-in member. The host passes the session token in `location` or as text in `props`. */
export function XRWMyBookingsScreen({ location, props = '' }: XRWMyBookingsScreenProps) {
  const styles = sheet(useColors());
  const sessionToken = (location ? (location.search ?? '') : props).replace('?sessionToken=', '');
  const { sections, isEmpty, hasFailed, reload } = useMemberBookings(sessionToken);
  return (
    <Frame>
      {isEmpty ? (
        <NoTrips />
      ) : (
        <SectionList
          sections={sections}
          keyExtractor={(trip, index) => guidOf(trip) || String(index)}
          stickySectionHeadersEnabled={false}
          contentContainerStyle={layout.list}
          ListHeaderComponent={hasFailed ? <LoadFailed onRetry={reload} /> : null}
          renderSectionHeader={({ section }) => (
            <Text accessibilityRole="header" style={styles.title}>
              {section.title}
            </Text>
          )}
          renderItem={({ item, index }) => <TripRow trip={item} index={index} />}
        />
      )}
    </Frame>
  );
}

export default XRWMyBookingsScreen;

const layout = StyleSheet.create({ list: { padding: 12 }, failed: { gap: 12, marginBottom: 12 } });

const sheet = themed((colors) =>
  StyleSheet.create({
    title: { paddingVertical: 12, fontSize: 16, fontWeight: 'bold', color: colors.textSoft },
    empty: { flex: 1, paddingHorizontal: 16, paddingTop: 330 },
    // Keeps the text readable on any background picture.
    box: { padding: 20, gap: 20, borderRadius: 12, backgroundColor: 'rgba(4, 8, 15, 0.75)' },
    none: { fontSize: 18, textAlign: 'center', color: '#ffffff' },
  }),
);
