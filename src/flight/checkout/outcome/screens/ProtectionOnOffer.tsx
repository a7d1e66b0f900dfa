import { Image, StyleSheet, Text, View } from 'react-native';
import { CANADIAN_PORTAL, SECOND_BRAND_PORTAL } from '../../../../common/tables/portals';
import { isEnglish } from '../../../../common/text/language';
import { useColors } from '../../../../common/ui/colors';
import { NoticeBox } from '../../../../common/ui/NoticeBox';
import { CustomPopover } from '../../../ui/CustomPopover';
import { CDN_BASE_URL } from '../../../ui/cdn';
import { CheckoutBlock } from '../../CheckoutBlock';
import { disclaimerTail, hasAdministeredPlan, insurancePoints } from '../../extras/protectionPlan';
import { TpDetails } from '../../review/tiles/ProtectionPlanDetails';
import { Benefits, TileIntro, tileStyles, tileTexts } from '../../review/tiles/tileParts';

/** Link that opens the plan's details in a pop-over, with the portal's disclaimer or logo. */
function PlanLine() {
  const styles = tileStyles(useColors());
  const { VacationInsuranceDisclaimer, ViewPlanSummaryText } = tileTexts();
  const link = hasAdministeredPlan() ? VacationInsuranceDisclaimer : ViewPlanSummaryText;
  return (
    <View style={styles.row}>
      <View style={styles.fill}>
        <CustomPopover
          popoverLink={<Text style={styles.link}>{link}</Text>}
          openLabel={link}
          popoverContent={(closeThen) => (
            <View style={sheet.details}>
              <TpDetails refViewModel={() => closeThen(() => {})} />
            </View>
          )}
        />
        {hasAdministeredPlan() && <Text style={styles.small}>{disclaimerTail()}</Text>}
      </View>
      {globalThis.PORTAL_ID === SECOND_BRAND_PORTAL && (
        <Image source={{ uri: `${CDN_BASE_URL}/n/Portals/air/veltrano-logo.png` }} style={sheet.logo} />
      )}
    </View>
  );
}

type BookingNextTravelProtectionProps = { insurancePrice: number; isChildOrInfantInPax: boolean };

export function BookingNextTravelProtection({
  insurancePrice,
  isChildOrInfantInPax,
}: BookingNextTravelProtectionProps) {
  const styles = tileStyles(useColors());
  const texts = tileTexts();
  if (insurancePrice === 0) return null;
  const isCanada = globalThis.PORTAL_ID === CANADIAN_PORTAL;
  return (
    <CheckoutBlock title={texts.TravelProtection} style={styles.tile}>
      <TileIntro drawing="protection">
        <Text style={[styles.bold, sheet.title]}>{`${texts.ProtectTrip}!`}</Text>
      </TileIntro>
      <Text style={styles.text}>{texts.SomethingOutOfControl}</Text>
      {/* Longer texts, as in other languages, do not fit into two columns. */}
      <Benefits items={insurancePoints()} isInTwoColumns={!isCanada && isEnglish()} />
      <PlanLine />
      {isCanada && isChildOrInfantInPax && (
        <NoticeBox kind="warning">{texts.InsuranceCAInfantNotice}</NoticeBox>
      )}
    </CheckoutBlock>
  );
}

const sheet = StyleSheet.create({
  title: { fontSize: 18, lineHeight: 24 },
  details: { height: 300, paddingLeft: 12 },
  logo: { width: 32, height: 32 },
});
