import { Text } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { useAppSelector } from '../../../store/hooks';
import { selectContract, selectPayment } from '../../../store/payment/paymentSelectors';
import { isGoldOrPlatinumUser, selectUser } from '../../../store/session';
import { PageLink } from '../../../ui/PageLink';
import { baggageFeesUrl, fareRulesUrl } from '../../fareLinks';
import { paymentTexts } from '../../paymentTexts';
import { paymentOptionStyles } from './paymentOptionStyles';

/** Links to the fare rules and the baggage fees. */
export function BookLinks() {
  const styles = paymentOptionStyles(useColors());
  const payment = useAppSelector(selectPayment);
  const contract = useAppSelector(selectContract);
  const user = useAppSelector(selectUser);
  const texts = paymentTexts();
  const { FareRules, FareRulesPage, AndSign, additional, baggageFees, BaggageFeesPage, mayApply } = texts;
  return (
    <Text style={styles.text}>
      <PageLink
        text={FareRules}
        address={fareRulesUrl(payment, contract, isGoldOrPlatinumUser(user, texts))}
        title={FareRulesPage}
      />
      {` ${AndSign} ${additional} `}
      <PageLink
        text={baggageFees}
        address={baggageFeesUrl(payment, contract, false)}
        title={BaggageFeesPage}
      />
      {` ${mayApply}.`}
    </Text>
  );
}
