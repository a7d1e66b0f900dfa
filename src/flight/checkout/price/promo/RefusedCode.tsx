import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { parameterizedString } from '../../../../common/text/placeholders';
import { withColon } from '../../../../common/text/withColon';
import { RadioMark } from '../../../../common/ui/Choices';
import { themed, useColors } from '../../../../common/ui/colors';
import { arrowsBetween, tabStop } from '../../../../common/ui/keys';
import { PressArea } from '../../../../common/ui/PressArea';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { fillDates } from '../../../listing/notices/promoContent';
import { setSignInPurpose } from '../../../signIn/signInPurpose';
import { useAppDispatch } from '../../../store/hooks';
import { CustomPopover } from '../../../ui/CustomPopover';
import { CtaButton } from '../../../ui/formParts';
import { CouponSheet } from './CouponSheet';
import { type Coupon, CouponLimit, CouponOffer, textsOfCoupon } from './couponOffer';
import { updatePromoErrorMessage } from './tryPromoCode';
import { headlineOf } from './useOtherCoupons';
import type { PromoHost } from './usePromoHost';

type AlternateCouponProps = {
  host: PromoHost;
  onSignIn?: () => void;
  handleScrollToPromoRef?: () => void;
};

/** Time that a closing sheet needs to disappear, in ms. Until then, phones cannot open anything above it. */
const SHEET_GONE_MS = 400;

const texts = () => globalThis.iLn.PaymentResources;

type CouponRowProps = { coupon: Coupon; isChosen: boolean; onChoose: () => void };

function CouponRow({ coupon, isChosen, onChoose }: CouponRowProps) {
  const styles = sheet(useColors());
  const isCrowded = useIsCrowded();
  const terms = fillDates(textsOfCoupon(coupon)?.learnMore);
  return (
    <View style={[styles.coupon, isChosen && styles.chosen]}>
      <PressArea
        role="radio"
        aria-checked={isChosen}
        style={styles.choice}
        onPress={onChoose}
        {...tabStop(isChosen)}
      >
        <RadioMark isChosen={isChosen} />
        <View style={styles.words}>
          <CouponOffer coupon={coupon} style={styles.offer} lines={isCrowded ? undefined : 2} />
          <CouponLimit coupon={coupon} style={styles.text} />
        </View>
      </PressArea>
      {Boolean(terms) && (
        <CustomPopover
          popoverLink={<Text style={styles.more}>{`* ${texts().LearnMoreOfCode}`}</Text>}
          openLabel={`* ${withColon(texts().LearnMoreOfCode)} ${coupon.code}`}
          popoverStyle={styles.terms}
          popoverContent={<Text style={[styles.text, styles.bubble]}>{terms}</Text>}
        />
      )}
    </View>
  );
}

/** Explains why a code was refused, and offers another coupon, a sign-in, or to continue without a code. */
export function AlternateCoupon({ host, onSignIn, handleScrollToPromoRef }: AlternateCouponProps) {
  const dispatch = useAppDispatch();
  const styles = sheet(useColors());
  const { promocodeList: coupons, errorMessage, showSignIn, toggleAlternateCode } = host;
  const promoErrorMessage = host.promoErrorMessage ?? '';
  const [chosen, setChosen] = useState(0);
  const coupon = errorMessage ? undefined : coupons[chosen];

  // biome-ignore lint/correctness/useExhaustiveDependencies: logged once, with the message that opened the sheet
  useEffect(() => logEvent({ ...analyticsEvents.promocodePopupVisible, Value: { promoErrorMessage } }), []);

  const closeSheet = () => {
    toggleAlternateCode(false);
    dispatch(updatePromoErrorMessage(''));
  };
  const skip = () => {
    logEvent(analyticsEvents.promocodeSkipClicked);
    closeSheet();
  };
  const handleContinue = () => {
    logEvent(analyticsEvents.promocodeContinueClicked);
    setSignInPurpose(showSignIn ? 'code' : undefined);
    if (showSignIn) {
      globalThis.scrollToPromo = true;
      handleScrollToPromoRef?.();
      if (onSignIn) setTimeout(onSignIn, SHEET_GONE_MS);
    }
    closeSheet();
  };
  const buttons = coupon ? (
    <>
      <CtaButton
        label={parameterizedString(texts().ApplyCodeNamed, coupon.code)}
        onPress={() => host.applyCodeClicked(coupon.code)}
        testID="apply-other-code"
      />
      <PressArea style={styles.skip} onPress={skip}>
        <Text style={styles.skipText}>{texts().SkipCode}</Text>
      </PressArea>
    </>
  ) : (
    <CtaButton label={showSignIn ? texts().SignInForOffer : texts().Continue} onPress={handleContinue} />
  );
  return (
    <CouponSheet
      message={errorMessage || headlineOf(promoErrorMessage)}
      onClose={() => toggleAlternateCode(false)}
      onCloseButton={skip}
      buttons={buttons}
    >
      {coupon && (
        <>
          <Text style={styles.text}>{texts().CodeFromWallet}</Text>
          <View
            role="radiogroup"
            aria-label={texts().PromoCodes}
            style={styles.list}
            {...arrowsBetween(['radio'])}
          >
            {coupons.map((one, index) => (
              <CouponRow
                key={one.code}
                coupon={one}
                isChosen={index === chosen}
                onChoose={() => setChosen(index)}
              />
            ))}
          </View>
        </>
      )}
    </CouponSheet>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    list: { alignSelf: 'stretch', gap: 8 },
    coupon: { borderWidth: 1, borderRadius: 8, borderColor: colors.border },
    chosen: { borderColor: colors.link },
    choice: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      minHeight: 44,
      padding: 12,
      paddingBottom: 0,
    },
    words: { flex: 1 },
    offer: { fontSize: 15, lineHeight: 22, fontWeight: 'bold', color: colors.text },
    text: { fontSize: 14, lineHeight: 20, color: colors.text },
    terms: {
      alignSelf: 'flex-start',
      minHeight: 36,
      marginTop: -8,
      justifyContent: 'center',
      marginLeft: 40,
    },
    bubble: { paddingLeft: 12, paddingRight: 20 },
    more: { fontSize: 12, textDecorationLine: 'underline', color: colors.link },
    skip: { minHeight: 44, marginTop: 4, alignItems: 'center', justifyContent: 'center' },
    skipText: { fontSize: 15, fontWeight: 'bold', color: colors.link },
  }),
);
