import { useState } from 'react';
import { Keyboard, StyleSheet, Text, type TextInputProps, View } from 'react-native';
import { normalizeEmail } from '../../../../common/form/normalisers';
import { PlainInput } from '../../../../common/form/PlainInput';
import { logFailure } from '../../../../common/safeLog';
import { isCulture } from '../../../../common/text/longTexts';
import { themed, useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { addBridgeAttribute, logEvent } from '../../../analytics/logEvent';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectPriceDetails } from '../../../store/payment/paymentSelectors';
import { AppliedCode } from './AppliedCode';
import { CopiedPromoCode } from './CopiedPromoCode';
import { PromocodeError } from './PromocodeError';
import { acceptsPromoCodes, isCodeShown, isGiftCard } from './promoCodeRules';
import { managePromoGiftCode, updatePromoErrorMessage } from './tryPromoCode';
import { useCoupons, useOtherCoupons } from './useOtherCoupons';
import type { PromoHost } from './usePromoHost';

type PromoCodeProps = {
  host: PromoHost;
  /** On the page of a declined card the code can no longer be changed, so only the applied one is shown. */
  isCcdOnApps?: boolean;
  /** The field is in a block of its own, and the price panel shows the applied code. */
  isRevampSection?: boolean;
  /** Called when the traveller applies a code entered in the field. */
  enableSuccessPopup?: (isEnabled: boolean) => void;
};

type FieldProps = TextInputProps & { label: string };

function Field({ label, ...props }: FieldProps) {
  const colors = useColors();
  return (
    <PlainInput
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType="go"
      {...props}
      style={[sheet(colors).field, isCulture && sheet(colors).longText]}
      accessibilityLabel={label}
      placeholder={label}
      placeholderTextColor={colors.textFaint}
    />
  );
}

function ApplyButton({ onPress }: { onPress: () => void }) {
  const styles = sheet(useColors());
  return (
    <PressArea style={[styles.button, isCulture && styles.wideButton]} onPress={onPress} testID="apply-code">
      <Text style={styles.buttonText}>{globalThis.iLn.ListingResources.ApplyText}</Text>
    </PressArea>
  );
}

function CodeFields({ host, enableSuccessPopup }: Pick<PromoCodeProps, 'host' | 'enableSuccessPopup'>) {
  const dispatch = useAppDispatch();
  const styles = sheet(useColors());
  const acceptsGiftCards = useAppSelector((state) => selectPriceDetails(state).flightPrice.EnableGiftCard);
  const [email, setEmail] = useState('');
  const [isEmailShown, setEmailShown] = useState(false);
  const texts = globalThis.iLn.PaymentResources;
  const { code, setCode } = host;

  const type = (text: string) => {
    if (acceptsGiftCards !== false) setEmailShown(isGiftCard(text));
    setCode(text);
    host.setUnanswered(false);
    dispatch(updatePromoErrorMessage(''));
  };
  const apply = async () => {
    logEvent(analyticsEvents.promoApplyClicked);
    addBridgeAttribute('promocode_applied', true);
    Keyboard.dismiss();
    enableSuccessPopup?.(true);
    // A gift card's number stays in the field, together with the row for its e-mail address.
    if (!isGiftCard(code)) setCode('');
    host.setUnanswered(false);
    const request = isEmailShown
      ? managePromoGiftCode(code, texts, '', false, email, true)
      : managePromoGiftCode(code, texts);
    await dispatch(request).catch((error) => {
      logFailure('Failed to apply the entered promo code', error);
      setCode((typed) => typed || code);
      host.setUnanswered(true);
    });
  };
  const submit = () => void host.once(apply);
  const button = <ApplyButton onPress={submit} />;
  return (
    <>
      <View style={styles.row}>
        <Field
          label={acceptsGiftCards ? texts.PromoCodePlaceholder1 : texts.PromoCodePlaceholder2}
          value={code}
          onChangeText={type}
          onSubmitEditing={isEmailShown ? undefined : submit}
          testID="promo-code"
        />
        {!isEmailShown && button}
      </View>
      {isEmailShown && (
        <View style={styles.row}>
          <Field
            label={texts.GiftCardEmail}
            value={email}
            onChangeText={(text) => {
              setEmail(normalizeEmail(text));
              dispatch(updatePromoErrorMessage(''));
            }}
            onSubmitEditing={submit}
            inputMode="email"
            autoComplete="email"
            testID="promoCodeGiftCardEmail"
          />
          {button}
        </View>
      )}
    </>
  );
}

export function PromoCode({ host, isCcdOnApps, isRevampSection, enableSuccessPopup }: PromoCodeProps) {
  const styles = sheet(useColors());
  const isApplied = useAppSelector((state) => isCodeShown(selectPriceDetails(state).flightPrice));
  const isRedeemSubscribed = useAppSelector((state) => state.userActivity.isRedeemSubscribed);
  const coupons = useCoupons();
  useOtherCoupons(host, coupons);
  const offersCopied = !isRedeemSubscribed && !host.copiedCodeApplied && globalThis.copiedCode;
  return (
    <>
      {!isCcdOnApps && acceptsPromoCodes() && !isApplied && (
        <View style={styles.entry}>
          {offersCopied && coupons.length > 0 && (
            <CopiedPromoCode couponsAvailable={coupons} applyCodeClicked={host.applyCodeClicked} />
          )}
          <CodeFields host={host} enableSuccessPopup={enableSuccessPopup} />
          <PromocodeError isUnanswered={host.isUnanswered} />
        </View>
      )}
      {!isRevampSection && <AppliedCode isReadOnly={isCcdOnApps} />}
    </>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    entry: { paddingVertical: 8 },
    // With large text, the button wraps below the field.
    row: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 4, gap: 8 },
    field: {
      flexGrow: 1,
      flexBasis: 160,
      minWidth: 0,
      minHeight: 46,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: colors.controlBorder,
      fontSize: 16,
      color: colors.text,
    },
    longText: { fontSize: 14 },
    button: {
      minWidth: '20%',
      minHeight: 46,
      paddingHorizontal: 8,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 4,
      backgroundColor: colors.accent,
    },
    /** For languages in which the label is longer than in English. */
    wideButton: { minWidth: '30%' },
    buttonText: { fontSize: 14, fontWeight: 'bold', color: colors.onAccent },
  }),
);
