import { Text } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { useAppSelector } from '../../../store/hooks';
import { selectContract, selectPayment } from '../../../store/payment/paymentSelectors';
import { selectUser } from '../../../store/session';
import { PageLink } from '../../../ui/PageLink';
import { baggageFeesUrl, fareRulesUrl } from '../../fareLinks';
import { paymentTexts } from '../../paymentTexts';
import { paymentOptionStyles } from './paymentOptionStyles';
import { isGoldOrPlatinum } from './tier';

/** The rules of the fare, and what bags cost. */
export function BookLinks() {
  const styles = paymentOptionStyles(useColors());
  const payment = useAppSelector(selectPayment);
  const contract = useAppSelector(selectContract);
  const user = useAppSelector(selectUser);
  const { FareRules, additional, baggageFees, mayApply } = paymentTexts();
  return (
    <Text style={styles.text}>
      <PageLink
        text={FareRules}
        address={fareRulesUrl(payment, contract, isGoldOrPlatinum(user))}
        title="Fare Rules"
      />
      {` & ${additional} `}
      <PageLink text={baggageFees} address={baggageFeesUrl(payment, contract, false)} title="Baggage Fees" />
      {` ${mayApply}.`}
    </Text>
  );
}
