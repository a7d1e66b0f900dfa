import { Text } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import { setSignInPurpose } from '../../signIn/signInPurpose';
import { useAppSelector } from '../../store/hooks';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { selectRedemptionPoints } from '../../store/userActivity';
import { writePrice } from '../../ui/Currency';
import { LoyaltyInstantBanner } from '../price/points/LargePointsOffer';
import { bannerStyles, RewardsBanner, SmallPointsOffer } from '../price/points/SmallPointsOffer';
import { usePointsOffer } from '../price/points/usePointsOffer';
import { CouponSheet } from '../price/promo/CouponSheet';
import { isVerified } from '../steps';

const texts = () => globalThis.iLn.PaymentResources;

export function PointsBanner({ onSignIn }: { onSignIn: () => void }) {
  const offer = usePointsOffer();
  if (!offer.isOffered) return null;
  const signIn = () => {
    setSignInPurpose('points');
    onSignIn();
  };
  return (
    <>
      <SmallPointsOffer
        offer={offer}
        onSignIn={signIn}
        conflict={<CouponSheet message={offer.conflict} onClose={offer.closeConflict} />}
      />
      <LoyaltyInstantBanner onSignIn={signIn} redeemPointSubscribe={offer.redeem} />
    </>
  );
}

/** Shows a member how much their points are worth for the extras below. */
export function AddOnPointsBanner() {
  const styles = bannerStyles(useColors());
  const currency = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  const wallet = useAppSelector(selectRedemptionPoints);
  const left = useAppSelector((state) => state.userActivity.pointConsumptionData?.BalancePoints);
  const isReady = useAppSelector((state) => isVerified(selectPayment(state).verificationStatus));
  const fewest = globalThis.torvikSetting.SubscriptionSettings?.MiniPointToDisplayLoyaltyIR;
  const points = left ?? wallet.availablePoints ?? 0;
  const isOffered = wallet.isDisplayRedeemBanner || wallet.isDisplayPaymentRedeemBanner;
  if (!isReady || !isOffered || fewest === undefined || points < fewest) return null;

  const rate = wallet.redemptionRules?.find(({ redemptionType }) => redemptionType === 'AirAncillary');
  const all = texts();
  return (
    <RewardsBanner>
      <Text style={styles.title}>{all.InstantRedemptionOffer}</Text>
      <Text style={styles.text}>
        {`${all.YouHaveThe} ${all.ValueOf} `}
        <Text style={styles.bold}>
          {`${writePrice(rate?.pointsValue ? points / rate.pointsValue : 0, currency)} ${all.AvailableInKestrovaPoints}`}
        </Text>
        {` ${all.AddOnsRedeem50}`}
      </Text>
    </RewardsBanner>
  );
}
