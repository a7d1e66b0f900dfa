import { Image, StatusBar, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { getKeyValQueryString } from '../../../common/links/queryString';
import { useSignOutCount } from '../../../common/person';
import { themed, useColors } from '../../../common/ui/colors';
import { KeyboardAvoidingArea } from '../../../common/ui/KeyboardAvoidingArea';
import { LiveRegion } from '../../../common/ui/LiveRegion';
import { PressArea } from '../../../common/ui/PressArea';
import { useIsSnapshot } from '../../../common/ui/snapshotPage';
import { airHistory } from '../../config/airHistory';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { selectContract, selectPayment } from '../../store/payment/paymentSelectors';
import { InActivityPopUp } from '../../timeout/InActivityPopUp';
import { CDN_URL } from '../../ui/cdn';
import { statusBarStyle, useSkin } from '../../ui/skins/airSkin';
import { Spinner } from '../../ui/spinner';
import { currentQuery } from '../checkoutRoutes';
import { contractName } from '../contractNames';
import { isPaying } from '../payment/purchase';
import { PaymentTabs } from '../StepTabs';
import { isVerified } from '../steps';
import { BottomButton } from './BottomButton';
import { LockedWhileSending } from './LockedWhileSending';
import type { FrameStep, OuterProps, StepPage } from './stepPage';
import { useStepFrame } from './useStepFrame';

const texts = () => globalThis.iLn.PaymentResources;

export function BackBar({ onBack }: { onBack: () => void }) {
  const styles = sheet(useColors());
  return (
    <View style={styles.bar}>
      <PressArea style={styles.back} onPress={onBack} accessibilityLabel={texts().BackToPreviousStep}>
        <Svg width={24} height={24} viewBox="0 0 24 24" aria-hidden>
          <Path d="M20 12H5M11 5L4 12L11 19" stroke="white" strokeWidth={2} fill="none" />
        </Svg>
      </PressArea>
    </View>
  );
}

export function VerificationStrip() {
  const styles = sheet(useColors());
  return (
    <LiveRegion role="alert" style={styles.strip}>
      <Image source={{ uri: CDN_URL.bookingMidScreenLoaders.loader2 }} style={StyleSheet.absoluteFill} />
      <Text style={styles.stripText}>{texts().VerificationInProgressMsg}</Text>
    </LiveRegion>
  );
}

const isWithoutTabs = (step: FrameStep, isEditPax: boolean, status: string): boolean =>
  isEditPax ||
  step === 'ccdpayment' ||
  step === 'applePayDetails' ||
  // With `initstep=pax`, the review page only waits for the passenger step to open.
  (currentQuery().initstep?.toLowerCase() === 'pax' && status === 'INPROGRESS');

function Frame({ Page, step, ...outer }: OuterProps & { Page: StepPage; step: FrameStep }) {
  const { page, submitPax, onNextClick, onBookClicked, onBack } = useStepFrame(step, outer);
  const { getState } = useAppStore();
  const { isPaymentData, verificationStatus, criteria } = useAppSelector(selectPayment);
  const contractDetail = useAppSelector(selectContract);
  const isSnapshot = useIsSnapshot();
  const colors = useColors();
  const styles = sheet(colors);
  const { paymentTabsBackground } = useSkin();
  const isReady = isVerified(verificationStatus);
  const isCapture = Boolean(outer.isCapture);
  return (
    <View style={styles.frame}>
      <KeyboardAvoidingArea style={styles.upper}>
        <SafeAreaView edges={['top']} style={[styles.page, styles.belowHeader]}>
          {!isSnapshot && <StatusBar backgroundColor={colors.header} barStyle={statusBarStyle()} />}
          {isCapture && isPaymentData ? (
            <Page {...page} />
          ) : (
            <>
              <Spinner />
              {!globalThis.isHomeReactNative && <BackBar onBack={onBack} />}
              {!isReady && <VerificationStrip />}
              {!isWithoutTabs(step, page.isEditPax, verificationStatus) && (
                <View style={[styles.tabs, paymentTabsBackground]}>
                  <PaymentTabs submitPax={submitPax} />
                </View>
              )}
              {isPaymentData ? (
                <LockedWhileSending>
                  <Page {...page} />
                </LockedWhileSending>
              ) : (
                <View style={[styles.page, styles.empty]} />
              )}
            </>
          )}
        </SafeAreaView>
      </KeyboardAvoidingArea>
      {isReady && (
        <BottomButton {...{ step, isCapture, onNextClick, onBookClicked }} isEditPax={page.isEditPax} />
      )}
      {/* Not on `ccdpayment`: its booking is already made, and a new search would abandon it. */}
      {isReady && !isSnapshot && step !== 'ccdpayment' && (
        <InActivityPopUp {...{ criteria, contractDetail }} isPaying={() => isPaying(getState)} />
      )}
    </View>
  );
}

/** Wraps a page in the checkout's frame: back arrow, step tabs, fare verification and the button at the bottom. */
export function PaymentStep(Page: StepPage, step: FrameStep) {
  return function CheckoutPage(outer: OuterProps) {
    // The key resets the page's state for another path, fare or traveller. Two paths can share one page.
    const { pathname, search } = outer.location ?? airHistory.location;
    const { locatorkey, cid } = getKeyValQueryString(search);
    const key = `${pathname} ${contractName(locatorkey, cid)} ${useSignOutCount()}`;
    return <Frame key={key} {...outer} Page={Page} step={step} />;
  };
}

export default PaymentStep;

const sheet = themed((colors) =>
  StyleSheet.create({
    frame: { flex: 1 },
    upper: { flex: 5, minHeight: 0 },
    page: { flex: 1, minHeight: 0 },
    belowHeader: { backgroundColor: colors.header },
    empty: { backgroundColor: colors.card },
    bar: { backgroundColor: colors.bar },
    back: { width: '10%', minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    strip: { minHeight: 44, justifyContent: 'center', backgroundColor: colors.card },
    stripText: { textAlign: 'center', fontSize: 14, padding: 8, color: colors.link },
    // The pointer of the tabs overlaps the page.
    tabs: { zIndex: 1 },
  }),
);
