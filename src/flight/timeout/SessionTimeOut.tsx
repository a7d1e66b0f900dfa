import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text } from 'react-native';
import { writeClock } from '../../common/moments';
import { isCulture } from '../../common/platformValues';
import { PLAIN_PORTAL } from '../../common/tables/portals';
import { useColors } from '../../common/ui/colors';
import { Icon } from '../../common/ui/Icon';
import { readWallClock } from '../../common/wallClock';
import { useAppSelector } from '../store/hooks';
import { selectListingPromoCode } from '../store/listing/listingSelectors';
import { selectIsSignedIn } from '../store/session';
import type { Criteria, CriteriaFlight } from '../store/types';
import { CDN_URL } from '../ui/cdn';
import { CtaButton } from '../ui/formParts';
import { Spinner } from '../ui/spinner';
import { commonStyles } from '../ui/styles/commonStyles';
import { CardFrame, EmailField, Line, LinkButton } from './timeoutParts';
import { type SessionTimeOutModel, type SessionTimeOutProps, useTimeOutSignUp } from './useTimeOutSignUp';

const ONE_WAY_OR_MANY = [1, 3, 4];

const texts = () => globalThis.iLn.ListingResources;

function destinationOf({ tripType, flights }: Criteria): string {
  const flight = ONE_WAY_OR_MANY.includes(tripType) ? flights.at(-1) : flights[0];
  return flight?.destinationAirportCode ?? '';
}

const writeDay = ({ flightDate }: CriteriaFlight) => writeClock(readWallClock(flightDate), 'MMM DD');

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

function EmailForm({ model }: { model: SessionTimeOutModel }) {
  const { textSoft: color } = useColors();
  const { LinkSettings } = globalThis.torvikSetting;
  return (
    <>
      <EmailField model={model} />
      <CtaButton label={texts().RefreshResultText} onPress={model.signUpClicked} />
      <Text style={[commonStyles.textSM, commonStyles.marginTop12, { color }]}>
        {`${texts().bfcmDisclaimer}${texts().BrandName}${isCulture ? ': ' : "'s "}`}
        <PageLink label={texts().TermsAndConditions} address={LinkSettings?.TermsConditionUrl} />
        {', '}
        <PageLink label={texts().PrivacyPolicy} address={LinkSettings?.PrivacyPolicy} />
        {` ${texts().bfcmDisclaimer1}`}
      </Text>
    </>
  );
}

const renderFareAlertEmailForm = (model: SessionTimeOutModel) => (
  <>
    <EmailField model={model} />
    <CtaButton label={texts().CreateLabel} onPress={model.signUpClicked} testID="signupcta" />
  </>
);

type LayoutProps = { criteria: Criteria; model: SessionTimeOutModel };

function TimeOutLayout({ criteria, model }: LayoutProps) {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const goBackToSearch = () => model.closePopupBox(false);
  const offersSignUp = !isSignedIn && globalThis.PORTAL_ID !== PLAIN_PORTAL;
  return (
    <CardFrame
      title={isSignedIn ? texts().RefreshResults : texts().RefreshResultText}
      badge={<Icon iconName="refresh" iconSize={34} iconColor="white" />}
      onClose={goBackToSearch}
    >
      <Line>{texts().GetSpecialOffers}</Line>
      <Line isStrong>{destinationOf(criteria)}</Line>
      {offersSignUp ? (
        <EmailForm model={model} />
      ) : (
        <CtaButton label={texts().RefreshResults} onPress={goBackToSearch} />
      )}
      <LinkButton label={texts().StartFreshSearch} onPress={goBackToSearch} />
    </CardFrame>
  );
}

function FareAlertLayout({ criteria, model }: LayoutProps) {
  const isCreated = Boolean(useAppSelector(selectListingPromoCode).isNewsletterSignUp);
  const [first, second] = criteria.flights;
  const route = `${first?.originAirportCode ?? ''} - ${destinationOf(criteria)}`;
  const badge = isCreated ? (
    <Image source={{ uri: CDN_URL.coachmark.fareAlert2 }} style={styles.badge} />
  ) : (
    <Icon iconName="bell" iconSize={34} iconColor="white" />
  );
  return (
    <CardFrame
      title={isCreated ? texts().FareAlertCreated : texts().CreateFareAlertLabel}
      badge={badge}
      onClose={() => model.closePopupBox(true)}
      overlay={!isCreated && <Spinner />}
    >
      <Line>{texts().fareAlertDescription}</Line>
      <Line isStrong>{route}</Line>
      <Line>{[first, second].flatMap((flight) => (flight ? [writeDay(flight)] : [])).join(' - ')}</Line>
      {!isCreated && renderFareAlertEmailForm(model)}
    </CardFrame>
  );
}

/** Tells that the search has grown old and leads back into it, or offers an alert for its fares. */
export function SessionTimeOut(props: SessionTimeOutProps) {
  const model = useTimeOutSignUp(props);
  const [isMounted, setMounted] = useState(false);
  useEffect(() => setMounted(true), []);

  const layout = { criteria: props.criteria, model };
  if (props.showFareAlertPopup) return <FareAlertLayout {...layout} />;
  return isMounted ? <TimeOutLayout {...layout} /> : null;
}

const styles = StyleSheet.create({ badge: { width: 60, height: 60, borderRadius: 30 } });
