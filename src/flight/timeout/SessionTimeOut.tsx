/*
 * Draws the notice for an outdated page and leads the traveller back to fresh data. The close
 * control and the buttons end in the same path: the notice is closed, the link saved for the
 * results or the checkout is read from storage, and that link is pushed to the client handler.
 * Travellers who are not signed in can also leave an email address, except on the plain portal.
 * That request runs on the side, so a slow answer cannot hold up the way back.
 */
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { logFailure } from '../../common/safeLog';
import { PLAIN_PORTAL } from '../../common/tables/portals';
import { isEnglish } from '../../common/text/language';
import { withColon } from '../../common/text/withColon';
import { useColors } from '../../common/ui/colors';
import { Icon } from '../../common/ui/Icon';
import { airHistory } from '../config/airHistory';
import { airStorage } from '../config/airStorage';
import { TIME_OUT, tripDestination } from '../fareAlert/fareAlertSignUp';
import { CardFrame, EmailField, Line, LinkButton } from '../fareAlert/signUpParts';
import { useSignUpForm } from '../fareAlert/useSignUpForm';
import { useAppSelector } from '../store/hooks';
import { selectIsSignedIn } from '../store/session';
import type { Criteria } from '../store/types';
import { CtaButton } from '../ui/formParts';
import { commonStyles } from '../ui/styles/commonStyles';

const texts = () => globalThis.iLn.ListingResources;

/** Returns the stored link that reopens the results or, in the checkout, the fare. */
async function storedLink(isListing?: boolean): Promise<string | null | undefined> {
  // Both reads share one `try`, so if either fails the result is undefined. The caller then still
  // navigates, just without a stored search.
  try {
    const listing = await airStorage.getDataFromLocalStorage<string>('listing_deeplink');
    const payment = await airStorage.getDataFromLocalStorage<string>('payment_deeplink');
    // In the checkout, a missing or empty payment link falls back to the link of the results.
    return isListing ? listing : payment || listing;
  } catch (error) {
    logFailure('Failed to read the stored link to the last search', error);
    return undefined;
  }
}

function PageLink({ label, address }: { label: string; address?: string }) {
  const { link: color } = useColors();
  return (
    <Text
      style={[commonStyles.textUnderline, { color }]}
      onPress={() => globalThis.openURL?.(address, label)}
      accessibilityRole="link"
    >
      {label}
    </Text>
  );
}

/**
 * In English the brand name gets a possessive 's. In other languages `withColon` joins it to the
 * links that follow.
 */
function Disclaimer() {
  const { textSoft: color } = useColors();
  const { LinkSettings } = globalThis.torvikSetting;
  return (
    <Text style={[commonStyles.textSM, commonStyles.marginTop12, { color }]}>
      {`${texts().bfcmDisclaimer}${isEnglish() ? `${texts().BrandName}'s` : withColon(texts().BrandName)} `}
      <PageLink label={texts().TermsAndConditions} address={LinkSettings?.TermsConditionUrl} />
      {', '}
      <PageLink label={texts().PrivacyPolicy} address={LinkSettings?.PrivacyPolicy} />
      {` ${texts().bfcmDisclaimer1}`}
    </Text>
  );
}

type SessionTimeOutProps = { criteria: Criteria; isListing?: boolean; onClose: () => void };

/**
 * Informs the traveller that the page is out of date. Every way to close the pop-up reloads the results or, in the
 * checkout, the fare.
 */
export function SessionTimeOut({ criteria, isListing, onClose }: SessionTimeOutProps) {
  const form = useSignUpForm(TIME_OUT, criteria);
  const isSignedIn = useAppSelector(selectIsSignedIn);
  // False during the first render, which therefore draws nothing. The effect sets it right after
  // mounting, and the card appears with the second render. The early return has to stay below the
  // hooks, because React needs the same hooks in every render.
  const [isMounted, setMounted] = useState(false);
  useEffect(() => setMounted(true), []);

  // Closes first, because reading the storage takes a moment and the notice should not stay on
  // screen meanwhile. The rest still runs after the parent has removed this component.
  async function redirectOnSessionTimeOut(): Promise<void> {
    onClose();
    airHistory.push({ pathname: '/air/clienthandler', search: await storedLink(isListing) });
  }
  const goBackToSearch = () => void redirectOnSessionTimeOut();
  // An address that fails the check keeps the notice open. Otherwise the sign-up is started but
  // not awaited, and the page reloads whatever its outcome.
  const signUpClicked = () => {
    if (!form.checkEmail()) return;
    void form.signUp();
    goBackToSearch();
  };

  if (!isMounted) return null;
  const offersSignUp = !isSignedIn && globalThis.PORTAL_ID !== PLAIN_PORTAL;
  return (
    <CardFrame
      title={isSignedIn ? texts().RefreshResults : texts().RefreshResultText}
      badge={<Icon iconName="refresh" iconSize={34} iconColor="white" />}
      onClose={goBackToSearch}
    >
      <Line>{texts().GetSpecialOffers}</Line>
      <Line isStrong>{tripDestination(criteria)}</Line>
      {offersSignUp ? (
        <>
          <EmailField form={form} onSubmit={signUpClicked} />
          <CtaButton label={texts().RefreshResultText} onPress={signUpClicked} />
          <Disclaimer />
        </>
      ) : (
        <CtaButton label={texts().RefreshResults} onPress={goBackToSearch} />
      )}
      <LinkButton label={texts().StartFreshSearch} onPress={goBackToSearch} />
    </CardFrame>
  );
}
