import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useColors } from '../../../../../common/ui/colors';
import { useAppSelector } from '../../../../store/hooks';
import { selectContract, selectPayment } from '../../../../store/payment/paymentSelectors';
import { isGoldOrPlatinumUser, selectUser } from '../../../../store/session';
import { fareRulesUrl } from '../../../fareLinks';
import { paymentTexts } from '../../../paymentTexts';
import { paymentOptionStyles } from '../paymentOptionStyles';
import { renderNonAAtermsAndCondition } from './termsText';

/** `consent` is the consent checkbox, passed only if an experiment shows it as a part of the terms. */
export function PaymentTermsAndConditions({ consent }: { consent?: ReactNode }) {
  const styles = paymentOptionStyles(useColors());
  const payment = useAppSelector(selectPayment);
  const contract = useAppSelector(selectContract);
  const texts = paymentTexts();
  const isMember = isGoldOrPlatinumUser(useAppSelector(selectUser), texts);
  const pieces = renderNonAAtermsAndCondition({
    status: payment.CancellationAndDVLStatus,
    isMember,
    fareRules: fareRulesUrl(payment, contract, isMember),
    texts,
  });
  return (
    <View>
      <Text style={styles.note}>
        {pieces.map((piece) =>
          typeof piece === 'string' ? (
            piece
          ) : (
            <Text
              key={piece.text}
              accessibilityRole="link"
              style={!piece.isPlain && styles.smallLink}
              onPress={() => globalThis.openURL?.(piece.address, piece.title)}
            >
              {piece.text}
            </Text>
          ),
        )}
      </Text>
      {consent}
    </View>
  );
}
