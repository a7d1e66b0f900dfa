import { useEffect, useRef } from 'react';
import { Text, View } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { Mark } from '../../../../common/ui/Mark';
import { NoticeBox } from '../../../../common/ui/NoticeBox';
import { PressArea } from '../../../../common/ui/PressArea';
import { alertDialog } from '../../../../platform/alertDialog';
import { useAppSelector } from '../../../store/hooks';
import { selectHotel } from '../../../store/hotel';
import { selectPaymentMethods, selectPriceDetails } from '../../../store/payment/paymentSelectors';
import { Currency } from '../../../ui/Currency';
import { paymentTexts } from '../../paymentTexts';
import { paymentOptionStyles } from './paymentOptionStyles';
import type { ScrollTo } from './paymentPanel';

/** Says how long the price is held. This is only a text, nothing enforces it. */
export function TimerNotice() {
  const colors = useColors();
  const styles = paymentOptionStyles(colors);
  const texts = paymentTexts();
  return (
    <View style={[styles.withButton, styles.info]}>
      <Text style={[styles.text, styles.grow]}>
        {`${texts.BookBeforeTicketsRunOut} `}
        <Text style={styles.bold}>{texts.TimerTime}</Text>
        {` ${texts.TimerMessage}`}
      </Text>
      <PressArea
        onPress={() => alertDialog('', texts.TimerTooltipData)}
        accessibilityLabel={texts.InfoLabel}
        style={styles.infoButton}
      >
        <Mark name="info" color={colors.info} size={20} />
      </PressArea>
    </View>
  );
}

export function PayBrightFailure({ scrollTo }: { scrollTo: ScrollTo }) {
  const hasFailed = useAppSelector((state) => selectPaymentMethods(state).payBrightErrorMessage);
  const view = useRef<View>(null);
  useEffect(() => {
    if (hasFailed) scrollTo(view.current);
  }, [hasFailed, scrollTo]);
  if (!hasFailed) return null;
  const { PaymentWithAffirmWasUnsuccessful, PleaseChooseAnotherFormOfPaymentToContinue } = paymentTexts();
  return (
    <View ref={view} collapsable={false}>
      <NoticeBox kind="error" title={PaymentWithAffirmWasUnsuccessful.replace('Affirm', 'PayBright')}>
        {PleaseChooseAnotherFormOfPaymentToContinue}
      </NoticeBox>
    </View>
  );
}

export function ResortFee() {
  const colors = useColors();
  const styles = paymentOptionStyles(colors);
  const hotel = useAppSelector((state) => selectHotel(state).hotelsData);
  const fee = useAppSelector((state) => selectPriceDetails(state).hotelPrice.resortFee);
  const texts = paymentTexts();
  if (!hotel || (!hotel.chekinMessage && !(fee > 0))) return null;
  return (
    <NoticeBox kind="info">
      <View style={styles.inLine}>
        <Text style={styles.text}>{`${texts.ResortFeeBefore} `}</Text>
        <Currency amount={fee} currencyColor={colors.text} />
        <Text style={styles.text}>{` ${texts.ResortFeeAfter}`}</Text>
      </View>
    </NoticeBox>
  );
}
