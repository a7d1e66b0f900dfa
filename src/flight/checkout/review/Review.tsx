import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import { hasCode } from '../../config/helpers/codes';
import { SoldOutAlert } from '../../listing/notices/SoldOutAlert';
import { Login } from '../../signIn/Login';
import { useAppSelector } from '../../store/hooks';
import { selectContract, selectPayment, selectUpsell } from '../../store/payment/paymentSelectors';
import { selectIsSignedIn } from '../../store/session';
import { FallBackErrorBoundary } from '../../ui/FallBackErrorBoundary';
import { PageLink } from '../../ui/PageLink';
import { currentQuery } from '../checkoutRoutes';
import { LostWithBrand } from '../extras/LostExtras';
import { baggageFeesUrl, fareRulesUrl } from '../fareLinks';
import { PaymentStep } from '../frame/PaymentStep';
import type { StepPageProps } from '../frame/stepPage';
import { PayLater } from '../payment/methods/PayLater';
import { PriceDetails } from '../price/panel/PriceDetails';
import { PriceDetailsWithoutPromo } from '../price/panel/PriceDetailsWithoutPromo';
import { PromoCodeWrapper } from '../price/promo/PromoBlock';
import { isVerified } from '../steps';
import { FormerExtras } from '../travellers/FormerExtras';
import { RenderDVLAndCancellationMessage } from './CancellationMessage';
import { RyanDisclaimer } from './LowCostAirlineNotice';
import { Ondrevo, ReviewSkeleton } from './Ondrevo';
import { AddOnPointsBanner, PointsBanner } from './PointsBanners';
import { PriceChangeView } from './PriceChangeNotice';
import { ReviewContract } from './ReviewContract';
import { BundleFlexibleTicket, FlexibleTicket } from './tiles/FlexibleTicket';
import { PurchaseBaggage } from './tiles/PurchaseBaggage';
import { SupportPackage } from './tiles/SupportPackage';
import { TravelAssistClassic } from './tiles/TravelAssistClassic';
import { TravelProtection } from './tiles/TravelProtection';
import { BrevassaUpsellTable } from './upgrades/SeveralTicketsUpgrade';
import { DynamicUpsellPopup } from './upgrades/UpgradePopUp';
import { UpsellTable } from './upgrades/UpgradeTable';
import { type ReviewPage, useReviewPage } from './useReviewPage';

const texts = () => globalThis.iLn.PaymentResources;

function FareLinks({ baggageUrl }: { baggageUrl: string | undefined }) {
  const payment = useAppSelector(selectPayment);
  const contract = useAppSelector(selectContract);
  const { textSoft } = useColors();
  const { FareRules, AndSign, additional, baggageFees, BaggageFeesPage, mayApply } = texts();
  return (
    <Text style={[styles.links, { color: textSoft }]}>
      <PageLink text={FareRules} address={fareRulesUrl(payment, contract)} title={FareRules} />
      {` ${AndSign} ${additional} `}
      <PageLink text={baggageFees} address={baggageUrl} title={BaggageFeesPage} />
      {` ${mayApply}.`}
    </Text>
  );
}

/** The chosen fare, and what the traveller should know about it. */
function UpperHalf({ page, isCapture }: { page: ReviewPage; isCapture: boolean }) {
  const sid = useAppSelector((state) => selectPayment(state).sid);
  return (
    <>
      <FormerExtras style={styles.notice} />
      <PriceChangeView />
      <RenderDVLAndCancellationMessage />
      {!isCapture && isVerified(page.status) && <PointsBanner onSignIn={page.onSignIn} />}
      <ReviewContract isCapture={isCapture} handleFlightDetailsScroll={page.handleFlightDetailsScroll} />
      <FallBackErrorBoundary>
        <UpsellTable isCapture={isCapture} />
      </FallBackErrorBoundary>
      <RyanDisclaimer />
      <FallBackErrorBoundary>
        <BrevassaUpsellTable />
      </FallBackErrorBoundary>
      {page.status === 'SOLDOUT' && (
        <SoldOutAlert showSoldout={page.showSoldout} contract={{ isSoldOut: true }} location={sid} />
      )}
    </>
  );
}

