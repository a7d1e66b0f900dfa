import { useEffect, useState } from 'react';
import { ActivityIndicator, StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { themed, useColors } from '../../../../common/ui/colors';
import { LiveText } from '../../../../common/ui/LiveRegion';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { airHistory } from '../../../config/airHistory';
import { useAppSelector } from '../../../store/hooks';
import { selectContract, selectPayment, selectSeatMap } from '../../../store/payment/paymentSelectors';
import { InActivityPopUp } from '../../../timeout/InActivityPopUp';
import { statusBarStyle, useSkin } from '../../../ui/skins/airSkin';
import { currentQuery } from '../../checkoutRoutes';
import { isOfContract } from '../../contractNames';
import { isVerified } from '../../steps';
import { CabinMap } from '../grid/CabinMap';
import { ChosenSeats } from './ChosenSeats';
import { SeatActions } from './SeatActions';
import { SegmentTabs, TitleBar } from './SeatHeader';
import { SeatFeeNote, SeatMapLegends } from './SeatMapLegends';
import { UpgradeSection } from './SeatsNeedUpgrade';
import { type SeatPage, useSeatPage } from './useSeatPage';

function Wait() {
  const colors = useColors();
  return (
    <ActivityIndicator
      style={[sheet(colors).fill, useSkin().seatmapBg]}
      size="large"
      color={colors.link}
      testID="seats-loading"
    />
  );
}

function FlightSeats({ page }: { page: SeatPage }) {
  const seats = useAppSelector(selectSeatMap);
  const isCrowded = useIsCrowded();
  const styles = sheet(useColors());
  const { blackWhite } = useSkin();
  const { seatmap, passengers, selectedSeats, currSegment, HandicappedAccessibleSeatsExist } = seats;
  if (seats.hideSeatMap && !seats.isSeatMapLoadCompleted) return <Wait />;
  if (!seatmap?.RowsCount || !seats.anySeatAvailableToBook) return <UpgradeSection page={page} />;
  return (
    <CabinMap
      {...{ seatmap, passengers, selectedSeats, currSegment, HandicappedAccessibleSeatsExist }}
      modalInfo={page.modalInfo}
      onSeatClick={page.onSeatClick}
      assignSeatToPassenger={page.assignSeatToPassenger}
      assignSitTogether={page.assignSitTogether}
      closeModal={page.closeModal}
    >
      {isCrowded && !seats.isGeneric && (
        <View style={[blackWhite, styles.notes]}>
          <SeatFeeNote />
          <SeatMapLegends />
        </View>
      )}
    </CabinMap>
  );
}

function VerificationNote() {
  const status = useAppSelector((state) => selectPayment(state).verificationStatus);
  const styles = sheet(useColors());
  if (isVerified(status)) return null;
  return (
    <LiveText role="alert" style={styles.verifying}>
      {globalThis.iLn.PaymentResources.VerificationInProgressMsg}
    </LiveText>
  );
}

export function SeatPageContent() {
  const page = useSeatPage();
  const { selectedSeatMapList, seatPriceSummary, isSeatMapLoadCompleted, totalSeatMapSegmentst } =
    useAppSelector(selectSeatMap);
  const isChosen = Boolean(selectedSeatMapList && seatPriceSummary && seatPriceSummary.TotalSeatSelected > 0);
  if (page.isSeatMapAvailable && isChosen && !page.showSeatMap) return <ChosenSeats showMap={page.showMap} />;
  const hasFlights = page.isSeatMapAvailable && Boolean(totalSeatMapSegmentst?.length);
  return (
    <>
      <TitleBar skip={page.skip} />
      <VerificationNote />
      {hasFlights ? (
        <>
          <SegmentTabs next={page.next} />
          <FlightSeats page={page} />
          <SeatActions page={page} />
        </>
      ) : isSeatMapLoadCompleted ? (
        <UpgradeSection page={page} />
      ) : (
        <Wait />
      )}
    </>
  );
}

/**
 * Step between the travellers and the payment. Uses the checkout that is already open, and does not load one itself.
 */
export function Seatmap() {
  const payment = useAppSelector(selectPayment);
  const { criteria } = payment;
  // If the traveller has opened another fare and then steps back to this page, they would choose seats for that other
  // fare.
  const [isOtherFare] = useState(() => {
    const query = currentQuery();
    return Boolean(query.locatorkey) && !isOfContract(query, payment);
  });
  const isPaymentData = payment.isPaymentData && !isOtherFare;
  const contractDetail = useAppSelector(selectContract);
  const styles = sheet(useColors());
  useEffect(() => {
    // A reopened app knows the address but not the fare, which the first step loads.
    const { search } = airHistory.location;
    if (!isPaymentData) airHistory.replace({ pathname: '/air/review', search });
  }, [isPaymentData]);
  if (!isPaymentData) return <View style={styles.page} />;
  return (
    <SafeAreaView edges={['top']} style={styles.page}>
      <StatusBar barStyle={statusBarStyle()} />
      <SeatPageContent />
      <InActivityPopUp criteria={criteria} contractDetail={contractDetail} />
    </SafeAreaView>
  );
}

export default Seatmap;

const sheet = themed((colors) =>
  StyleSheet.create({
    fill: { flex: 1 },
    page: { flex: 1, backgroundColor: colors.card },
    notes: { gap: 8, padding: 12 },
    verifying: {
      fontSize: 13,
      textAlign: 'center',
      padding: 8,
      color: colors.link,
      backgroundColor: colors.card,
    },
  }),
);
