import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { themed, useColors } from '../../../../common/ui/colors';
import { KeyboardAvoidingArea } from '../../../../common/ui/KeyboardAvoidingArea';
import { useIsSnapshot } from '../../../../common/ui/snapshotPage';
import { DebugOptions } from '../../../debugMenu/DebugMenu';
import { SoldOutAlert } from '../../../listing/notices/SoldOutAlert';
import { Login } from '../../../signIn/Login';
import { useAppSelector } from '../../../store/hooks';
import { selectContract, selectPayment } from '../../../store/payment/paymentSelectors';
import { InActivityPopUp } from '../../../timeout/InActivityPopUp';
import { FallBackErrorBoundary } from '../../../ui/FallBackErrorBoundary';
import { statusBarStyle } from '../../../ui/skins/airSkin';
import { LostExtras } from '../../extras/LostExtras';
import { BookButton } from '../../frame/BottomButton';
import { LockedWhileSending } from '../../frame/LockedWhileSending';
import { BackBar, VerificationStrip } from '../../frame/PaymentStep';
import type { OuterProps } from '../../frame/stepPage';
import { ForterLoader } from '../../fraud/ForterLoader';
import { BookErrorNotice } from '../../payment/page/BookErrorNotice';
import { BookLinks } from '../../payment/page/BookLinks';
import { ConsentRow } from '../../payment/page/ConsentRow';
import { PaymentTermsAndConditions } from '../../payment/page/terms/PaymentTermsAndConditions';
import { PriceDetails } from '../../price/panel/PriceDetails';
import { PriceDetailsWithoutPromo } from '../../price/panel/PriceDetailsWithoutPromo';
import { PromoCodeWrapper } from '../../price/promo/PromoBlock';
import { RenderDVLAndCancellationMessage } from '../../review/CancellationMessage';
import { PriceChangeView } from '../../review/PriceChangeNotice';
import { ReviewContract } from '../../review/ReviewContract';
import { DynamicUpsellPopup } from '../../review/upgrades/UpgradePopUp';
import { UpsellTable } from '../../review/upgrades/UpgradeTable';
import { PaymentDetail } from './PaymentDetail';
import { useRecommendedPayment } from './useRecommendedPayment';

type PageProps = { page: ReturnType<typeof useRecommendedPayment>; isCapture: boolean };

function Price({ page }: Pick<PageProps, 'page'>) {
  const opaqueType = useAppSelector(
    (state) => selectContract(state)?.OpaqueType ?? selectPayment(state).DefaultValueOpaqueType,
  );
  const { onSignIn, handleScrollToPromoRef } = page;
  const panel = { step: 'review', opaqueType, isRecommended: true } as const;
  if (!globalThis.seperatePromo) return <PriceDetails {...panel} {...{ onSignIn, handleScrollToPromoRef }} />;
  return (
    <>
      <PromoCodeWrapper {...{ onSignIn, handleScrollToPromoRef }} />
      <PriceDetailsWithoutPromo {...panel} />
    </>
  );
}

function Content({ page, isCapture }: PageProps) {
  return (
    <>
      {!isCapture && (
        <BookErrorNotice isRecommended scrollTo={() => page.scroll.current?.scrollTo({ y: 0 })} />
      )}
      <PriceChangeView />
      <LostExtras isPriceKnown={page.isSettled} style={layout.notice} />
      <RenderDVLAndCancellationMessage />
      <ReviewContract isCapture={isCapture} handleFlightDetailsScroll={page.handleFlightDetailsScroll} />
      <FallBackErrorBoundary>
        <UpsellTable isCapture={isCapture} />
      </FallBackErrorBoundary>
      <View ref={page.price} collapsable={false}>
        <Price page={page} />
      </View>
      <PaymentDetail />
      <View style={layout.terms}>
        <BookLinks />
        <PaymentTermsAndConditions />
        <ConsentRow isCapture={isCapture} {...page.consent} />
      </View>
      {!isCapture && <DebugOptions page="P" />}
    </>
  );
}

/** Page that books a fare recommended in place of a sold-out one, in one press and with the card of that attempt. */
export function RecommendedPayment({ isCapture = false, screenRef }: OuterProps) {
  const page = useRecommendedPayment();
  const isSnapshot = useIsSnapshot();
  const colors = useColors();
  const styles = sheet(colors);
  const { isPaymentData, criteria, verificationStatus } = useAppSelector(selectPayment);
  const contractDetail = useAppSelector(selectContract);
  return (
    <View style={styles.page}>
      {page.signIns > 0 && <Login key={page.signIns} currPage="Review" onClose={page.closeLogin} />}
      <KeyboardAvoidingArea style={layout.fill}>
        <SafeAreaView edges={['top']} style={[layout.fill, styles.header]}>
          {!isSnapshot && <StatusBar backgroundColor={colors.header} barStyle={statusBarStyle()} />}
          {!isCapture && <ForterLoader />}
          <FallBackErrorBoundary>{!isCapture && <DynamicUpsellPopup />}</FallBackErrorBoundary>
          {!isCapture && verificationStatus === 'SOLDOUT' && <SoldOutAlert contract={{ isSoldOut: true }} />}
          {!globalThis.isHomeReactNative && <BackBar onBack={page.goBack} />}
          {!page.isReady && <VerificationStrip />}
          <View style={styles.page}>
            {isPaymentData && (
              <ScrollView
                ref={page.scroll}
                scrollEnabled={!isCapture}
                overScrollMode="never"
                automaticallyAdjustKeyboardInsets
              >
                <View
                  ref={screenRef}
                  collapsable={false}
                  style={[layout.content, isCapture && layout.photographed]}
                >
                  <LockedWhileSending>
                    <Content page={page} isCapture={isCapture} />
                  </LockedWhileSending>
                </View>
              </ScrollView>
            )}
          </View>
        </SafeAreaView>
      </KeyboardAvoidingArea>
      {isPaymentData && page.isReady && !isCapture && (
        <SafeAreaView edges={['bottom']} style={styles.foot}>
          <BookButton step="book" isRecommended isCapture={false} onPress={page.onBookClicked} />
        </SafeAreaView>
      )}
      {!isSnapshot && <InActivityPopUp criteria={criteria} contractDetail={contractDetail} />}
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    page: { flex: 1, minHeight: 0, backgroundColor: colors.plainPage },
    header: { backgroundColor: colors.header },
    foot: { backgroundColor: colors.card },
  }),
);

const layout = StyleSheet.create({
  fill: { flex: 1, minHeight: 0 },
  content: { paddingBottom: 24 },
  photographed: { backgroundColor: '#fff' },
  notice: { margin: 12 },
  terms: { paddingHorizontal: 12, gap: 12 },
});