/** Extras that can be added to the fare, and the price of everything. */
function LowerHalf({ page }: { page: ReviewPage }) {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const payment = useAppSelector(selectPayment);
  const { contractDetail, isFareUpgraded } = useAppSelector(selectUpsell);
  const { lapInfants = 0, seatInfants = 0, children = 0, kids = 0 } = payment.criteria?.numTravelers ?? {};
  const baggageUrl = baggageFeesUrl(payment, contractDetail);
  const { onSignIn, handleScrollToPromoRef } = page;
  const panel = {
    step: 'review',
    opaqueType: contractDetail?.OpaqueType ?? payment.DefaultValueOpaqueType,
    payLater: (due: number) => page.lender && <PayLater lender={page.lender} due={due} />,
    IsCleanCheckoutActive: page.isClean,
  } as const;
  return (
    <>
      {page.isOndrevoShown && <Ondrevo />}
      <TravelProtection isChildOrInfantInPax={lapInfants + seatInfants + children + kids > 0} />
      {!page.isClean && isSignedIn && hasCode('ir_addon') && <AddOnPointsBanner />}
      {!isFareUpgraded && (
        <FallBackErrorBoundary>
          <PurchaseBaggage baggageUrl={baggageUrl} />
        </FallBackErrorBoundary>
      )}
      {!page.isClean && (
        <>
          <SupportPackage />
          <FlexibleTicket />
          <BundleFlexibleTicket />
          <TravelAssistClassic />
        </>
      )}
      <LostWithBrand style={styles.notice} />
      <View ref={page.price}>
        {page.isPromoApart ? (
          <>
            <PromoCodeWrapper {...{ onSignIn, handleScrollToPromoRef }} />
            <PriceDetailsWithoutPromo {...panel} />
          </>
        ) : (
          <PriceDetails {...panel} {...{ onSignIn, handleScrollToPromoRef }} />
        )}
      </View>
      <FareLinks baggageUrl={baggageUrl} />
    </>
  );
}

function Body({
  page,
  screenRef,
  isCapture,
  children,
}: { page: ReviewPage; children: ReactNode } & Pick<StepPageProps, 'screenRef' | 'isCapture'>) {
  return (
    <ScrollView
      ref={page.scroll}
      overScrollMode="never"
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      scrollEnabled={!isCapture}
    >
      <View ref={screenRef} style={isCapture ? styles.photographed : styles.content}>
        {children}
      </View>
    </ScrollView>
  );
}

/** First page of the checkout. */
export function Review({ isCapture = false, screenRef, hideTop, hideBottom }: StepPageProps) {
  const page = useReviewPage();
  const { plainPage } = useColors();
  if (currentQuery().initstep?.toLowerCase() === 'pax' && page.status === 'INPROGRESS')
    return <ReviewSkeleton />;
  return (
    <View style={[styles.page, { backgroundColor: plainPage }]}>
      {page.isLoginShown && <Login currPage="Review" onClose={page.closeLogin} />}
      <FallBackErrorBoundary>{!isCapture && <DynamicUpsellPopup />}</FallBackErrorBoundary>
      <Body page={page} isCapture={isCapture} screenRef={screenRef}>
        {!hideTop && <UpperHalf page={page} isCapture={isCapture} />}
        {!hideBottom && <LowerHalf page={page} />}
      </Body>
    </View>
  );
}

export const ReviewStep = PaymentStep(Review, 'review');
export default ReviewStep;

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingBottom: 24 },
  photographed: { backgroundColor: 'white' },
  notice: { margin: 12 },
  links: { fontSize: 13, lineHeight: 20, paddingHorizontal: 12, paddingVertical: 12 },
});
