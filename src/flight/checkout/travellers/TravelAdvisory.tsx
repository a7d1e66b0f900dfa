import { Text } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import { NoticeBox } from '../../../common/ui/NoticeBox';
import { showTravelAdvisory, showTravelAdvisoryHKandM } from '../../config/helpers/travelAdvisories';
import { useAppSelector } from '../../store/hooks';
import { selectContract, selectPayment } from '../../store/payment/paymentSelectors';
import { travellerStyles } from './travellerStyles';

const OPEN_JAW = 3;
const MULTI_CITY = 4;

/** Advice for holders of certain passports about the chosen route. */
export function TravelAdvisory() {
  const styles = travellerStyles(useColors());
  const contract = useAppSelector(selectContract);
  const tripType = useAppSelector((state) => selectPayment(state).criteria?.tripType);
  const t = globalThis.iLn.PaymentResources;
  const isToTaiwan = showTravelAdvisory(contract);
  const isByHongKong = showTravelAdvisoryHKandM(contract, tripType === OPEN_JAW || tripType === MULTI_CITY);
  if (!isToTaiwan && !isByHongKong) return null;
  return (
    <NoticeBox kind="warning" title={t.TravelAdvisory}>
      {isToTaiwan && <Text style={styles.text}>{`• ${t.ChinesePassportHoldersAdv}`}</Text>}
      {isByHongKong && (
        <Text style={styles.text}>
          {`• ${t.MainlandChinaPassport}\n1. ${t.passengersMustPossess}\n2. ${t.alternativelyPassengersMust}`}
        </Text>
      )}
    </NoticeBox>
  );
}
