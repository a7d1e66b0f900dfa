import { StyleSheet, View } from 'react-native';
import { AllBookingsTabView } from './AllBookingsTabView';
import { AllBookingsTabViewV2 } from './AllBookingsTabViewV2';
import type { OpenBooking } from './card/cardActions';

/** The lists of trips: one at a time under tabs, or side by side under those of the header. */
export function MyBookings({ onViewBooking }: { onViewBooking: OpenBooking }) {
  const isSideBySide =
    globalThis.torvikSetting?.ServiceModeConfigurationSettings?.EnableTripsListingEnhancementV2;
  const Layout = isSideBySide ? AllBookingsTabViewV2 : AllBookingsTabView;
  return (
    <View style={styles.root} testID="my-bookings-root">
      <Layout onViewBooking={onViewBooking} />
    </View>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
