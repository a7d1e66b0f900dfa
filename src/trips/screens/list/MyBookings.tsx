import { StyleSheet, View } from 'react-native';
import type { OpenBooking } from './card/cardActions';
import { AllBookingsTabViewV2 } from './ListsSideBySide';
import { AllBookingsTabView } from './ListsUnderTabs';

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
