import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { writeCount } from '../../../../common/money/prices';
import { themed, useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { Sheet } from '../../../../common/ui/Sheet';
import { CLOSE_ID } from '../../../../common/ui/sheetFocus';
import { getRedeemablePoints } from '../../../fare/redeemablePoints';
import { useAppDispatch, useAppSelector, useAppStore } from '../../../store/hooks';
import { selectRewardPoints } from '../../../store/listing/listingSelectors';
import { selectContract } from '../../../store/payment/paymentSelectors';
import { selectIsSignedIn } from '../../../store/session';
import { selectRedemptionPoints } from '../../../store/userActivity';
import { priceParts } from '../../../ui/Currency';
import { CDN_URL } from '../../../ui/cdn';
import { Drawing } from '../../../ui/fareDrawings';
import { CtaButton } from '../../../ui/formParts';
import { CONGRATULATED_MS } from './Congratulation';
import { loyaltyBannerStyles } from './loyaltyBannerStyles';
import { layaltyPopupMinimize, type OfferKind } from './offerKinds';

const SIGN_IN_AFTER_MS = 1000;

type Callbacks = { onSignIn: () => void; redeemPointSubscribe: () => void };

function OfferText({ saving, points }: { saving: number; points: number }) {
  const styles = sheet(useColors());
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const currency = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  const texts = globalThis.iLn.PaymentResources;
  const { before, units, cents, after } = priceParts(saving, currency);
  const price = (
    <Text style={styles.price}>
      {before + units}
      <Text style={styles.decimals}>{cents}</Text>
      {after}
    </Text>
  );
  if (isSignedIn) {
    return (
      <Text style={styles.text}>
        {`${texts.YouCanRedeem} `}
        <Text style={styles.bold}>{`${writeCount(points)} ${texts.KestrovaPoints}`}</Text>
        {` ${texts.FromYourTotal} `}
        {price}
        <Text style={styles.bold}>{` ${texts.off}`}</Text>
        {` ${texts.OurFee}`}
      </Text>
    );
  }
  return (
    <Text style={styles.text}>
      {`${texts.BeingA} `}
      <Text style={styles.bold}>{`${texts.KestrovaMember},`}</Text>
      {`\n${texts.CanSignOrRedeem}\n`}
      {price}
      <Text style={styles.bold}>{` ${texts.off}`}</Text>
      {` ${texts.OurFee} ${texts.Today}`}
    </Text>
  );
}

type FullOfferProps = Callbacks & { isClaimed: boolean; claim: () => void; minimize: () => void };

function FullOffer({ isClaimed, claim, minimize, onSignIn, redeemPointSubscribe }: FullOfferProps) {
  const colors = useColors();
  const styles = sheet(colors);
  const shared = loyaltyBannerStyles(colors);
  const wallet = useAppSelector(selectRedemptionPoints);
  const maxRedeemAmount = useAppSelector(
    (state) => selectContract(state)?.PriceDetails?.MaxAllowedRedeemAmount,
  );
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const { savingAmount, pointConsumed } = getRedeemablePoints(wallet, maxRedeemAmount ?? 0);
  if (savingAmount <= 0) return null;

  const texts = globalThis.iLn.PaymentResources;
  const save = () => {
    redeemPointSubscribe();
    claim();
  };
  const signIn = () => {
    minimize();
    setTimeout(onSignIn, SIGN_IN_AFTER_MS);
  };
  return (
    <Sheet
      title={texts.RedeemYourPoints}
      onRequestClose={minimize}
      header={null}
      style={shared.instantBanner}
      testID="points-offer"
    >
      {isClaimed && (
        <Image source={{ uri: CDN_URL.common.redemptionConfirmation }} style={shared.rewardsCelebration} />
      )}
      <View style={styles.card}>
        <Drawing name="rewards" size={56} color={colors.pointsSign} />
        <Text role="heading" style={styles.title}>
          {texts.RedeemYourPoints}
        </Text>
        <OfferText saving={savingAmount} points={pointConsumed} />
        <View style={styles.button}>
          {isSignedIn ? (
            <CtaButton label={texts.SaveNow} onPress={save} testID="save-with-points" />
          ) : (
            <CtaButton label={texts.SignInSaveNow} onPress={signIn} testID="save-with-points" />
          )}
        </View>
        {!isSignedIn && <Text style={styles.footnote}>{texts.ValidKestrovaMember}</Text>}
      </View>
      <PressArea
        style={styles.minimize}
        hitSlop={30}
        onPress={minimize}
        accessibilityLabel={texts.MinimizePopup}
        testID={CLOSE_ID}
      >
        <View style={styles.bar} />
      </PressArea>
    </Sheet>
  );
}

/** Large offer to pay a part of the fare with points. Celebrates for a moment after the points were used. */
export function LoyaltyInstantBanner(props: Callbacks) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const kind = useAppSelector((state) => selectRewardPoints(state).irPopUpInfo?.type);
  const isOffered = kind === 'IRInfoPopUpMainNonSignIn';
  const [isClaimed, setClaimed] = useState(false);
  const [isMinimized, setMinimized] = useState(false);
  const minimize = useRef(() => {
    // Using the points may have changed the offer meanwhile.
    const currentKind = selectRewardPoints(getState()).irPopUpInfo?.type ?? 'IRInfoPopUpNone';
    dispatch(layaltyPopupMinimize(currentKind as OfferKind));
    setClaimed(false);
    setMinimized(true);
  }).current;
  useEffect(() => {
    if (!isClaimed) return;
    const timer = setTimeout(minimize, CONGRATULATED_MS.largeOffer);
    return () => clearTimeout(timer);
  }, [isClaimed, minimize]);
  // After the minimised offer has ended, the next one is shown in full.
  if (isMinimized && !isOffered) setMinimized(false);

  if (isMinimized || !(isOffered || isClaimed)) return null;
  return <FullOffer {...props} isClaimed={isClaimed} claim={() => setClaimed(true)} minimize={minimize} />;
}

const sheet = themed((colors) =>
  StyleSheet.create({
    card: { alignItems: 'center', padding: 24, gap: 12 },
    title: { fontSize: 20, lineHeight: 27, fontWeight: 'bold', textAlign: 'center', color: colors.text },
    text: { fontSize: 15, lineHeight: 24, textAlign: 'center', color: colors.text },
    bold: { fontWeight: 'bold' },
    price: { fontSize: 18, fontWeight: 'bold', color: colors.text },
    decimals: { fontSize: 12 },
    button: { alignSelf: 'stretch' },
    footnote: { fontSize: 12, fontStyle: 'italic', textAlign: 'center', color: colors.textFaint },
    minimize: { position: 'absolute', top: 0, right: 12, width: 44, height: 44, justifyContent: 'center' },
    bar: { height: 4, width: 28, alignSelf: 'center', borderRadius: 2, backgroundColor: colors.textSoft },
  }),
);
