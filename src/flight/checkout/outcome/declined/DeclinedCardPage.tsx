import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { askExperiment } from '../../../../common/askExperiment';
import { themed, useColors } from '../../../../common/ui/colors';
import { NoticeBox } from '../../../../common/ui/NoticeBox';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { useAppSelector, useAppStore } from '../../../store/hooks';
import { selectContract, selectPayment } from '../../../store/payment/paymentSelectors';
import { currentQuery } from '../../checkoutRoutes';
import { contractName } from '../../contractNames';
import { PaymentStep } from '../../frame/PaymentStep';
import type { StepPageProps } from '../../frame/stepPage';
import { ForterLoader } from '../../fraud/ForterLoader';
import { addedProtection } from '../../payment/addedProtection';
import { BookErrorNotice } from '../../payment/page/BookErrorNotice';
import { BookLinks } from '../../payment/page/BookLinks';
import { ResortFee } from '../../payment/page/BookNotices';
import { ConsentRow } from '../../payment/page/ConsentRow';
import { PaymentOptions } from '../../payment/page/PaymentOptions';
import { paymentOptionStyles } from '../../payment/page/paymentOptionStyles';
import { TripBlock } from '../../payment/page/TripBlock';
import { PaymentTermsAndConditions } from '../../payment/page/terms/PaymentTermsAndConditions';
import { useBookPage } from '../../payment/page/useBookPage';
import { usePaymentSettings } from '../../payment/page/usePaymentSettings';
import { PriceDetails } from '../../price/panel/PriceDetails';

/** Returns whether an experiment shows its variant of the consent to other airports or dates. */
function useAlternateExperiment(): boolean {
  const contract = useAppSelector(selectContract);
  const isAlternate = Boolean(contract?.IsNearByAirport || contract?.alternateDate);
  const [isOn, setOn] = useState(false);
  useEffect(() => {
    if (!isAlternate || !globalThis.Ombrix?.assignToTest) return;
    void askExperiment('alt_nearby_hightlight', 'control').then((variation) => {
      if (variation !== 'variation') return;
      logEvent({ ...analyticsEvents.altDateNearbyShown });
      setOn(true);
    });
  }, [isAlternate]);
  return isOn;
}

function Declined() {
  const styles = sheet(useColors());
  const { bookingnumber, locatorkey, cid } = currentQuery();
  const { getState } = useAppStore();
  const isProtected = addedProtection(getState, contractName(locatorkey, cid)) !== undefined;
  const { BookingHeaderText, CcdHeaderText, CcdHaederMsg, ProtectionAfterCard } =
    globalThis.iLn.PaymentResources;
  if (!bookingnumber) return null;
  const [before, bold, after] = CcdHaederMsg.split(/<\/?b>/);
  return (
    <>
      <Text role="heading" style={styles.number}>{`${BookingHeaderText}${bookingnumber}`}</Text>
      <NoticeBox kind="error" title={CcdHeaderText}>
        <Text style={styles.text}>
          {before}
          <Text style={styles.bold}>{bold}</Text>
          {after}
          {isProtected && ` ${ProtectionAfterCard}`}
        </Text>
      </NoticeBox>
    </>
  );
}

/** Page that takes another card for a booking whose card was declined. */
export function CcdPage(frame: StepPageProps) {
  const colors = useColors();
  const styles = sheet(colors);
  const page = useBookPage(frame);
  const paymentSettings = usePaymentSettings();
  const isAlternateTest = useAlternateExperiment();
  const { isPaymentData, DefaultValueOpaqueType } = useAppSelector(selectPayment);
  const contract = useAppSelector(selectContract);
  const car = useAppSelector((state) => state.airPayment.sent?.car);
  if (!isPaymentData) return null;
  const consent = (
    <ConsentRow {...frame} isTest={isAlternateTest} testAction="near_alt_displayed" row={page.consent} />
  );
  return (
    <ScrollView
      ref={page.scroll}
      overScrollMode="never"
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      <Declined />
      <BookErrorNotice scrollTo={page.scrollTo} isCardChange />
      <ForterLoader />
      <PaymentOptions isCcdOnApps isCapture={false} {...{ paymentSettings }} scrollTo={page.scrollTo} />
      <TripBlock isCcdOnApps isCapture={false} names={page.names} />
      <PriceDetails
        step="book"
        isCcdOnApps
        opaqueType={contract?.OpaqueType ?? DefaultValueOpaqueType}
        selectedCarDetails={car}
        IsCleanCheckoutActive={globalThis.IsCleanCheckoutActive}
        onSignIn={page.onSignIn}
        handleScrollToPromoRef={page.handleScrollToPromoRef}
      />
      <View style={paymentOptionStyles(colors).terms}>
        <BookLinks />
        <ResortFee />
        <PaymentTermsAndConditions consent={isAlternateTest && consent} />
        {!isAlternateTest && consent}
      </View>
    </ScrollView>
  );
}

export const DeclinedCardStep = PaymentStep(CcdPage, 'ccdpayment');

const sheet = themed((colors) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.page },
    content: { gap: 12, padding: 12, paddingBottom: 24 },
    number: {
      padding: 12,
      borderRadius: 6,
      overflow: 'hidden',
      fontSize: 16,
      fontWeight: 'bold',
      color: colors.text,
      backgroundColor: colors.card,
    },
    text: { fontSize: 14, lineHeight: 20, color: colors.text },
    bold: { fontWeight: 'bold' },
  }),
);
