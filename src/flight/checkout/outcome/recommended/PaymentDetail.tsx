import { StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { airHistory } from '../../../config/airHistory';
import { useAppSelector, useAppStore } from '../../../store/hooks';
import { selectPayment } from '../../../store/payment/paymentSelectors';
import { selectCurrency } from '../../../store/session';
import { writePrice } from '../../../ui/Currency';
import { CheckoutBlock } from '../../CheckoutBlock';
import { currentQuery } from '../../checkoutRoutes';
import { PaymentSeals } from '../../payment/page/PaymentSeals';
import { selectDue } from '../../price/ledger';

/** Shows the card of the first attempt, which is charged again unless the traveller chooses another one. */
export function PaymentDetail() {
  const { getState } = useAppStore();
  const styles = sheet(useColors());
  const amountDue = useAppSelector(selectDue);
  const currency = useAppSelector(selectCurrency);
  const card = useAppSelector((state) => selectPayment(state).CardNumber);
  const texts = globalThis.iLn.PaymentResources;
  const gotoPaymentPage = () => {
    const { locatorkey, cid } = selectPayment(getState());
    const { cntindex } = currentQuery();
    const search = `&locatorkey=${locatorkey}&cid=${cid}&cntIndex=${cntindex}`;
    airHistory.push({ pathname: '/air/book', search });
  };
  return (
    <CheckoutBlock title={texts.PaymentDetails} style={styles.block}>
      <Text style={styles.text}>
        {`${texts.ChangeMsg} `}
        <Text style={styles.amount}>{writePrice(amountDue, currency)}</Text>
        {` ${texts.ToTheCard} ${texts.EndingCardMsg} `}
        <Text style={styles.bold}>{card}</Text>
      </Text>
      <View style={styles.change}>
        <Text style={[styles.text, styles.fill]}>{texts.ChangePaymentInfo}</Text>
        <PressArea onPress={gotoPaymentPage} style={styles.button}>
          <Text style={styles.buttonText}>{texts.Change}</Text>
        </PressArea>
      </View>
      <PaymentSeals isRecommended />
    </CheckoutBlock>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    block: { padding: 12, gap: 12 },
    fill: { flex: 1 },
    text: { fontSize: 14, lineHeight: 20, color: colors.text },
    bold: { fontWeight: 'bold' },
    amount: { fontWeight: 'bold', color: colors.link },
    change: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      paddingTop: 12,
      borderTopWidth: 1,
      borderTopColor: colors.border,
    },
    button: {
      minHeight: 44,
      justifyContent: 'center',
      paddingHorizontal: 16,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: colors.link,
    },
    buttonText: { fontSize: 14, fontWeight: 'bold', color: colors.link },
  }),
);
