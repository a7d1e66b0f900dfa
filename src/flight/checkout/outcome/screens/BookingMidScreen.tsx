import { useEffect } from 'react';
import { StatusBar } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useColors } from '../../../../common/ui/colors';
import type { RouteProps } from '../../../app/airRoutes';
import { selectMidScreen } from '../../../store/bookingMidScreen';
import { useAppDispatch, useAppSelector, useAppStore } from '../../../store/hooks';
import { selectPayment } from '../../../store/payment/selectors';
import { skinStyles } from '../../../ui/skins/airSkin';
import { initPayment } from '../../payment/initPayment';
import { getBookingMidscreenData } from '../wait';
import { BookingErrorsMessage } from './BookingErrorsMessage';
import { BookingNextMidScreen } from './BookingNextMidScreen';
import { midScreenStyles } from './midScreenStyles';

/** These ask something of their own, or lead on by themselves. */
const withoutErrors = ['UPSELLSOLDOUT', 'SOLDOUT', 'NOTBOOKED', 'SIMILARBOOKING', 'CHANGEPRICE'];

function Question({ location }: Pick<RouteProps, 'location'>) {
  const { bookingStatus, showErrorMessage, redirectUrl } = useAppSelector(selectMidScreen);
  if (!showErrorMessage || withoutErrors.includes(bookingStatus ?? '')) return null;
  return <BookingErrorsMessage {...{ bookingStatus, location, redirectUrl }} />;
}

/** Between the press that books and its outcome. What follows a final status is opened by the wait itself. */
export function BookingMidScreen({ location }: RouteProps) {
  const store = useAppStore();
  const dispatch = useAppDispatch();
  const styles = midScreenStyles(useColors());
  // biome-ignore lint/correctness/useExhaustiveDependencies: one wait for each time the page is opened
  useEffect(() => {
    const { isPaymentData } = selectPayment(store.getState());
    if (!isPaymentData) void dispatch(initPayment(location.search, 'bookingmidscreen'));
    void dispatch(getBookingMidscreenData());
  }, []);
  return (
    <SafeAreaView edges={['top']} style={[styles.page, skinStyles.headerBgColor]}>
      <StatusBar
        translucent
        backgroundColor={skinStyles.headerBgColor.backgroundColor}
        barStyle={globalThis.theme === 'dark' ? 'light-content' : 'dark-content'}
      />
      <BookingNextMidScreen />
      <Question location={location} />
    </SafeAreaView>
  );
}
