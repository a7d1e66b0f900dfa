import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../../common/ui/colors';
import { PressArea } from '../../../common/ui/PressArea';
import { Drawing } from '../../listing/cards/drawings';
import { useAppSelector } from '../../store/hooks';
import { selectPayment } from '../../store/payment/selectors';
import { selectRedemptionPoints } from '../../store/userActivity';
import { Currency } from '../../ui/Currency';
import { skinStyles } from '../../ui/skins/airSkin';
import { isVerified } from '../payment/steps';
import { CouponSheet } from '../price/CouponSheet';
import { places } from './places';
import { usePointsOffer } from './usePointsOffer';

const texts = () => globalThis.iLn.PaymentResources;

function Banner({ children }: { children: ReactNode }) {
  const styles = sheet(useColors());
  return (
    <View style={styles.banner}>
      <Drawing name="rewards" size={40} color={skinStyles.rewardsFlatIconColor.color as string} />
      <View style={styles.content}>{children}</View>
    </View>
  );
}

type ActionProps = { text: string; label: string; isResting?: boolean; onPress: () => void };

function Action({ text, label, isResting, onPress }: ActionProps) {
  const styles = sheet(useColors());
  if (isResting) return <Text style={[styles.action, styles.resting]}>{text}</Text>;
  return (
    <PressArea onPress={onPress} accessibilityLabel={label} style={styles.press}>
      <Text style={[styles.action, skinStyles.redemptionColor]}>{text}</Text>
    </PressArea>
  );
}

/** Offers to pay a part of the fare with points, and to take that back. */
export function PointsBanner({ onSignIn }: { onSignIn: () => void }) {
  const styles = sheet(useColors());
  const offer = usePointsOffer();
  const { LoyaltyInstantBanner } = places;
  const all = texts();
  if (offer.kind === 'IRInfoPopUpMiniInfoNonSignIn') {
    const isResting = offer.isInConflict;
    return (
      <Banner>
        <Text style={styles.title}>{all.RedeemYourPoints}</Text>
        {offer.isSignedIn ? (
          <Action text={all.SaveNow} label="Redeem points" isResting={isResting} onPress={offer.redeem} />
        ) : (
          <Action
            text={all.SignInSaveNow}
            label="Redeem points on sign in"
            isResting={isResting}
            onPress={onSignIn}
          />
        )}
        {isResting && <CouponSheet message={offer.conflict} onClose={offer.closeConflict} />}
      </Banner>
    );
  }
  if (offer.kind === 'IRInfoPopupMiniAppliedNonSignIn') {
    return (
      <Banner>
        <View style={styles.sentence}>
          <Text style={styles.text}>{`${all.YourInstantRedemptionOffer} `}</Text>
          <Currency
            amount={offer.saving}
            isWholePrice
            currencyBold
            currencySize={16}
            currencyColor={skinStyles.whiteColor.color as string}
          />
          <Text style={styles.text}>{` ${all.OffOurFeesApplied}`}</Text>
        </View>
        <Action text={`${all.Undo}?`} label="undo redeem points" onPress={offer.undo} />
      </Banner>
    );
  }
  if (offer.kind !== 'IRInfoPopUpMainNonSignIn' || !LoyaltyInstantBanner) return null;
  return <LoyaltyInstantBanner onSignIn={onSignIn} redeemPointSubscribe={offer.redeem} />;
}

/** Tells a member what the points are worth for the extras below. */
export function AddOnPointsBanner() {
  const colors = useColors();
  const styles = sheet(colors);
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
    <Banner>
      <Text style={styles.title}>{all.InstantRedemptionOffer}</Text>
      <View style={styles.sentence}>
        <Text style={styles.text}>{`${all.YouHaveThe} ${all.ValueOf} `}</Text>
        <Currency
          amount={rate?.pointsValue ? points / rate.pointsValue : 0}
          currencySize={12}
          currencyBold
          currencyColor={colors.text}
        />
        <Text style={[styles.text, styles.bold]}>{` ${all.AvailableInKestrovaPoints} `}</Text>
        <Text style={styles.text}>{all.AddOnsRedeem50}</Text>
      </View>
    </Banner>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    banner: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      padding: 12,
      marginBottom: 12,
      backgroundColor: colors.infoGround,
    },
    content: { flex: 1 },
    title: { fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: colors.text },
    text: { fontSize: 13, lineHeight: 20, color: colors.text },
    bold: { fontWeight: 'bold' },
    sentence: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
    press: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
    action: { fontSize: 14, fontWeight: 'bold', textDecorationLine: 'underline' },
    resting: {
      color: colors.textFaint,
      fontWeight: 'normal',
      textDecorationLine: 'none',
      paddingVertical: 12,
    },
  }),
);
