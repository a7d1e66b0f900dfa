import { ScrollView, StyleSheet, View } from 'react-native';
import { themed, useColors } from '../../../../common/ui/colors';
import { Login } from '../../../signIn/Login';
import { useAppSelector } from '../../../store/hooks';
import { selectHotel } from '../../../store/hotel';
import { selectContract, selectPayment, selectPriceDetails } from '../../../store/payment/paymentSelectors';
import { CarInPath } from '../../car/CarInPath';
import { pageScrolled } from '../../car/useCarInPath';
import { LostWithBrand } from '../../extras/LostExtras';
import { PaymentStep } from '../../frame/PaymentStep';
import { ProcessingButton } from '../../frame/ProcessingButton';
import type { StepPageProps } from '../../frame/stepPage';
import { ForterLoader } from '../../fraud/ForterLoader';
import { PriceDetails } from '../../price/panel/PriceDetails';
import { LoyaltyRedemptionBanner } from '../../price/points/PaymentPointsOffer';
import { CfarBook } from '../../review/tiles/CancelForAnyReason';
import { Pellmora } from '../../review/tiles/MissedConnections';
import { TravelProtection } from '../../review/tiles/TravelProtection';
import { isVerified } from '../../steps';
import { FormerExtras } from '../../travellers/FormerExtras';
import { BookErrorNotice } from './BookErrorNotice';
import { BookLinks } from './BookLinks';
import { PayBrightFailure, ResortFee, TimerNotice } from './BookNotices';
import { ConsentRow } from './ConsentRow';
import { PaymentOptions } from './PaymentOptions';
import { paymentOptionStyles } from './paymentOptionStyles';
import { TripBlock } from './TripBlock';
import { PaymentTermsAndConditions } from './terms/PaymentTermsAndConditions';
import { type BookPage, useBookPage } from './useBookPage';
import { useNearbyExperiment, useOfferedProtection } from './useOfferedProtection';
import { usePaymentSettings } from './usePaymentSettings';

type HalfProps = { page: BookPage; frame: StepPageProps; offers: ReturnType<typeof useOfferedProtection> };

/** The payment methods, and the extras that protect the booking. */
function UpperHalf({ page, frame, offers }: HalfProps) {
  const isCapture = Boolean(frame.isCapture);
  const { scrollTo } = page;
  const { verificationStatus, criteria } = useAppSelector(selectPayment);
  const { flightCost } = useAppSelector(selectPriceDetails).flightPrice;
  const paymentSettings = usePaymentSettings();
  const { lapInfants = 0, seatInfants = 0, children = 0, kids = 0 } = criteria?.numTravelers ?? {};
  return (
    <>
      <BookErrorNotice scrollTo={scrollTo} />
      <FormerExtras />
      <LostWithBrand />
      <TimerNotice />
      {isVerified(verificationStatus) && !isCapture && <LoyaltyRedemptionBanner />}
      <PayBrightFailure scrollTo={scrollTo} />
      {!isCapture && <ForterLoader />}
      <PaymentOptions {...{ isCapture, paymentSettings, scrollTo }} />
      {offers.showsInsurance && (
        <TravelProtection
          isPaymentStep
          isChildOrInfantInPax={lapInfants + seatInfants + children + kids > 0}
        />
      )}
      {offers.cancelAnytime && (
        <CfarBook
          mirrellService={offers.cancelAnytime}
          flightCost={flightCost}
          tripType={criteria?.tripType}
        />
      )}
    </>
  );
}

/** The trip, its price, and the terms that the traveller agrees to. */
function LowerHalf({ page, frame, offers }: HalfProps) {
  const isCapture = Boolean(frame.isCapture);
  const { terms } = paymentOptionStyles(useColors());
  const isNearbyTest = useNearbyExperiment();
  const opaqueType = useAppSelector(
    (state) => selectContract(state)?.OpaqueType ?? selectPayment(state).DefaultValueOpaqueType,
  );
  const isHotelSelected = useAppSelector((state) => selectHotel(state).selectedHotel > 0);
  const consent = <ConsentRow {...frame} isTest={isNearbyTest} row={page.consent} />;
  return (
    <>
      <TripBlock isCapture={isCapture} names={page.names} />
      {offers.showsPellmora && <Pellmora />}
      <View ref={page.price} collapsable={false}>
        <PriceDetails
          step="book"
          opaqueType={opaqueType}
          IsCleanCheckoutActive={globalThis.IsCleanCheckoutActive}
          onSignIn={page.onSignIn}
          handleScrollToPromoRef={page.handleScrollToPromoRef}
          selectedCarDetails={page.selectedCar}
          isHotelSelected={isHotelSelected}
          onRemoveCarPress={page.removeCar}
        />
      </View>
      <View style={terms}>
        <BookLinks />
        <ResortFee />
        <PaymentTermsAndConditions consent={isNearbyTest && consent} />
        {!isNearbyTest && consent}
      </View>
    </>
  );
}

/** The payment page. The button that sends the booking is in the frame around it. */
export function Book(frame: StepPageProps) {
  const { isCapture = false, hideTop, hideBottom } = frame;
  const styles = sheet(useColors());
  const page = useBookPage(frame);
  const offers = useOfferedProtection();
  const isPaymentData = useAppSelector((state) => selectPayment(state).isPaymentData);
  if (!isPaymentData) return null;
  const halfProps = { page, frame, offers };
  return (
    <>
      {page.isLoginShown && <Login currPage="Review" onClose={page.closeLogin} />}
      <ScrollView
        ref={page.scroll}
        onScroll={pageScrolled.raise}
        scrollEventThrottle={16}
        overScrollMode="never"
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        scrollEnabled={!isCapture}
        style={styles.page}
      >
        <View
          ref={frame.screenRef}
          collapsable={false}
          style={[styles.content, isCapture && styles.photographed]}
        >
          {!hideTop && <UpperHalf {...halfProps} />}
          <CarInPath
            selectedCar={page.selectedCar}
            setSelectedCar={page.setSelectedCar}
            removals={page.removals}
          />
          {!hideBottom && <LowerHalf {...halfProps} />}
          {isCapture && hideTop && <ProcessingButton />}
        </View>
      </ScrollView>
    </>
  );
}

export const BookStep = PaymentStep(Book, 'book');
export default BookStep;

const sheet = themed((colors) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.page },
    content: { gap: 12, padding: 12, paddingBottom: 24 },
    photographed: { backgroundColor: 'white' },
  }),
);
