import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { ignoreWhileRunning } from '../../../common/async/ignoreWhileRunning';
import { logFailure } from '../../../common/safeLog';
import { actionText, themed, useColors } from '../../../common/ui/colors';
import { Mark } from '../../../common/ui/Mark';
import { PressArea } from '../../../common/ui/PressArea';
import { Sheet } from '../../../common/ui/Sheet';
import { CLOSE_ID } from '../../../common/ui/sheetFocus';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { airHistory } from '../../config/airHistory';
import { service } from '../../config/appServices';
import { useAppDispatch, useAppStore } from '../../store/hooks';
import { selectSearchId } from '../../store/listing/listingSelectors';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { isErrorAnswer, showSearchFailure } from '../../ui/showFailure';
import { refreshResultonSoldOut } from '../choice/refreshResult';
import showContactUs from './agentHours';

type SoldOutAlertProps = {
  contract: { isSoldOut: boolean };
  /** Id of the search whose results are loaded again. Defaults to the search of the checkout. */
  location?: number | string | null;
  /**
   * True on the review page if an experiment has selected the newer layout: a sheet that also offers to call an agent.
   */
  showSoldout?: boolean;
  /** The fare sold out while it was being booked. */
  showPostBookingSoldout?: boolean;
};

const TO_THE_RESULTS = 3;

const Phone = () => (
  <Svg width={18} height={18} viewBox="0 0 24 24" aria-hidden>
    <Path
      d="M5 3h4l2 5-2.500 1.500a12 12 0 0 0 6 6L16 13l5 2v4c0 1.100-.900 2-2 2C10.700 21 3 13.300 3 5c0-1.100.900-2 2-2z"
      fill="white"
    />
  </Svg>
);

function callAgent(showSoldout?: boolean): void {
  const settings = globalThis.torvikSetting.ContactSettings;
  const { CallButtonClickedWhenSoldout, CallButtonClickedWhenPostBookingSoldout } = analyticsEvents;
  const number = showSoldout ? settings.SoldOutBannerNumber : settings.SoldOutPostBookBannerNumer;
  logEvent({ ...(showSoldout ? CallButtonClickedWhenSoldout : CallButtonClickedWhenPostBookingSoldout) });
  globalThis.openLink?.(`tel:${number || settings.ContactUsPhoneNumber || ''}`);
}

function useMoreFlights(location: SoldOutAlertProps['location']) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const [refresh] = useState(() =>
    ignoreWhileRunning((sid: typeof location) => dispatch(refreshResultonSoldOut(true, sid))),
  );
  return () => {
    // After an app restart no fare is open, and only the results know the search.
    const sid = location ?? selectPayment(getState()).sid ?? selectSearchId(getState());
    if (getState().userActivity.nativeEnhancedlisting) {
      const { pathname } = airHistory.location;
      refresh(sid).catch((error: unknown) => {
        logFailure('The results were not refreshed', error);
        if (airHistory.location.pathname === pathname) showSearchFailure(isErrorAnswer(error));
      });
    } else airHistory.push({ pathname: '/air/listing', search: `sid=${sid}` });
  };
}

/** Offers other flights or a call to an agent. */
export function SoldOutAlert(props: SoldOutAlertProps) {
  const { contract, location, showSoldout, showPostBookingSoldout } = props;
  const dispatch = useAppDispatch();
  const [isClosed, setClosed] = useState(false);
  const seeMoreFlights = useMoreFlights(location);
  const colors = useColors();
  const styles = sheet(colors);
  // biome-ignore lint/correctness/useExhaustiveDependencies: logged once, when the alert appears
  useEffect(() => {
    if (showSoldout) logEvent({ ...analyticsEvents.BannerShownWhenSoldout });
    if (showPostBookingSoldout) logEvent({ ...analyticsEvents.BannerShownWhenPostBookingSoldout });
  }, []);
  if (!contract.isSoldOut || isClosed) return null;

  const texts = globalThis.iLn.ListingResources;
  const isSheet = Boolean(showSoldout || showPostBookingSoldout);
  const returnToResults = () => dispatch(service('rejectRebook')(TO_THE_RESULTS));
  // On the review page, closing the alert also leaves the page, because its fare can no longer be booked.
  const close = showPostBookingSoldout ? () => setClosed(true) : returnToResults;
  const header = isSheet ? (
    <View style={styles.header}>
      <Text accessibilityRole="header" style={styles.title}>
        {texts.SoldOutMsg1}
      </Text>
      <PressArea
        onPress={close}
        accessibilityLabel={globalThis.iLn.HomeResources.Close}
        style={styles.close}
        testID={CLOSE_ID}
      >
        <View style={styles.disc}>
          <Mark name="cross" size={18} color="#313541" />
        </View>
      </PressArea>
    </View>
  ) : null;
  return (
    <Sheet
      title={texts.SoldOutMsg1}
      place={isSheet ? 'bottom' : 'middle'}
      header={header}
      onRequestClose={returnToResults}
      onBackdropPress={close}
      testID="soldOutAlert"
    >
      <View style={styles.body}>
        {!isSheet && <Text style={styles.boxTitle}>{texts.SoldOutMsg1}</Text>}
        {showPostBookingSoldout && <Text style={[styles.text, styles.centred]}>{texts.SoldoutMsg}</Text>}
        <Text style={[styles.text, isSheet && styles.centred]}>
          {isSheet ? texts.SoldOutPopDesc : texts.SoldOutMsg2}
        </Text>
        <PressArea onPress={seeMoreFlights} style={[styles.button, { backgroundColor: colors.action }]}>
          <Text style={[actionText, { color: colors.onAction }]}>{texts.SeeMoreFlights}</Text>
        </PressArea>
        {isSheet && showContactUs() && (
          <PressArea
            onPress={() => callAgent(showSoldout)}
            accessibilityLabel={texts.PhoneUs}
            style={[styles.button, styles.call]}
          >
            <Phone />
            <Text style={styles.callText}>{`${texts.CallUs} ${texts.CallCenterTime}`}</Text>
          </PressArea>
        )}
      </View>
    </Sheet>
  );
}

export default SoldOutAlert;

const sheet = themed((colors) =>
  StyleSheet.create({
    header: { paddingTop: 24, paddingHorizontal: 52 },
    title: { fontSize: 20, lineHeight: 26, fontWeight: 'bold', textAlign: 'center', color: colors.text },
    close: {
      position: 'absolute',
      top: 8,
      right: 8,
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
    },
    disc: {
      width: 30,
      height: 30,
      borderRadius: 15,
      backgroundColor: '#e6e8ee',
      alignItems: 'center',
      justifyContent: 'center',
    },
    body: { padding: 16, gap: 14 },
    boxTitle: { fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: colors.text },
    text: { fontSize: 15, lineHeight: 20, color: colors.text },
    centred: { textAlign: 'center' },
    button: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      paddingHorizontal: 12,
      borderRadius: 6,
    },
    call: { backgroundColor: '#0061c9' },
    callText: { flexShrink: 1, fontSize: 17, fontWeight: 'bold', textAlign: 'center', color: 'white' },
  }),
);
