import { Image, StatusBar, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { useDepartures } from '../../../common/person';
import { useColors } from '../../../common/ui/colors';
import { KeyboardRoom } from '../../../common/ui/KeyboardRoom';
import { PressArea } from '../../../common/ui/PressArea';
import { airHistory } from '../../config/airHistory';
import { useAppSelector } from '../../store/hooks';
import { selectContract, selectPayment } from '../../store/payment/paymentSelectors';
import { InActivityPopUp } from '../../timeout/InActivityPopUp';
import { CDN_URL } from '../../ui/cdn';
import { skinStyles } from '../../ui/skins/airSkin';
import { Spinner } from '../../ui/spinner';
import { currentQuery } from '../checkoutRoutes';
import { PaymentTabs } from '../PaymentTabs';
import { isVerified } from '../steps';
import { useIsStill } from '../stillPage';
import { StepAction } from './StepAction';
import type { FrameStep, OuterProps, StepPage } from './stepPage';
import { useStepFrame } from './useStepFrame';

const texts = () => globalThis.iLn.PaymentResources;

export const BackBar = ({ onBack }: { onBack: () => void }) => (
  <View style={skinStyles.headerBackBgColor}>
    <PressArea style={styles.back} onPress={onBack} accessibilityLabel={texts().BackToPreviousStep}>
      <Svg width={24} height={24} viewBox="0 0 24 24" aria-hidden>
        <Path d="M20 12H5M11 5L4 12L11 19" stroke="white" strokeWidth={2} fill="none" />
      </Svg>
    </PressArea>
  </View>
);

export const VerificationStrip = () => (
  <View role="status" accessibilityLiveRegion="polite" style={[styles.strip, skinStyles.darkGrayBG]}>
    <Image source={{ uri: CDN_URL.bookingMidScreenLoaders.loader2 }} style={StyleSheet.absoluteFill} />
    <Text style={[styles.stripText, skinStyles.textLinkColor]}>{texts().VerificationInProgressMsg}</Text>
  </View>
);

const isWithoutTabs = (step: FrameStep, isEditPax: boolean, status: string): boolean =>
  isEditPax ||
  step === 'ccdpayment' ||
  step === 'applePayDetails' ||
  // The review page waits there for the passenger step.
  (currentQuery().initstep?.toLowerCase() === 'pax' && status === 'INPROGRESS');

function Frame({ Page, step, ...outer }: OuterProps & { Page: StepPage; step: FrameStep }) {
  const { page, submitPax, onNextClick, onBookClicked, onBack } = useStepFrame(step, outer);
  const { isPaymentData, verificationStatus, criteria } = useAppSelector(selectPayment);
  const contractDetail = useAppSelector(selectContract);
  const isStill = useIsStill();
  const { header } = useColors();
  const isReady = isVerified(verificationStatus);
  const isCapture = Boolean(outer.isCapture);
  return (
    <View style={styles.frame}>
      <KeyboardRoom style={styles.upper}>
        <SafeAreaView edges={['top']} style={[styles.page, skinStyles.headerBgColor]}>
          {!isStill && (
            <StatusBar
              backgroundColor={header}
              barStyle={globalThis.theme === 'dark' ? 'light-content' : 'dark-content'}
            />
          )}
          {isCapture && isPaymentData ? (
            <Page {...page} />
          ) : (
            <>
              <Spinner />
              {!globalThis.isHomeReactNative && <BackBar onBack={onBack} />}
              {!isReady && <VerificationStrip />}
              {!isWithoutTabs(step, page.isEditPax, verificationStatus) && (
                <View style={[styles.tabs, skinStyles.paymentTabsBackground]}>
                  <PaymentTabs submitPax={submitPax} />
                </View>
              )}
              {isPaymentData ? <Page {...page} /> : <View style={[styles.page, skinStyles.darkGrayBG]} />}
            </>
          )}
        </SafeAreaView>
      </KeyboardRoom>
      {isReady && (
        <StepAction {...{ step, isCapture, onNextClick, onBookClicked }} isEditPax={page.isEditPax} />
      )}
      {isReady && !isStill && <InActivityPopUp criteria={criteria} contractDetail={contractDetail} />}
    </View>
  );
}

/** Puts a page into the checkout's frame: its way back, the steps, the check of the fare and what leads on. */
export function PaymentStep(Page: StepPage, step: FrameStep) {
  return function CheckoutPage(outer: OuterProps) {
    // One page stands at two paths; each begins anew, and for each person.
    const path = outer.location?.pathname ?? airHistory.location.pathname;
    return <Frame key={`${path} ${useDepartures()}`} {...outer} Page={Page} step={step} />;
  };
}

export default PaymentStep;

const styles = StyleSheet.create({
  frame: { flex: 1 },
  upper: { flex: 5, minHeight: 0 },
  page: { flex: 1, minHeight: 0 },
  back: { width: '10%', minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  strip: { minHeight: 44, justifyContent: 'center' },
  stripText: { textAlign: 'center', fontSize: 14, padding: 8 },
  // Its pointer hangs over the page.
  tabs: { zIndex: 1 },
});
