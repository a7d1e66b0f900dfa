import { useLayoutEffect, useRef, useState } from 'react';
import { Image, Text, View } from 'react-native';
import { CANADIAN_PORTAL, SECOND_BRAND_PORTAL } from '../../../../common/tables/portals';
import { CheckBox } from '../../../../common/ui/CheckBox';
import { useColors } from '../../../../common/ui/colors';
import { NoticeBox } from '../../../../common/ui/NoticeBox';
import { useIsSnapshot } from '../../../../common/ui/snapshotPage';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectPayment } from '../../../store/payment/paymentSelectors';
import { CDN_BASE_URL } from '../../../ui/cdn';
import { PageLink } from '../../../ui/PageLink';
import { PresentScreen } from '../../../ui/PresentScreen';
import { isDarkSkin } from '../../../ui/skins/airSkin';
import { CheckoutBlock } from '../../CheckoutBlock';
import { manageOptionalService } from '../../extras/chooseExtra';
import { isDisabledAfterPurchased, showInsurance } from '../../extras/optionalServices';
import { disclaimerTail, hasAdministeredPlan, insurancePoints } from '../../extras/protectionPlan';
import { TpDetails } from './ProtectionPlanDetails';
import { Benefits, Priced, TileIntro, TilePrice, tileStyles, tileTexts } from './tileParts';
import { reportDisplayed, useOptionalService } from './useServiceTile';

const INSURER_NOTICE = 'https://www.travelguard.example/covid19noticeCA';

/**
 * Returns the insurance if the page should offer it. This is decided when the tile is mounted, and once more when the
 * offer has loaded. After that the tile stays, so that the traveller can untick what they ticked here.
 */
function useOfferedInsurance(isPaymentStep: boolean) {
  const insurance = useOptionalService('Insurance');
  const cancelAnytime = useOptionalService('CancelAnytime');
  const variation = useAppSelector((state) => selectPayment(state).cancelAnytimeVariationForReview);
  const isSnapshot = useIsSnapshot();
  const isOpen =
    showInsurance(isPaymentStep, insurance) &&
    (!isPaymentStep || !cancelAnytime || (cancelAnytime.Selected && variation === 'true'));
  const [isOffered, setOffered] = useState(isOpen);
  const stage = useRef<'new' | 'made' | 'settled'>('new');
  const isPressed = useRef(false);

  // Runs before the screen is painted, so that a tile that has to be hidden does not flash up.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only these changes decide whether the tile is shown
  useLayoutEffect(() => {
    const isNew = stage.current === 'new';
    if (isNew) stage.current = 'made';
    else if (stage.current === 'settled' || !insurance) return;
    else {
      stage.current = 'settled';
      if (!isPressed.current) setOffered(isOpen);
    }
    if (!isSnapshot && (!isNew || isOffered))
      reportDisplayed('Insurance', isPaymentStep ? 'payment' : 'review');
  }, [insurance, cancelAnytime, variation]);
  return {
    insurance: isOffered ? insurance : null,
    notePress: () => {
      isPressed.current = true;
    },
  };
}

function PlanLinks({ onOpen }: { onOpen: () => void }) {
  const styles = tileStyles(useColors());
  const texts = tileTexts();
  if (!hasAdministeredPlan()) return <PageLink text={texts.ViewPlanSummary} open={onOpen} />;
  return (
    <View style={styles.row}>
      <Text style={[styles.text, styles.fill]}>
        <PageLink text={texts.VacationInsuranceDisclaimer} open={onOpen} />
        {` ${disclaimerTail()}`}
      </Text>
      {globalThis.PORTAL_ID === SECOND_BRAND_PORTAL && (
        <Image
          source={{ uri: `${CDN_BASE_URL}/n/Portals/air/veltrano-logo.png` }}
          style={{ width: 32, height: 32, alignSelf: 'flex-start' }}
        />
      )}
    </View>
  );
}

function CanadianNotes({ hasChildren }: { hasChildren: boolean }) {
  const styles = tileStyles(useColors());
  const texts = tileTexts();
  return (
    <>
      <Text style={styles.small}>{texts.GovtHealthInsurance}</Text>
      <Text style={styles.small}>
        {`${texts.TravelGuard} `}
        <PageLink text={texts.TravelGuardLink} address={INSURER_NOTICE} title="Travel Guard" />.
      </Text>
      {hasChildren && <NoticeBox kind="warning">{texts.InsuranceCAInfantNotice}</NoticeBox>}
    </>
  );
}

type TravelProtectionProps = { isPaymentStep?: boolean; isChildOrInfantInPax: boolean };

export function TravelProtection({ isPaymentStep = false, isChildOrInfantInPax }: TravelProtectionProps) {
  const styles = tileStyles(useColors());
  const dispatch = useAppDispatch();
  const { insurance, notePress } = useOfferedInsurance(isPaymentStep);
  const [popoverVisible, setPopoverVisible] = useState(false);
  if (!insurance || (!insurance.Selected && !insurance.DisplayAmount)) return null;

  const texts = tileTexts();
  const change = () => {
    notePress();
    const placement = isPaymentStep ? 'payment' : 'review';
    void dispatch(manageOptionalService('Insurance', !insurance.Selected, placement));
  };
  const openDetails = () => {
    setPopoverVisible(true);
    if (globalThis.insur_summary) return;
    globalThis.insur_summary = true;
    logEvent({ ...analyticsEvents.paymentServiceClick, Label: 'insurance_view_summary' });
  };
  const close = () => setPopoverVisible(false);
  return (
    <CheckoutBlock title={texts.TravelProtection} style={styles.tile} testID="travel-protection">
      {isDisabledAfterPurchased(insurance) && <NoticeBox kind="info">{texts.TpNotApplicable}</NoticeBox>}
      <Priced price={<TilePrice amount={insurance.DisplayAmount} />}>
        <TileIntro drawing="protection">
          <Text style={styles.bold}>{texts.ReasonsOftravelprotection}</Text>
        </TileIntro>
      </Priced>
      <Benefits items={insurancePoints()} isInTwoColumns />
      <PlanLinks onOpen={openDetails} />
      {globalThis.PORTAL_ID === SECOND_BRAND_PORTAL && (
        <Text style={styles.small}>{texts.TPNotAvailableKQ}</Text>
      )}
      <CheckBox isChecked={insurance.Selected} onChange={change} label={`${texts.Yes}, ${texts.YesTP}.`}>
        <Text style={[styles.text, styles.fill]}>
          <Text style={styles.bold}>{texts.Yes}</Text>
          {`, ${texts.YesTP}.`}
        </Text>
      </CheckBox>
      {globalThis.PORTAL_ID === CANADIAN_PORTAL && <CanadianNotes hasChildren={isChildOrInfantInPax} />}
      {popoverVisible && (
        <PresentScreen
          ScreenName={TpDetails}
          title={texts.TravelProtectionDetails}
          refViewModel={close}
          onClosePressed={close}
          isDark={isDarkSkin()}
        />
      )}
    </CheckoutBlock>
  );
}
