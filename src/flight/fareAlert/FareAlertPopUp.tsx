import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { writeClock } from '../../common/time/moments';
import { readWallClock } from '../../common/time/wallClock';
import { Icon } from '../../common/ui/Icon';
import { useIsMounted } from '../../common/ui/useIsMounted';
import { useAppSelector } from '../store/hooks';
import { selectListingPromoCode } from '../store/listing/listingSelectors';
import type { Criteria } from '../store/types';
import { CDN_URL } from '../ui/cdn';
import { CtaButton } from '../ui/formParts';
import { Spinner, spinner } from '../ui/spinner';
import { alertRoute, BELL, tripDestination } from './fareAlertSignUp';
import { CardFrame, EmailField, Line } from './signUpParts';
import { useSignUpForm } from './useSignUpForm';

const CLOSE_AFTER_SUCCESS_MS = 2000;
/** Maximum time until the pop-up closes after a press, whether or not the alert was set. */
const CLOSE_AFTER_PRESS_MS = 5000;

/**
 * Timers that close the pop-up. All end when one has fired or the component unmounts, and none can start after that.
 */
function useCloseTimers(onClose: () => void) {
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]).current;
  const cancel = useRef(() => timers.splice(0).forEach(clearTimeout)).current;
  const isOpen = useIsMounted();
  useEffect(() => cancel, [cancel]);
  const close = () => {
    cancel();
    onClose();
  };
  const closeAfter = (time: number) => {
    if (isOpen()) timers.push(setTimeout(close, time));
  };
  return { close, closeAfter };
}

/**
 * Shows the page spinner while an alert is being set. The spinner must end with the pop-up, or it would block the page.
 */
function useSpinner() {
  const [wait] = useState(() => {
    let isOn = false;
    const turn = (on: boolean) => {
      if (isOn === on) return;
      isOn = on;
      spinner.toggleAnimation(on);
    };
    return { isOn: () => isOn, begin: () => turn(true), end: () => turn(false) };
  });
  useEffect(() => wait.end, [wait]);
  return wait;
}

const writeDay = (date: string) => writeClock(readWallClock(date), 'MMM DD');

/** Pop-up that the bell above the results opens, to set an alert for the fares of the search. */
export function FareAlertPopUp({ criteria, onClose }: { criteria: Criteria; onClose: () => void }) {
  const form = useSignUpForm(BELL, criteria);
  const { close, closeAfter } = useCloseTimers(onClose);
  const isCreated = Boolean(useAppSelector(selectListingPromoCode).isFareAlertSignUp);
  const texts = globalThis.iLn.ListingResources;
  const { origin, fromDate, toDate } = alertRoute(criteria);
  const route = `${origin} - ${tripDestination(criteria)}`;

  const wait = useSpinner();
  async function createFareAlert(): Promise<void> {
    if (!form.checkEmail() || wait.isOn()) return;
    wait.begin();
    closeAfter(CLOSE_AFTER_PRESS_MS);
    const isSignedUp = await form.signUp();
    wait.end();
    if (isSignedUp) closeAfter(CLOSE_AFTER_SUCCESS_MS);
  }

  const badge = isCreated ? (
    <Image source={{ uri: CDN_URL.coachmark.fareAlert2 }} style={styles.badge} />
  ) : (
    <Icon iconName="bell" iconSize={34} iconColor="white" />
  );
  return (
    <CardFrame
      title={isCreated ? texts.FareAlertCreated : texts.CreateFareAlertLabel}
      badge={badge}
      onClose={close}
      overlay={!isCreated && <Spinner />}
    >
      <Line>{texts.fareAlertDescription}</Line>
      <Line isStrong>{route}</Line>
      <Line>{[fromDate, toDate].filter(Boolean).map(writeDay).join(' - ')}</Line>
      {!isCreated && (
        <>
          <EmailField form={form} onSubmit={createFareAlert} />
          <CtaButton label={texts.CreateLabel} onPress={createFareAlert} testID="signupcta" />
        </>
      )}
    </CardFrame>
  );
}

const styles = StyleSheet.create({ badge: { width: 60, height: 60, borderRadius: 30 } });
