import { Image, StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../../../common/ui/colors';
import { CDN_URL } from '../../../ui/cdn';

/** What a traveller sees while his flight is being booked. */
export function BookingNextMidScreen() {
  const styles = sheet(useColors());
  const { ChosenWell, PrepareBooking, DoNotCloseBrowserOrHitBackButton } = globalThis.iLn.PaymentResources;
  return (
    <View role="status" accessibilityLiveRegion="polite" style={styles.wait}>
      <Image source={{ uri: CDN_URL.bookingMidScreenLoaders.loader2 }} style={styles.loader} />
      <Text accessibilityRole="header" style={styles.title}>
        {ChosenWell}
      </Text>
      <Text style={styles.text}>{PrepareBooking}</Text>
      <Text style={styles.stay}>{DoNotCloseBrowserOrHitBackButton}</Text>
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    wait: { alignItems: 'center', gap: 16, paddingBottom: 24, backgroundColor: colors.card },
    loader: { width: '100%', height: 44 },
    title: {
      fontSize: 22,
      fontWeight: 'bold',
      color: colors.text,
      textAlign: 'center',
      marginHorizontal: 16,
    },
    text: { fontSize: 16, color: colors.text, textAlign: 'center', marginHorizontal: 16 },
    stay: {
      maxWidth: '80%',
      padding: 12,
      borderRadius: 6,
      overflow: 'hidden',
      fontWeight: 'bold',
      textAlign: 'center',
      color: colors.text,
      backgroundColor: colors.infoGround,
    },
  }),
);
