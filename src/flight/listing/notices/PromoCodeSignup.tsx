import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { PlainInput } from '../../../common/form/PlainInput';
import { themed, useColors } from '../../../common/ui/colors';
import { LiveText } from '../../../common/ui/LiveRegion';
import { Mark } from '../../../common/ui/Mark';
import { PressArea } from '../../../common/ui/PressArea';
import { useIsCrowded } from '../../../common/ui/useIsCrowded';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { CurrencyResourceLoader } from './CurrencyResourceLoader';
import { OfferLine } from './OfferLine';
import { PromoTerms } from './PromoTerms';
import { fillDates, type PromoTexts } from './promoContent';
import { usePromoCodeSignup } from './usePromoCodeSignup';

type PromoCodeSignupProps = {
  /** Shows only a button at first. Pressing it reveals the e-mail field. */
  showButton?: boolean;
  /** Code of the page that shows the form, for the marketing services. */
  type: number;
  resources: typeof globalThis.iLn.ListingResources;
  callOnlyNewsletterApi: boolean;
};

const Tag = ({ color, size = 20 }: { color: string; size?: number }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
    <Path
      d="M3 3h9l9 9-9 9-9-9zM7.500 6a1.500 1.500 0 1 0 0 3 1.500 1.500 0 0 0 0-3z"
      fill={color}
      fillRule="evenodd"
    />
  </Svg>
);

const FEES_MARK = '#our-service-fees#';

function Terms({ texts, onClose }: { texts?: PromoTexts; onClose: () => void }) {
  const { link: color } = useColors();
  const { Fees } = globalThis.iLn.ListingResources;
  const { ServiceFeeUrl } = globalThis.torvikSetting.LinkSettings;
  return (
    <PromoTerms onClose={onClose}>
      <CurrencyResourceLoader resourcesObj={fillDates(texts?.learnMore)} />
      {texts?.learnMore?.includes(FEES_MARK) && (
        <Text
          accessibilityRole="link"
          accessibilityLabel={Fees}
          onPress={() => globalThis.openURL?.(ServiceFeeUrl, 'Privacy')}
          style={{ color }}
        >
          {`${Fees}.`}
        </Text>
      )}
      <CurrencyResourceLoader resourcesObj={fillDates(texts?.learnMore1)} />
    </PromoTerms>
  );
}

