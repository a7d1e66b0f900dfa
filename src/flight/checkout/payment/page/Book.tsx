import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { themed, useColors } from '../../../../common/ui/colors';
import { useAppSelector } from '../../../store/hooks';
import { selectPayment } from '../../../store/payment/selectors';
import { PaymentStep } from '../../frame/PaymentStep';
import type { StepPageProps } from '../../frame/stepPage';
import { BookAnswer } from './BookAnswer';
import { ConsentRow } from './ConsentRow';
import { PaymentOptions } from './PaymentOptions';
import { useBookScroll } from './useBookScroll';
import { usePaymentSettings } from './usePaymentSettings';

/** The last page of the checkout: what is bought, and how it is paid. The frame's button books it. */
export function Book({ isCapture = false, screenRef, hideTop, hideBottom, ...frame }: StepPageProps) {
  const styles = sheet(useColors());
  const isPaymentData = useAppSelector((state) => selectPayment(state).isPaymentData);
  const paymentSettings = usePaymentSettings();
  const { scroll, scrollTo } = useBookScroll();
  const consent = useRef<View>(null);
  const { bookClicked, isCheckBoxCheck } = frame;
  useEffect(() => {
    if (bookClicked > 0 && !isCheckBoxCheck) scrollTo(consent.current);
  }, [bookClicked, isCheckBoxCheck, scrollTo]);

  if (!isPaymentData) return null;
  return (
    <ScrollView
      ref={scroll}
      overScrollMode="never"
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      scrollEnabled={!isCapture}
      style={styles.page}
    >
      <View ref={screenRef} collapsable={false} style={isCapture ? styles.photographed : styles.content}>
        {!hideTop && (
          <>
            <BookAnswer scrollTo={scrollTo} />
            <PaymentOptions isCapture={isCapture} paymentSettings={paymentSettings} scrollTo={scrollTo} />
          </>
        )}
        {!hideBottom && <ConsentRow {...frame} isCapture={isCapture} row={consent} />}
      </View>
    </ScrollView>
  );
}

export const BookStep = PaymentStep(Book, 'book');
export default BookStep;

const sheet = themed((colors) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.page },
    content: { gap: 12, padding: 12, paddingBottom: 24 },
    photographed: { gap: 12, padding: 12, backgroundColor: 'white' },
  }),
);
