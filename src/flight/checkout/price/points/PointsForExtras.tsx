import { useEffect } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { withColon } from '../../../../common/text/withColon';
import { themed, useColors } from '../../../../common/ui/colors';
import { LiveRegion } from '../../../../common/ui/LiveRegion';
import { Mark } from '../../../../common/ui/Mark';
import { PressArea } from '../../../../common/ui/PressArea';
import { useIsSnapshot } from '../../../../common/ui/snapshotPage';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { addAttribute } from '../../../analytics/logEvent';
import { useAppSelector } from '../../../store/hooks';
import { selectPriceDetails } from '../../../store/payment/paymentSelectors';
import type { OptionalService } from '../../../store/payment/records';
import { selectRedemptionPoints, selectUserActivity } from '../../../store/userActivity';
import { writePrice } from '../../../ui/Currency';
import { CDN_URL } from '../../../ui/cdn';
import { Drawing, RewardsIcon } from '../../../ui/fareDrawings';
import { ancillayDisplayedForTacking } from '../../extras/optionalServices';
import { toAmountText } from '../money';
import { getPointForAmount, renderTitle } from '../panel/extraRowRules';
import { Amount } from '../panel/PriceRow';
import { CouponSheet } from '../promo/CouponSheet';
import { RedeemSuccessPop } from './Congratulation';
import { loyaltyBannerStyles } from './loyaltyBannerStyles';
import { serviceProduct } from './payableWithPoints';
import { RewardDrawing } from './RewardDrawing';
import { type RedeemAddOn, useRedeemAddOn } from './useRedeemAddOn';

const texts = () => globalThis.iLn.PaymentResources;

type LinkProps = { text: string; label: string; color?: string; onPress: () => void };

function RowLink({ text, label, color, onPress }: LinkProps) {
  const colors = useColors();
  const styles = sheet(colors);
  return (
    <PressArea style={styles.press} onPress={onPress} accessibilityLabel={label}>
      <Text style={[styles.link, { color: color ?? colors.link }]}>{text}</Text>
    </PressArea>
  );
}

type RowProps = { service: OptionalService; redeemed: number; isReadOnly: boolean; actions: RedeemAddOn };

/** Status shown between the name of an extra and its price. */
function RowState({ service, redeemed, isReadOnly, actions }: RowProps) {
  const colors = useColors();
  const styles = sheet(colors);
  const { redemptionColor, rewardsThumbIcon } = loyaltyBannerStyles(colors);
  const currency = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  const { ServiceType, Selected, DisplayAmount } = service;
  const { PerPerson, RedeemRewards, RewardsRedeemed } = texts();
  if (!Selected) {
    return (
      <Text style={styles.small}>
        <Text style={styles.unit}>{writePrice(toAmountText(DisplayAmount), currency)}</Text>
        {` ${PerPerson}`}
      </Text>
    );
  }
  if (!redeemed) {
    return isReadOnly ? null : (
      <RowLink
        text={`+ ${RedeemRewards}`}
        label={`${withColon(texts().RedeemPointsLabel)} ${renderTitle(ServiceType)}`}
        color={redemptionColor.color}
        onPress={() => actions.redeem(service)}
      />
    );
  }
  if (actions.justRedeemed !== ServiceType) return null;
  return (
    <LiveRegion role="alert" style={styles.done}>
      <RewardDrawing of="redeemed" color={colors.success} size={14} style={rewardsThumbIcon} />
      <Text style={[styles.small, styles.shrinking, { color: colors.success }]}>{` ${RewardsRedeemed}`}</Text>
    </LiveRegion>
  );
}

/** Row of one extra: its price or a link to add it, and below that the amount paid by points. */
function AddOnRow(props: RowProps) {
  const { service, redeemed, isReadOnly, actions } = props;
  const wallet = useAppSelector(selectRedemptionPoints);
  const colors = useColors();
  const styles = sheet(colors);
  const isCrowded = useIsCrowded();
  const { redemptionColor } = loyaltyBannerStyles(colors);
  const { ServiceType, Selected, TotalAmount } = service;
  const { AddNow, AddOn, KestrovaPoints, PointsRedeemed } = texts();
  const title = renderTitle(ServiceType);
  return (
    <View style={styles.addOn}>
      <View style={[styles.row, isCrowded && styles.wraps]}>
        <View style={[styles.name, isCrowded ? styles.whole : styles.part]}>
          <RewardDrawing of={ServiceType} color={colors.textSoft} />
          <Text style={styles.title}>{title}</Text>
          {(Selected || redeemed > 0) && !isReadOnly && (
            <PressArea
              style={styles.remove}
              hitSlop={{ top: 20, bottom: 20, left: 20, right: 4 }}
              onPress={() => actions.remove(ServiceType)}
              accessibilityLabel={`${withColon(texts().RemovePointsLabel)} ${title}`}
            >
              <Mark name="cross" size={14} color={colors.textSoft} />
            </PressArea>
          )}
        </View>
        <View style={styles.state}>
          <RowState {...props} />
        </View>
        <View style={styles.price}>
          {Selected ? (
            <Amount value={TotalAmount} />
          ) : (
            <RowLink
              text={AddNow}
              label={`${withColon(texts().AddNowLabel)} ${title}`}
              onPress={() => actions.add(ServiceType)}
            />
          )}
        </View>
      </View>
      {redeemed > 0 && (
        <View style={[styles.row, styles.redeemed]}>
          <RewardsIcon color={redemptionColor.color} />
          <View style={styles.words}>
            <Text style={[styles.small, redemptionColor]}>{`${withColon(KestrovaPoints)} ${AddOn}`}</Text>
            <Text style={[styles.small, redemptionColor]}>
              {`(${getPointForAmount(wallet, 'AirAncillary', redeemed) ?? ''} ${PointsRedeemed})`}
            </Text>
          </View>
          <Text style={redemptionColor}>-</Text>
          <Amount value={redeemed} color={redemptionColor.color} />
        </View>
      )}
    </View>
  );
}