/** Offers the promo code of the search in exchange for an e-mail address. */
export function PromoCodeSignup(props: PromoCodeSignupProps) {
  const { resources } = props;
  const promotion = usePromoCodeSignup(props);
  const { code, amount, texts, isForMinors, isApplied, isAutoApplied, showValidation, apply, signUpClicked } =
    promotion;
  const [showButton, setShowButton] = useState(Boolean(props.showButton));
  const [email, setEmail] = useState('');
  const [showInfo, setShowInfo] = useState(false);
  const colors = useColors();
  const styles = sheet(colors);
  const fullWidth = useIsCrowded() && styles.whole;

  if (isForMinors) {
    const { Nicework, PromocodeText1, Checkout, UMNCouponText, ApplyText } = resources;
    return (
      <View style={styles.box}>
        <Text style={styles.text}>
          {`${UMNCouponText} `}
          <OfferLine amount={amount} style={styles.offer} />
        </Text>
        {isApplied ? (
          <Text style={styles.text}>{`${Nicework} ${PromocodeText1} ${Checkout}`}</Text>
        ) : (
          <View style={[styles.row, fullWidth && styles.wrapped]}>
            <Text style={[styles.field, styles.code, fullWidth]}>{code}</Text>
            <PressArea
              onPress={apply}
              accessibilityLabel={ApplyText}
              style={[styles.button, styles.beside, fullWidth]}
            >
              <Text style={styles.buttonText}>{ApplyText}</Text>
            </PressArea>
          </View>
        )}
      </View>
    );
  }

  if (showButton && !isApplied) {
    const open = () => {
      setShowButton(false);
      logEvent({ ...analyticsEvents.MonthlyPromocodeShown });
    };
    return (
      <PressArea
        onPress={open}
        accessibilityLabel={resources.PromoCode}
        style={[styles.button, styles.only]}
        testID="promoCodeSignup"
      >
        <Tag color={colors.onAccent} />
        <Text style={styles.buttonText}>{resources.PromoCode}</Text>
      </PressArea>
    );
  }

  let content: ReactNode;
  if (isAutoApplied) {
    content = (
      <Text style={[styles.text, styles.applied]}>
        {`${resources.Nicework} `}
        <Text style={styles.bold}>{code}</Text>
        {` ${resources.Checkout}`}
      </Text>
    );
  } else if (isApplied) {
    content = <Text style={styles.text}>{`${resources.Great}! ${code} ${resources.AppliedCheckout}`}</Text>;
  } else {
    const send = () => void signUpClicked(email);
    content = (
      <>
        <View style={[styles.row, fullWidth && styles.wrapped]}>
          <PlainInput
            value={email}
            onChangeText={setEmail}
            onSubmitEditing={send}
            placeholder={resources.EmailAddress}
            placeholderTextColor={colors.textFaint}
            accessibilityLabel={resources.EmailAddress}
            aria-invalid={showValidation}
            keyboardType="email-address"
            autoComplete="email"
            autoCapitalize="none"
            autoCorrect={false}
            style={[styles.field, fullWidth]}
          />
          <PressArea
            onPress={send}
            accessibilityLabel={resources.PromoCode}
            style={[styles.button, styles.beside, fullWidth]}
          >
            <Text style={styles.buttonText}>{resources.PromoCode}</Text>
          </PressArea>
        </View>
        {showValidation && (
          <LiveText role="alert" style={styles.error}>
            {resources.ErrorMsgForPromoCode}
          </LiveText>
        )}
      </>
    );
  }
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <View style={styles.badge}>
          <Tag color="white" />
        </View>
        <View style={styles.words}>
          <Text role="heading" style={styles.title}>
            {resources.SaveInstantly}
          </Text>
          <View style={styles.line}>
            <OfferLine amount={amount} style={styles.offer} />
            <PressArea
              onPress={() => setShowInfo(true)}
              accessibilityLabel={resources.TermsAndConditions}
              hitSlop={10}
              style={styles.info}
            >
              <Mark name="info" size={16} color={colors.link} />
            </PressArea>
          </View>
        </View>
      </View>
      {content}
      {showInfo && <Terms texts={texts} onClose={() => setShowInfo(false)} />}
    </View>
  );
}

export default PromoCodeSignup;

const sheet = themed((colors) =>
  StyleSheet.create({
    box: {
      marginHorizontal: 8,
      marginVertical: 6,
      padding: 12,
      gap: 12,
      borderRadius: 8,
      backgroundColor: colors.card,
    },
    head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    badge: {
      width: 40,
      height: 40,
      borderRadius: 20,
      borderWidth: 3,
      borderColor: '#ff9a6b',
      backgroundColor: '#d93a00',
      alignItems: 'center',
      justifyContent: 'center',
    },
    words: { flex: 1 },
    title: { fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: colors.text },
    line: { flexDirection: 'row', alignItems: 'center' },
    offer: { fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: colors.success },
    info: { minWidth: 32, minHeight: 32, alignItems: 'center', justifyContent: 'center' },
    row: { flexDirection: 'row', gap: 8 },
    wrapped: { flexWrap: 'wrap' },
    whole: { flexBasis: '100%' },
    field: {
      flex: 1.35,
      minWidth: 0,
      minHeight: 44,
      paddingHorizontal: 10,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: colors.controlBorder,
      fontSize: 16,
      color: colors.text,
      backgroundColor: colors.card,
    },
    code: { lineHeight: 42, fontWeight: 'bold' },
    button: {
      minHeight: 44,
      paddingHorizontal: 8,
      flexDirection: 'row',
      gap: 8,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 4,
      backgroundColor: colors.accent,
    },
    beside: { flex: 1 },
    only: { width: '90%', alignSelf: 'center', marginVertical: 6 },
    buttonText: {
      flexShrink: 1,
      fontSize: 15,
      fontWeight: 'bold',
      textAlign: 'center',
      color: colors.onAccent,
    },
    text: { fontSize: 14, lineHeight: 20, color: colors.text },
    bold: { fontWeight: 'bold' },
    applied: {
      padding: 8,
      borderRadius: 4,
      textAlign: 'center',
      color: colors.info,
      backgroundColor: colors.infoGround,
    },
    error: { fontSize: 13, lineHeight: 18, color: colors.error },
  }),
);
