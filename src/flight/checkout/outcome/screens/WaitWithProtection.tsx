import { useEffect, useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { parameterizedString } from '../../../../common/text/placeholders';
import { actionText, themed, useColors } from '../../../../common/ui/colors';
import { LiveRegion, LiveText } from '../../../../common/ui/LiveRegion';
import { Mark } from '../../../../common/ui/Mark';
import { PressArea } from '../../../../common/ui/PressArea';
import {
  type BookingMidScreenData,
  type MidScreenBooking,
  selectMidScreen,
} from '../../../store/bookingMidScreen';
import { useAppSelector } from '../../../store/hooks';
import { selectTravelers } from '../../../store/payment/paymentSelectors';
import { selectCurrency } from '../../../store/session';
import type { Criteria } from '../../../store/types';
import { writePrice } from '../../../ui/Currency';
import { CDN_URL } from '../../../ui/cdn';
import { FallBackErrorBoundary } from '../../../ui/FallBackErrorBoundary';
import { LONG_WAIT_MS } from '../waitTimes';
import { BookingNextTravelProtection } from './ProtectionOnOffer';

type BookingNextMidScreenProps = Pick<
  BookingMidScreenData,
  'showInsuranceOnMidScreen' | 'bookingData' | 'isInsuranceBookingNextSelected' | 'isSkipToastShow'
> & {
  /** True adds the protection to the booking that is under way, false skips it. */
  manageInusrance: (isChosen: boolean) => void;
  criteria: Criteria | null | undefined;
};

const QUESTIONS = ['SIMILARBOOKING', 'UPSELLSOLDOUT', 'CHANGEPRICE'];

const texts = () => globalThis.iLn.PaymentResources;

const hasChild = (criteria: BookingNextMidScreenProps['criteria']): boolean => {
  const { lapInfants = 0, seatInfants = 0, children = 0, kids = 0 } = criteria?.numTravelers ?? {};
  return lapInfants + seatInfants + children + kids > 0;
};

function useIsLongWait(): boolean {
  const status = useAppSelector((state) => selectMidScreen(state).bookingStatus);
  const [longStatus, setLongStatus] = useState<string | null>();
  useEffect(() => {
    const timer = setTimeout(setLongStatus, LONG_WAIT_MS, status);
    return () => clearTimeout(timer);
  }, [status]);
  return longStatus === status;
}

const Wait = () => {
  const styles = sheet(useColors());
  const isLong = useIsLongWait();
  // True while a question covers the message below. After the answer, a new key remounts the message, so that screen
  // readers announce it again.
  const isQuestionOpen = QUESTIONS.includes(
    useAppSelector((state) => selectMidScreen(state).bookingStatus) ?? '',
  );
  const email = useAppSelector((state) => selectTravelers(state)?.[0]?.Email);
  const { ChosenWell, PrepareBooking, DoNotCloseBrowserOrHitBackButton, LongWait, YourEmail } = texts();
  return (
    <LiveRegion key={String(isQuestionOpen)} aria-hidden={isQuestionOpen} role="alert" style={styles.wait}>
      <Image source={{ uri: CDN_URL.bookingMidScreenLoaders.loader2 }} style={styles.loader} />
      <Text accessibilityRole="header" style={styles.title}>
        {ChosenWell}
      </Text>
      <Text style={styles.prepare}>{PrepareBooking}</Text>
      <Text style={styles.stay}>
        {isLong ? parameterizedString(LongWait, email || YourEmail) : DoNotCloseBrowserOrHitBackButton}
      </Text>
    </LiveRegion>
  );
};

function ProtectionBenefits() {
  const colors = useColors();
  const styles = sheet(colors);
  const { PlanUnExpected, ProtectCostTrip } = texts();
  return (
    <View style={styles.promises}>
      {[PlanUnExpected, ProtectCostTrip].map((promise) => (
        <View key={promise} style={styles.promise}>
          <Mark name="tick" size={16} color={colors.success} />
          <Text style={styles.promiseText}>{promise}</Text>
        </View>
      ))}
    </View>
  );
}

type OfferProps = Omit<BookingNextMidScreenProps, 'bookingData' | 'showInsuranceOnMidScreen'> & {
  booking: MidScreenBooking;
};

function Offer({ booking, criteria, manageInusrance, ...choice }: OfferProps) {
  const styles = sheet(useColors());
  const currency = useAppSelector(selectCurrency);
  const { CreditEnding, WillCharged, AddInsurance, AddProtection } = texts();
  const { SkipTravelProtection, BookingInprogress } = texts();
  const { InsuranceAmount = 0, TotalInsurancePrice = 0, PaymentDetails } = booking;
  const { InsuranceCharge = TotalInsurancePrice } = booking;
  const charge = writePrice(InsuranceCharge, currency);
  const card = PaymentDetails?.cardNumber;
  return (
    <ScrollView overScrollMode="never" style={styles.offers} contentContainerStyle={styles.offer}>
      <BookingNextTravelProtection
        insurancePrice={InsuranceAmount}
        isChildOrInfantInPax={hasChild(criteria)}
      />
      <ProtectionBenefits />
      {Boolean(card) && (
        <Text
          style={styles.text}
        >{`${CreditEnding} ${String(card).slice(-4)} ${WillCharged} ${charge}`}</Text>
      )}
      <PressArea
        onPress={() => manageInusrance(true)}
        accessibilityLabel={AddInsurance}
        aria-pressed={choice.isInsuranceBookingNextSelected}
        style={styles.add}
      >
        {choice.isInsuranceBookingNextSelected && (
          <Image
            source={{ uri: CDN_URL.bookingMidScreenLoaders.ctaLoader }}
            style={StyleSheet.absoluteFill}
          />
        )}
        <Text style={styles.addText}>{`${AddProtection} ${charge}`}</Text>
      </PressArea>
      <PressArea onPress={() => manageInusrance(false)} style={styles.skip}>
        <Text style={styles.skipText}>{SkipTravelProtection}</Text>
      </PressArea>
      {choice.isSkipToastShow && (
        <LiveText role="alert" style={styles.text}>
          {BookingInprogress}
        </LiveText>
      )}
    </ScrollView>
  );
}

/** Content of the wait page, with the protection offer if there is one. */
export function BookingNextMidScreen(props: BookingNextMidScreenProps) {
  const { showInsuranceOnMidScreen, bookingData, ...offer } = props;
  const styles = sheet(useColors());
  const isOffered = showInsuranceOnMidScreen && (bookingData?.InsuranceAmount ?? 0) > 0;
  return (
    <View style={[styles.page, !isOffered && styles.alone]}>
      <Wait />
      {isOffered && bookingData && (
        <FallBackErrorBoundary>
          <Offer {...offer} booking={bookingData} />
        </FallBackErrorBoundary>
      )}
    </View>
  );
}

const sheet = themed((colors) => {
  const text = { fontSize: 16, lineHeight: 22, color: colors.text, textAlign: 'center' } as const;
  const button = { minHeight: 48, borderRadius: 6, alignItems: 'center', justifyContent: 'center' } as const;
  return StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.card },
    alone: { justifyContent: 'center' },
    wait: { alignItems: 'center', gap: 14, paddingBottom: 20 },
    loader: { width: '100%', height: 44 },
    title: {
      fontSize: 22,
      fontWeight: 'bold',
      color: colors.text,
      textAlign: 'center',
      marginHorizontal: 16,
    },
    text,
    prepare: { ...text, marginHorizontal: 16 },
    stay: {
      ...text,
      maxWidth: '85%',
      padding: 12,
      borderRadius: 6,
      overflow: 'hidden',
      fontWeight: 'bold',
      backgroundColor: colors.infoGround,
    },
    offers: { flex: 1, backgroundColor: colors.page },
    offer: { padding: 12, gap: 12, paddingBottom: 32 },
    promises: { padding: 12, gap: 6, borderRadius: 4, backgroundColor: colors.successGround },
    promise: { flexDirection: 'row', gap: 8 },
    promiseText: { flex: 1, fontSize: 14, lineHeight: 20, color: colors.success },
    add: { ...button, overflow: 'hidden', padding: 10, backgroundColor: colors.action },
    addText: { ...actionText, color: colors.onAction },
    skip: { ...button, backgroundColor: colors.skeleton },
    skipText: { fontSize: 16, fontWeight: 'bold', color: colors.textSoft, textAlign: 'center' },
  });
});
