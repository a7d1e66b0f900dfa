import { useEffect } from 'react';
import { StatusBar, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { getKeyValQueryString } from '../../../../common/queryString';
import { useColors } from '../../../../common/ui/colors';
import type { RouteProps } from '../../../config/airRoutes';
import { selectMidScreen } from '../../../store/bookingMidScreen';
import { useAppDispatch, useAppSelector, useAppStore } from '../../../store/hooks';
import { selectPayment } from '../../../store/payment/paymentSelectors';
import { FallBackErrorBoundary } from '../../../ui/FallBackErrorBoundary';
import { isOfContract } from '../../contractNames';
import { ForterLoader } from '../../fraud/ForterLoader';
import { initPayment } from '../../payment/load/initPayment';
import { getBookingMidscreenData } from '../askForStatus';
import { closeAlbum } from '../pictures/album';
import { CaptureScreen } from '../pictures/CaptureScreen';
import { manageInusrance } from '../protectionOffer';
import { rebook } from '../rebook';
import { rejectRebook } from '../waysFromWait';
import { BookingErrorsMessage } from './BookingStopped';
import { midScreenStyles } from './midScreenStyles';
import { ChangePrice } from './price/ChangePrice';
import { UpSellSoldout } from './price/LostUpgrade';
import { SimilarBooking } from './SimilarBooking';
import { BookingNextMidScreen } from './WaitWithProtection';

/** These lead on by themselves. */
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

/** What the status asks of the traveller, if anything. */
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: one wait for each time the page is opened
  useEffect(() => {
    closeAlbum();
    const payment = selectPayment(store.getState());
    const isKnown = payment.isPaymentData && isOfContract(getKeyValQueryString(location.search), payment);
    if (!isKnown) void dispatch(initPayment(location.search, 'bookingmidscreen'));
    void dispatch(getBookingMidscreenData());
  }, []);
  return (
    <SafeAreaView edges={['top']} style={[styles.page, { backgroundColor: colors.header }]}>
      <StatusBar
        translucent
        backgroundColor={colors.header}
        barStyle={globalThis.theme === 'dark' ? 'light-content' : 'dark-content'}
      />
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
 * Between the press that books and its outcome. What follows a final status is opened by the wait itself. One that is opened
 * from the wait of another booking begins anew.
 */
export const BookingMidScreen = (props: RouteProps) => <Wait key={props.location.search} {...props} />;
