import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { useAppSelector } from '../../../store/hooks';
import { writePrice } from '../../../ui/Currency';
import { Drawing } from '../../../ui/fareDrawings';
import type { PointsOffer } from './usePointsOffer';

const texts = () => globalThis.iLn.PaymentResources;

export function RewardsBanner({ children }: { children: ReactNode }) {
  const colors = useColors();
  const styles = bannerStyles(colors);
  return (
    <View style={styles.banner}>
      <Drawing name="rewards" size={40} color={colors.pointsSign} />
      <View style={styles.content}>{children}</View>
    </View>
  );
}

type ActionProps = { text: string; label: string; isInactive?: boolean; onPress: () => void };

function Action({ text, label, isInactive, onPress }: ActionProps) {
  const colors = useColors();
  const styles = bannerStyles(colors);
  if (isInactive) return <Text style={[styles.action, styles.resting]}>{text}</Text>;
  return (
    <PressArea onPress={onPress} accessibilityLabel={label} style={styles.press}>
      <Text style={[styles.action, { color: colors.points }]}>{text}</Text>
    </PressArea>
  );
}

type SmallPointsOfferProps = {
  offer: PointsOffer;
  onSignIn: () => void;
  /**
   * Says that a promo code or gift card prevents the use of points. Shown after the traveller has tried to use them.
   */
  conflict: ReactNode;
};

export function SmallPointsOffer({ offer, onSignIn, conflict }: SmallPointsOfferProps) {
  const styles = bannerStyles(useColors());
  const currency = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  const all = texts();
  if (offer.kind === 'IRInfoPopUpMiniInfoNonSignIn') {
    const isResting = offer.isInConflict;
    return (
      <RewardsBanner>
        <Text style={styles.title}>{all.RedeemYourPoints}</Text>
        {offer.isSignedIn ? (
          <Action
            text={all.SaveNow}
            label={all.RedeemPointsButton}
            isInactive={isResting}
            onPress={offer.redeem}
          />
        ) : (
          <Action
            text={all.SignInSaveNow}
            label={all.RedeemOnSignIn}
            isInactive={isResting}
            onPress={onSignIn}
          />
        )}
        {isResting && conflict}
      </RewardsBanner>
    );
  }
  if (offer.kind !== 'IRInfoPopupMiniAppliedNonSignIn') return null;
  return (
    <RewardsBanner>
      <Text style={styles.text}>
        {`${all.YourInstantRedemptionOffer} `}
        <Text style={[styles.bold, styles.saving]}>{writePrice(offer.saving, currency, true)}</Text>
        {` ${all.OffOurFeesApplied}`}
      </Text>
      <Action text={`${all.Undo}?`} label={all.UndoRedeem} onPress={offer.undo} />
    </RewardsBanner>
  );
}

export const bannerStyles = themed((colors) =>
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
    saving: { fontSize: 16 },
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
