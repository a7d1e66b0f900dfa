import { Text } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import { NoticeBox } from '../../../common/ui/NoticeBox';
import { useAppSelector } from '../../store/hooks';
import { selectContract } from '../../store/payment/paymentSelectors';

const LOW_COST_CARRIER = 'FR';

/** Notice about a low-cost airline's rules for bags and check-in. */
export function RyanDisclaimer() {
  const { text: color } = useColors();
  const contract = useAppSelector(selectContract);
  if (!contract?.trips?.some(({ airlineCode }) => airlineCode === LOW_COST_CARRIER)) return null;
  const texts = globalThis.iLn.PaymentResources;
  const lines = [
    texts.OneCarrybagAllowed,
    texts.OnlineCheckOpens,
    texts.OnlineCheckCloses,
    texts.AirportCheckinCost,
  ];
  return (
    <NoticeBox kind="error" title={texts.RyanDisclaimerHeader} style={{ margin: 12 }}>
      {lines.map((line) => (
        <Text key={line} style={{ fontSize: 13, lineHeight: 18, color }}>{`-  ${line}`}</Text>
      ))}
    </NoticeBox>
  );
}
