import { Pressable, StyleSheet, Text, View } from 'react-native';
import { changeHost, hostState, useHost } from './hostState';
import { hostTheme } from './hostTheme';
import { MountedRoot } from './MountedRoot';
import { openTrips } from './openTrips';
import { Icon } from './parts';

const CONFIRMATION = '/mytrips/confirmation';

/** Pages that find a booking, by path. Each is a root component of the app. */
const pages: Readonly<Record<string, { root: string; title: string }>> = {
  '/mytrips/find': { root: 'XRWGetUserDetails', title: 'Find a booking' },
  '/mytrips/emailitinerary': { root: 'XRWEmailItineraryScreen', title: 'Your itineraries' },
  '/mytrips/all': { root: 'XRWMyBookingsScreen', title: 'My bookings' },
};

export function openBookings(path: string): void {
  // These pages are part of the host's own screens, so they may ask the host to sign the traveller in.
  globalThis.isHomeReactNative = true;
  globalThis.appHistory.myTrips.push(path);
}

/**
 * Follows the navigation of these pages: shows them, or the trip that they open. Called once, when the app has started.
 */
export function listenToBookingPages(): void {
  globalThis.appHistory.myTrips.listen(({ pathname, search }) => {
    if (pathname === CONFIRMATION)
      openTrips(true, 'booking', { guid: search.replace('?guid=', ''), deepLinkType: 'confirmation' });
    const isPage = pathname in pages;
    changeHost({
      bookingsPage: isPage ? { pathname, search } : undefined,
      ...(pathname === '/' && hostState().bookingsPage && { tab: 'home' }),
    });
  });
}

const propsFor = (root: string, sessionToken = '') =>
  root === 'XRWMyBookingsScreen'
    ? { props: `?sessionToken=${sessionToken}` }
    : { props: `isUserProfileAvailable=${!sessionToken}` };

export function Bookings({ pathname }: { pathname: string }) {
  const colors = hostTheme();
  const { sessionToken } = useHost();
  const { root, title } = pages[pathname]!;
  const goBack = () => {
    if (pathname === '/mytrips/emailitinerary') globalThis.appHistory.myTrips.goBack();
    else changeHost({ bookingsPage: undefined });
  };
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.page }]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Back from ${title}`}
        onPress={goBack}
        style={[styles.bar, { backgroundColor: colors.card }]}
      >
        <Icon name="back" size={18} color={colors.accent} />
        <Text style={[styles.title, { color: colors.text }]}>{title}</Text>
      </Pressable>
      {/* These pages read the session only when they mount, so a new session remounts them. */}
      <MountedRoot key={`${root} ${sessionToken}`} name={root} props={propsFor(root, sessionToken)} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16 },
  title: { fontSize: 16, fontWeight: '600' },
});
