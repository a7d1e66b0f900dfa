/*
 * Puts the phone's screens together from the shared host state. Either the flight app or the
 * current tab fills the screen, and the overlays follow as later siblings, so sign-in covers a
 * site page and an outside page covers both. Buttons only change the host state, and the new state
 * decides what is drawn. Trips is the exception among the tabs: once opened it stays mounted
 * behind the others, while Home and Account are mounted afresh on each visit.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Account } from './Account';
import { pageAddress } from './address';
import { Bookings } from './Bookings';
import { Home } from './Home';
import { changeHost, type Tab, useHost } from './hostState';
import { hostTheme } from './hostTheme';
import { isRootKnown, MountedRoot } from './MountedRoot';
import { OutsidePage } from './OutsidePage';
import { openTrips } from './openTrips';
import { Icon } from './parts';
import { SignIn } from './SignIn';
import { SitePage } from './SitePage';
import { restoreSession } from './session';
import { Trips } from './Trips';

/**
 * The order here is the order in the tab bar, and the first entry is also the fallback for an
 * unknown tab. `draw` is a function, so a screen's element is created only when its tab is
 * current.
 */
const tabs: { tab: Tab; label: string; draw: () => React.ReactNode }[] = [
  { tab: 'home', label: 'Home', draw: () => <Home /> },
  // The Trips app is rendered separately, below the other screens, and stays mounted once opened.
  { tab: 'trips', label: 'Trips', draw: () => null },
  { tab: 'account', label: 'Account', draw: () => <Account /> },
];

/**
 * Trips goes through `openTrips`, while the other tabs need no more than the `tab` field.
 */
const openTab = (tab: Tab) => (tab === 'trips' ? openTrips(true) : changeHost({ tab }));

function TabBar({ current }: { current: Tab }) {
  const colors = hostTheme();
  return (
    <View role="tablist" style={[styles.tabs, { backgroundColor: colors.card, borderColor: colors.line }]}>
      {tabs.map(({ tab, label }) => {
        // The icon takes this colour too. Its name is the tab's own name, so a new tab needs an
        // icon called the same.
        const color = tab === current ? colors.accent : colors.soft;
        return (
          <Pressable
            key={tab}
            role="tab"
            aria-selected={tab === current}
            onPress={() => openTab(tab)}
            style={({ pressed }) => [styles.tab, pressed && styles.pressed]}
          >
            <Icon name={tab} color={color} />
            <Text style={[styles.tabLabel, { color }]}>{label}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}

function FlightScreen() {
  const colors = hostTheme();
  // The traveller may have signed in or out inside the flight app.
  useEffect(
    () => () => {
      // Runs as the cleanup of an effect without dependencies, which means when the flight screen
      // is closed and not when it opens.
      restoreSession().catch((error) => console.warn('host: failed to read the session:', error.message));
    },
    [],
  );
  return (
    <View style={[styles.phone, { backgroundColor: colors.page }]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Back to the home screen"
        onPress={() => changeHost({ isFlightOpen: false })}
        style={({ pressed }) => [styles.back, { backgroundColor: colors.card }, pressed && styles.pressed]}
      >
        <Icon name="back" size={18} color={colors.accent} />
        <Text style={[styles.backLabel, { color: colors.accent }]}>Home</Text>
      </Pressable>
      {isRootKnown('App') ? (
        // The app offers wallets only if it is part of the host's own screens.
        <MountedRoot name="App" props={{ isHomeReactNative: Boolean(pageAddress.wallet) }} />
      ) : (
        <Text style={[styles.missing, { color: colors.soft }]}>
          The flight app is not part of this build.
        </Text>
      )}
    </View>
  );
}

export function Phone() {
  const { tab, isFlightOpen, isSignInOpen, page, sitePage, bookingsPage } = useHost();
  const { draw } = tabs.find((entry) => entry.tab === tab) ?? tabs[0]!;
  // An open flight app hides Trips even while `tab` is still "trips", so closing the flight app
  // brings Trips back as it was.
  const isTripsShown = tab === 'trips' && !isFlightOpen;
  const [hasTrips, setHasTrips] = useState(isTripsShown);
  // Setting state while rendering makes React repeat this render at once, before the children are
  // drawn. The check on `hasTrips` ends the repetition. The flag never returns to false: starting
  // on Home it is false, opening Trips sets it, and back on Home Trips stays mounted in the
  // `behind` style.
  if (isTripsShown && !hasTrips) setHasTrips(true);
  return (
    <View style={styles.phone}>
      {/* Stays mounted while another tab is shown, so that a chat, for example, continues. */}
      {hasTrips && (
        <View style={isTripsShown ? styles.phone : styles.behind}>
          <Trips isShown={isTripsShown} />
        </View>
      )}
      {isFlightOpen ? (
        <FlightScreen />
      ) : (
        <>
          {!isTripsShown && <View style={styles.phone}>{draw()}</View>}
          {/* The Trips app renders the tab bar itself, unless it runs without a host. */}
          {!(tab === 'trips' && isRootKnown('Trips') && globalThis.openAgentApp) && <TabBar current={tab} />}
        </>
      )}
      {bookingsPage && <Bookings {...bookingsPage} />}
      {sitePage !== undefined && <SitePage address={sitePage} />}
      {isSignInOpen && <SignIn />}
      {page !== undefined && <OutsidePage address={page} />}
    </View>
  );
}

/**
 * `minHeight: 0` lets a screen shrink below the height of its content, so that it scrolls inside
 * instead of pushing the tab bar out. `behind` keeps the full size but takes no presses, and the
 * cast is there because `visibility` is not among React Native's style types.
 */
const styles = StyleSheet.create({
  phone: { flex: 1, minHeight: 0 },
  behind: { ...StyleSheet.absoluteFill, zIndex: -1, visibility: 'hidden' } as object,
  tabs: { flexDirection: 'row', borderTopWidth: 1 },
  tab: { flex: 1, minHeight: 60, alignItems: 'center', justifyContent: 'center', gap: 3 },
  tabLabel: { fontSize: 12, fontWeight: '600' },
  pressed: { opacity: 0.6 },
  back: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 12 },
  backLabel: { fontSize: 15, fontWeight: '600' },
  missing: { padding: 24, fontSize: 15, textAlign: 'center' },
});