/** Returns the amount that the remaining points can pay for extras. */
function useRewardsAvailable(): number {
  const wallet = useAppSelector(selectRedemptionPoints);
  const { pointConsumptionData } = useAppSelector(selectUserActivity);
  const rule = wallet.redemptionRules?.find(({ redemptionType }) => redemptionType === 'AirAncillary');
  const points = pointConsumptionData?.BalancePoints ?? wallet.availablePoints ?? 0;
  return rule?.pointsValue ? points / rule.pointsValue : 0;
}

function Heading() {
  const colors = useColors();
  const styles = sheet(colors);
  const worth = useRewardsAvailable();
  const currency = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  const { InstantRedemptionOffer, RedeemPoints50, RewardsAvailable } = texts();
  return (
    <View style={[styles.heading, loyaltyBannerStyles(colors).rewardsBorderBottom]}>
      <View style={styles.picture}>
        <Drawing name="rewards" size={44} color={colors.pointsSign} />
      </View>
      <View style={styles.words}>
        <Text style={styles.offer}>{InstantRedemptionOffer}</Text>
        <Text style={styles.small}>{RedeemPoints50}</Text>
        <Text style={styles.title}>
          {`${withColon(RewardsAvailable)} `}
          <Text style={styles.bold}>{writePrice(toAmountText(worth), currency)}</Text>
        </Text>
      </View>
    </View>
  );
}

type InstantRedemptionAncillariesProps = {
  optionalServices: readonly OptionalService[];
  /** True if the block is above the price. Each use of points is then celebrated in a pop-up. */
  showIRTop: boolean;
  /** True on the page of a declined card, where the extras can no longer be changed. */
  isCcdOnApps?: boolean;
};

/** List of the extras that points can pay for. */
export function InstantRedemptionAncillaries(props: InstantRedemptionAncillariesProps) {
  const { optionalServices, showIRTop, isCcdOnApps: isFinal = false } = props;
  const colors = useColors();
  const styles = sheet(colors);
  const shared = loyaltyBannerStyles(colors);
  const isSnapshot = useIsSnapshot();
  const { redeemAmount } = useAppSelector(selectPriceDetails).irPrice;
  const act = useRedeemAddOn(showIRTop);
  // biome-ignore lint/correctness/useExhaustiveDependencies: logged once, when the block appears
  useEffect(() => {
    if (isSnapshot) return;
    addAttribute('reward_ancillary_banner_shown', 'true');
    addAttribute('ancillary_shown_inbanner_v1', ancillayDisplayedForTacking([...optionalServices]));
  }, []);
  const listed = isFinal ? optionalServices.filter(({ Selected }) => Selected) : optionalServices;
  if (!listed.length) return null;

  return (
    <View style={[styles.banner, shared.rewardsBanner]} testID="points-for-extras">
      {act.isCelebrating && (
        <Image source={{ uri: CDN_URL.common.redemptionConfirmation }} style={shared.rewardsCelebration} />
      )}
      {!isFinal && <Heading />}
      {listed.map((service) => (
        <AddOnRow
          key={service.ServiceType}
          service={service}
          redeemed={redeemAmount?.[serviceProduct(service.ServiceType)] ?? 0}
          isReadOnly={isFinal}
          actions={act}
        />
      ))}
      {act.congratulated && (
        <RedeemSuccessPop serviceType={act.congratulated} onClose={act.closeCongratulation} />
      )}
      {act.isInConflict && (
        <CouponSheet message={texts().PromoCodeKestrovaPoint} onClose={act.closeConflict} />
      )}
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    banner: { width: '94%', alignSelf: 'center', marginVertical: 10, backgroundColor: colors.raised },
    heading: { flexDirection: 'row', alignItems: 'center', paddingVertical: 10 },
    picture: { width: '27%', alignItems: 'center' },
    words: { flex: 1 },
    offer: { fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: colors.text },
    addOn: { paddingHorizontal: 8, paddingVertical: 2 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
    redeemed: { minHeight: 0, paddingBottom: 8 },
    wraps: { flexWrap: 'wrap' },
    whole: { width: '100%' },
    part: { flex: 5 },
    name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    title: { flexShrink: 1, fontSize: 13, lineHeight: 18, color: colors.text },
    remove: { minWidth: 24, minHeight: 24, alignItems: 'center', justifyContent: 'center' },
    state: { flex: 4, alignItems: 'center' },
    done: { flexDirection: 'row', alignItems: 'center' },
    bold: { fontWeight: 'bold' },
    unit: { fontSize: 13 },
    shrinking: { flexShrink: 1 },
    price: { flex: 3, alignItems: 'flex-end' },
    small: { fontSize: 11, lineHeight: 16, color: colors.textFaint },
    press: { minHeight: 44, justifyContent: 'center' },
    link: { fontSize: 13, textDecorationLine: 'underline' },
  }),
);
