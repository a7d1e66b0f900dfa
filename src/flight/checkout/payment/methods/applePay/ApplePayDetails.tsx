import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { FormKit } from '../../../../../common/form/FormKit';
import { actionText, themed, useColors } from '../../../../../common/ui/colors';
import { NoticeBox } from '../../../../../common/ui/NoticeBox';
import { PressArea } from '../../../../../common/ui/PressArea';
import { useAppSelector } from '../../../../store/hooks';
import { PaymentStep } from '../../../frame/PaymentStep';
import { paymentTexts } from '../../../paymentTexts';
import { reportFieldChange } from '../../../reportFieldChange';
import { ApplePayForm } from './ApplePayForm';
import { useMissingDetails } from './useMissingDetails';

/** Page that asks for the details missing from the wallet's payment, then books with that payment. */
export function ApplePayDetails() {
  const styles = sheet(useColors());
  const { form, places, onSubmit } = useMissingDetails();
  const isBooking = useAppSelector((state) => state.airPayment.addLoadingClass);
  const texts = paymentTexts();
  return (
    <ScrollView
      overScrollMode="never"
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      <View style={styles.card}>
        <NoticeBox kind="error" title={texts.ApplePayNotFinished}>
          {texts.ApplePayLacksDetails}
        </NoticeBox>
        <FormKit form={form} reportField={reportFieldChange} places={places}>
          <ApplePayForm />
        </FormKit>
      </View>
      <PressArea
        onPress={() => void onSubmit()}
        disabled={isBooking}
        aria-busy={isBooking}
        style={styles.button}
        testID="applePaySubmit"
      >
        <Text style={styles.buttonText}>{isBooking ? texts.BookingIsProcessing : texts.Continue}</Text>
      </PressArea>
    </ScrollView>
  );
}

export const ApplePayDetailsStep = PaymentStep(ApplePayDetails, 'applePayDetails');

const sheet = themed((colors) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.page },
    content: { gap: 12, padding: 12, paddingBottom: 40 },
    card: { gap: 12, padding: 12, borderRadius: 12, backgroundColor: colors.card },
    button: {
      minHeight: 48,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 8,
      backgroundColor: colors.accent,
    },
    buttonText: { ...actionText, color: colors.onAccent },
  }),
);
