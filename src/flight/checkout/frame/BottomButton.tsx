import { Image, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { useColors } from '../../../common/ui/colors';
import { PressArea } from '../../../common/ui/PressArea';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { selectHotel } from '../../store/hotel';
import { selectPaymentMethods, selectSeatMap } from '../../store/payment/paymentSelectors';
import { CDN_URL } from '../../ui/cdn';
import { useSkin } from '../../ui/skins/airSkin';
import { commonStyles } from '../../ui/styles/commonStyles';
import { bookLabel } from '../payment/bookLabel';
import { purchaseState } from '../payment/purchaseState';
import { selectDue } from '../price/ledger';
import { ProcessingButton } from './ProcessingButton';
import type { FrameStep } from './stepPage';

const texts = () => globalThis.iLn.PaymentResources;

const Lock = () => (
  <Svg width={10} height={12} viewBox="0 0 20 24" aria-hidden>
    <Path d="M2 10H18V23H2Z" fill="white" />
    <Path d="M5 10V7A5 5 0 0 1 15 7V10" stroke="white" strokeWidth={2.5} fill="none" />
  </Svg>
);

type BookButtonProps = {
  step: FrameStep;
  isCapture: boolean;
  onPress: () => void;
  /** The booking charges the card of an earlier attempt, whichever method is selected now. */
  isRecommended?: boolean;
};

export function BookButton({ step, isCapture, onPress, isRecommended }: BookButtonProps) {
  const isBooking = useAppSelector((state) => state.airPayment.addLoadingClass);
  const method = useAppSelector((state) => selectPaymentMethods(state).selectedPaymentMethod);
  const { getState } = useAppStore();
  const amountDue = useAppSelector(selectDue);
  const { bookButtonBg } = useSkin();
  // `applybuy`, which this app does not offer, has its own button.
  if (method === 'applybuy' && !isRecommended) return null;

  const isUnderWay = isBooking || isCapture;
  const label = bookLabel({ method, isRecommended, isCardChange: step === 'ccdpayment' });
  const press = () => {
    purchaseState(getState).pressedPrice = amountDue;
    onPress();
  };
  return (
    <PressArea
      style={[commonStyles.bookButton, bookButtonBg]}
      onPress={press}
      aria-busy={isBooking}
      testID="book-button"
    >
      {isBooking && <Image source={{ uri: CDN_URL.common.greenLoader }} style={styles.loader} />}
      <Text style={styles.title}>{isUnderWay ? texts().BookingIsProcessing : label}</Text>
      <View style={styles.note}>
        {!isUnderWay && <Lock />}
        <Text style={styles.noteText}>
          {isUnderWay
            ? texts().DoNotCloseBrowserOrHitBackButton
            : ` ${texts().SecurePayment.toLocaleUpperCase()}`}
        </Text>
      </View>
    </PressArea>
  );
}

function ContinueButton({
  step,
  isEditPax,
  onPress,
}: {
  step: FrameStep;
  isEditPax: boolean;
  onPress: () => void;
}) {
  const { isSeatMapAvailable } = useAppSelector(selectSeatMap);
  const { IsShowCrossSellHotel } = useAppSelector(selectHotel);
  const { action } = useColors();
  const afterPassengers = () => {
    if (isEditPax) return texts().Update;
    if (isSeatMapAvailable) return texts().ContinueToSeats;
    return IsShowCrossSellHotel ? texts().ContinueToHotels : texts().ContinuetoFinalStep;
  };
  return (
    <PressArea style={{ backgroundColor: action }} onPress={onPress} testID="continue-button">
      <Text style={commonStyles.button}>
        {step === 'pax' ? afterPassengers() : texts().ContinueToNextStep}
      </Text>
    </PressArea>
  );
}

type BottomButtonProps = {
  step: FrameStep;
  isEditPax: boolean;
  isCapture: boolean;
  onNextClick: () => void;
  onBookClicked: () => void;
};

export function BottomButton({ step, isEditPax, isCapture, onNextClick, onBookClicked }: BottomButtonProps) {
  const isBooking = useAppSelector((state) => state.airPayment.addLoadingClass);
  const { card } = useColors();
  if (step === 'hotels' || step === 'applePayDetails') return null;
  const isPaymentPage = step === 'book' || step === 'ccdpayment';
  return (
    <SafeAreaView edges={['bottom']} style={{ backgroundColor: card }}>
      {isPaymentPage ? (
        <BookButton step={step} isCapture={isCapture} onPress={onBookClicked} />
      ) : isBooking ? (
        // The traveller has gone back from a booking that is being sent and can no longer be changed.
        <ProcessingButton />
      ) : (
        <ContinueButton step={step} isEditPax={isEditPax} onPress={onNextClick} />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  loader: { position: 'absolute', top: 0, left: 0, width: '100%', height: 14 },
  title: { color: 'white', fontSize: 18.7, fontWeight: 'bold', textAlign: 'center', paddingTop: 6 },
  // Small white text needs a darker background than the button's.
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'stretch',
    marginTop: 4,
    paddingVertical: 3,
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
  noteText: { color: 'white', fontSize: 11, fontWeight: 'bold', textAlign: 'center' },
});
