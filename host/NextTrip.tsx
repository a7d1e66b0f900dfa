/*
 * Shows the signed-in traveller's next booking as a card that the app itself registers. A change
 * of `sessionToken` drops the old booking and loads the next one. Nothing is drawn without a
 * booking or without the registered root.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHost } from './hostState';
import { isRootKnown, MountedRoot } from './MountedRoot';

/**
 * Names just the fields read here. The whole answer is still spread into the card's props.
 */
type NextBooking = { isCCD: boolean; bookingDetails: { transactionGuid: string } };

function useNextBooking(): NextBooking | null {
  const { sessionToken } = useHost();
  const [booking, setBooking] = useState<NextBooking | null>(null);
  useEffect(() => {
    // Cleared before the request, so that one traveller's trip is not left on display after
    // signing out or switching accounts.
    setBooking(null);
    if (!sessionToken) return;
    const controller = new AbortController();
    const load = async () => {
      const answer = await fetch('/hostapi/trip', { signal: controller.signal });
      if (answer.ok) setBooking(await answer.json());
    };
    load().catch(
      (error) =>
        controller.signal.aborted || console.warn('host: failed to load the next trip:', error.message),
    );
    return () => controller.abort();
  }, [sessionToken]);
  return booking;
}

export function NextTrip() {
  const booking = useNextBooking();
  if (!booking || !isRootKnown('UpcomingTripCard')) return null;
  const guid = booking.bookingDetails.transactionGuid;
  const link = booking.isCCD
    ? { deepLinkType: 'ccd', url: '?fromHomeScreenUpcomingBooking=true' }
    : { deepLinkType: 'confirmation' };
  // `MountedRoot` compares props as JSON, which omits functions, so a new handler alone does not
  // reach the mounted card. The `guid` as key remounts it for another booking, and the handler
  // with it.
  const onViewDetailsPress = () => globalThis.openAgentApp?.(true, 'booking', { guid, ...link });
  return (
    <View style={styles.place}>
      <MountedRoot key={guid} name="UpcomingTripCard" props={{ ...booking, onViewDetailsPress }} />
    </View>
  );
}

const styles = StyleSheet.create({ place: { paddingHorizontal: 16, paddingTop: 20 } });
