/*
 * Shows the host's account tab: the member or an invitation to sign in, ways to find bookings, the
 * settings and an event log for developers. The user comes from the shared host state, and the
 * buttons act through functions of other modules rather than changing anything here. Only the
 * visibility of the log is kept in the component itself.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { openBookings } from './Bookings';
import { EventList } from './EventList';
import { changeHost, useHost } from './hostState';
import { hostTheme } from './hostTheme';
import { Button, Card } from './parts';
import { signOut } from './session';
import { cultures, currencies, currentSettings, portals, switchTo, themes } from './settings';

/**
 * `kind` takes its type from the first parameter of `switchTo`, so a setting that `switchTo` does
 * not accept fails to compile. `options` maps each code, which is stored and compared, to the
 * label on its button.
 */
type Choice = { title: string; options: Record<string, string>; kind: Parameters<typeof switchTo>[0] };

/**
 * Each entry becomes a card, in this order. The kind is also the card's key, so it must not occur
 * twice.
 */
const choices: Choice[] = [
  { kind: 'portal', title: 'Country', options: portals },
  { kind: 'culture', title: 'Language', options: cultures },
  { kind: 'currency', title: 'Currency', options: currencies },
  { kind: 'theme', title: 'Appearance', options: themes },
];

export function Account() {
  const { user } = useHost();
  // The log starts hidden, and is hidden again whenever this component mounts anew.
  const [showsEvents, setShowsEvents] = useState(false);
  const colors = hostTheme();
  // Read afresh on each render instead of being kept in state. A button is marked as selected when
  // its code equals the current value of its kind.
  const current = currentSettings();
  return (
    <ScrollView style={{ backgroundColor: colors.page }} contentContainerStyle={styles.page}>
      <Card title={user ? `${user.FirstName} ${user.LastName}` : 'Welcome'}>
        <Text style={[styles.text, { color: colors.soft }]}>
          {user ? user.Email : 'Sign in to see your trips, your points and member prices.'}
        </Text>
        {user ? (
          <Button label="Sign out" onPress={() => void signOut()} />
        ) : (
          <Button label="Sign in" onPress={() => changeHost({ isSignInOpen: true })} isPrimary />
        )}
      </Card>
      <Card title="Your bookings">
        <Button label="Find a booking by email" onPress={() => openBookings('/mytrips/find')} />
        {user && <Button label="All my bookings" onPress={() => openBookings('/mytrips/all')} />}
      </Card>
      {choices.map(({ kind, title, options }) => (
        <Card key={kind} title={title}>
          <View style={styles.options}>
            {Object.entries(options).map(([code, label]) => (
              <Button
                key={code}
                label={label}
                selected={current[kind] === code}
                onPress={() => switchTo(kind, code)}
              />
            ))}
          </View>
        </Card>
      ))}
      <Card title="For developers">
        <Button
          label={showsEvents ? 'Hide the event log' : 'Show the event log'}
          onPress={() => setShowsEvents(!showsEvents)}
        />
        {showsEvents && <EventList read={() => globalThis.HOST_EVENTS} />}
      </Card>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 14, paddingBottom: 32 },
  text: { fontSize: 15, lineHeight: 21 },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
