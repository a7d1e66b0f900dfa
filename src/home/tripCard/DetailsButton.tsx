import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../common/ui/normalize';
import { Button } from '../../kit/controls/Button';
import type { CardBodyProps } from './homeBooking';

type DetailsButtonProps = Pick<CardBodyProps, 'isCCD' | 'onViewDetailsPress'> & {
  /** Label if the trip is paid for. */
  text: string;
};

/** Opens the booking, or the payment if the card was declined. */
export const DetailsButton = ({ isCCD, text, onViewDetailsPress }: DetailsButtonProps) => (
  <View style={styles.button}>
    <Button type="SECONDARY" haptics onPress={onViewDetailsPress} testID="upcoming-card-details">
      {isCCD ? globalThis.iLn.SelfServeResources.UpcomingCompletePayment : text}
    </Button>
  </View>
);

const styles = StyleSheet.create({
  button: { marginHorizontal: normalizeWidth(10), marginBottom: normalizeHeight(16) },
});
