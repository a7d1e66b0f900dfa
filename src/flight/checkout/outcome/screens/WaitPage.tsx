import { useEffect } from 'react';
import { StatusBar, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { getKeyValQueryString } from '../../../../common/links/queryString';
import { useColors } from '../../../../common/ui/colors';
import type { RouteProps } from '../../../config/airRoutes';
import { selectMidScreen } from '../../../store/bookingMidScreen';
import { useAppDispatch, useAppSelector, useAppStore } from '../../../store/hooks';
import { selectPayment } from '../../../store/payment/paymentSelectors';
import { FallBackErrorBoundary } from '../../../ui/FallBackErrorBoundary';
import { statusBarStyle } from '../../../ui/skins/airSkin';
import { isOfContract } from '../../contractNames';
import { ForterLoader } from '../../fraud/ForterLoader';
import { initPayment } from '../../payment/load/initPayment';
import { clearAlbum } from '../pictures/album';
import { CaptureScreen } from '../pictures/CaptureScreen';
import { getBookingMidscreenData } from '../pollBookingStatus';
import { manageInusrance } from '../protectionOffer';
import { rebook } from '../rebook';
import { rejectRebook } from '../waitRedirections';
import { BookingErrorsMessage } from './BookingStopped';
import { midScreenStyles } from './midScreenStyles';
import { ChangePrice } from './price/ChangePrice';
import { UpSellSoldout } from './price/LostUpgrade';
import { SimilarBooking } from './SimilarBooking';
import { BookingNextMidScreen } from './WaitWithProtection';

/** Statuses without an error message, because another page opens by itself. */
const withoutErrors = ['SOLDOUT', 'NOTBOOKED'];

function WaitWithOffer() {
  const dispatch = useAppDispatch();
  const criteria = useAppSelector((state) => selectPayment(state).criteria);
  const callManageInusrance = (isChosen: boolean) => dispatch(manageInusrance(isChosen));
  return (
    <BookingNextMidScreen
      {...useAppSelector(selectMidScreen)}
      manageInusrance={callManageInusrance}
      criteria={criteria}
    />
  );
}

function Question({ location }: Pick<RouteProps, 'location'>) {
  const dispatch = useAppDispatch();
  const { bookingStatus, showErrorMessage, redirectUrl, similarBookingUrl } = useAppSelector(selectMidScreen);
  const saveScreenOnChangePrice = (type: number) => dispatch(rebook(type));
  if (bookingStatus === 'SIMILARBOOKING') {
    return <SimilarBooking {...{ rebook, rejectRebook, similarBookingUrl }} />;
  }
  if (bookingStatus === 'UPSELLSOLDOUT') return <UpSellSoldout rebook={saveScreenOnChangePrice} />;
  if (bookingStatus === 'CHANGEPRICE') return <ChangePrice rebook={saveScreenOnChangePrice} />;
  if (!showErrorMessage || withoutErrors.includes(bookingStatus ?? '')) return null;
  return <BookingErrorsMessage {...{ bookingStatus, location, redirectUrl }} />;
}

function Wait({ location }: RouteProps) {
  const store = useAppStore();
  const dispatch = useAppDispatch();
  const colors = useColors();
  const styles = midScreenStyles(colors);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, when the page opens
  useEffect(() => {
    clearAlbum();
    const payment = selectPayment(store.getState());
    const isPaymentLoaded =
      payment.isPaymentData && isOfContract(getKeyValQueryString(location.search), payment);
    if (!isPaymentLoaded) void dispatch(initPayment(location.search, 'bookingmidscreen'));
    void dispatch(getBookingMidscreenData());
  }, []);
  return (
    <SafeAreaView edges={['top']} style={[styles.page, { backgroundColor: colors.header }]}>
      <StatusBar translucent backgroundColor={colors.header} barStyle={statusBarStyle()} />
      <ForterLoader />
      <View style={styles.fill}>
        <WaitWithOffer />
      </View>
      <Question location={location} />
      <FallBackErrorBoundary>
        <CaptureScreen isrecommended={getKeyValQueryString(location.search).isrecommended} />
      </FallBackErrorBoundary>
    </SafeAreaView>
  );
}

/**
 * The wait page, shown after a booking was sent until it has an outcome. The next page then opens by itself. The key
 * restarts the page when it is opened for another booking.
 */
export const BookingMidScreen = (props: RouteProps) => <Wait key={props.location.search} {...props} />;
