/*
 * Shows the app's own `Trips` root if it is registered, and otherwise an empty state with a button
 * to the home tab. The component stays mounted behind other tabs, so it is told through `isShown`
 * whether it is visible.
 */
import { StyleSheet, Text, View } from 'react-native';
import { changeHost } from './hostState';
import { hostStore } from './hostStore';
import { hostTheme } from './hostTheme';
import { isRootKnown, MountedRoot } from './MountedRoot';
import { Button, Icon } from './parts';

export function Trips({ isShown }: { isShown: boolean }) {
  const colors = hostTheme();
  // When `isShown` flips, the JSON text of the props changes, and `MountedRoot` then passes them
  // to the running root without mounting it again.
  if (isRootKnown('Trips'))
    return <MountedRoot name="Trips" props={{ selfServShown: isShown, parentStore: hostStore }} />;
  return (
    <View style={[styles.page, { backgroundColor: colors.page }]}>
      <Icon name="trips" size={56} color={colors.accent} />
      <Text style={[styles.title, { color: colors.text }]}>No trips yet</Text>
      <Text style={[styles.text, { color: colors.soft }]}>
        When you book a flight, a hotel or a car, you will find it here with everything you need on the way.
      </Text>
      <Button label="Find a flight" onPress={() => changeHost({ tab: 'home' })} isPrimary />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, gap: 14 },
  title: { fontSize: 22, fontWeight: '700' },
  text: { fontSize: 15, lineHeight: 22, textAlign: 'center', marginBottom: 10 },
});
