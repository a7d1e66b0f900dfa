import { Image, StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../../common/ui/colors';
import { Mark } from '../../../common/ui/Mark';
import { Skeleton } from '../../../common/ui/Skeleton';
import { analyticsEvents } from '../../analytics/flightEvents';
import { CDN_URL } from '../../ui/cdn';
import { isDarkSkin } from '../../ui/skins/airSkin';
import { CheckoutBlock } from '../CheckoutBlock';
import { useSeenEvent } from './tiles/useServiceTile';

const SEEN_MS = 2000;

/** Presents the flight-tracking service, which app users get free of charge. */
export function Ondrevo() {
  const colors = useColors();
  const styles = sheet(colors);
  useSeenEvent(analyticsEvents.ondrevoVisible, SEEN_MS);
  const texts = globalThis.iLn.PaymentResources;
  const { BoardingDetails, ChangesToFlight, GateChanges, ConnectionInformation } = texts;
  return (
    <CheckoutBlock title="Ondrevo" style={styles.content}>
      <View style={styles.row}>
        <Image source={{ uri: CDN_URL.common.ondrevo }} style={styles.picture} />
        <Text style={[styles.text, styles.fill]}>{texts.OndrevoIntro}</Text>
        <View style={styles.price}>
          <Text style={styles.free}>{texts.Complimentary}</Text>
          <Text style={styles.small}>{texts.ForAppUsers}</Text>
        </View>
      </View>
      <View style={styles.features}>
        {[BoardingDetails, ChangesToFlight, GateChanges, ConnectionInformation].map((feature) => (
          <View key={feature} style={styles.feature}>
            <Mark name="tick" size={16} color={colors.success} />
            <Text style={[styles.text, styles.fill]}>{feature}</Text>
          </View>
        ))}
      </View>
      <Text style={styles.small}>{texts.AirlineAvailability}</Text>
    </CheckoutBlock>
  );
}

/** Placeholder for the page, shown to travellers who are on their way to the passenger step. */
export const ReviewSkeleton = () => {
  const { skeleton, skeletonShine } = useColors();
  const look = { backgroundColor: isDarkSkin() ? skeleton : '#E1E9EE', marginTop: 10, borderRadius: 5 };
  const shine = { backgroundColor: skeletonShine };
  return (
    <View style={{ width: '100%', alignItems: 'center', marginTop: 10, marginBottom: 20 }}>
      {[210, 500].map((height) => (
        <Skeleton
          key={height}
          width="95%"
          height={height}
          style={look}
          skeletonStyle={shine}
          animation="none"
        />
      ))}
    </View>
  );
};

const sheet = themed((colors) =>
  StyleSheet.create({
    content: { padding: 12, gap: 10 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
    picture: { width: 46, height: 46 },
    fill: { flex: 1 },
    price: { width: '40%', alignItems: 'flex-end' },
    free: { fontSize: 14, fontWeight: 'bold', color: colors.success },
    features: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
    feature: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: 6 },
    text: { fontSize: 13, lineHeight: 18, color: colors.text },
    small: { fontSize: 11, lineHeight: 15, color: colors.textSoft },
  }),
);
