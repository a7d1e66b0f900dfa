import type { Ref } from 'react';
import { Text, View } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { Contract } from '../../../listing/cards/Contract';
import { useAppSelector } from '../../../store/hooks';
import {
  selectBaggage,
  selectPayment,
  selectPriceDetails,
  selectUpsell,
} from '../../../store/payment/paymentSelectors';
import { selectUser } from '../../../store/session';
import { CheckoutBlock } from '../../CheckoutBlock';
import { paymentTexts } from '../../paymentTexts';
import { EditTravelerList } from '../../travellers/EditTravelerList';
import { paymentOptionStyles } from './paymentOptionStyles';

type TripBlockProps = { isCapture: boolean; isCcdOnApps?: boolean; names?: Ref<View> };

export function TripBlock({ isCapture, isCcdOnApps, names }: TripBlockProps) {
  const styles = paymentOptionStyles(useColors());
  const { criteria, brandOrder, DefaultValueOpaqueType, ombrixTestList } = useAppSelector(selectPayment);
  const { contractDetail, isFareUpgraded } = useAppSelector(selectUpsell);
  const { baggageAllowanceData, baggageAllowanceABTest } = useAppSelector(selectBaggage);
  const { flightPrice } = useAppSelector(selectPriceDetails);
  const user = useAppSelector(selectUser);
  const texts = paymentTexts();
  return (
    <CheckoutBlock title={texts.ReviewTripDetails} style={styles.tripBlock}>
      <View ref={names} collapsable={false}>
        <Text style={styles.text}>{texts.NameVerification}</Text>
      </View>
      <EditTravelerList isCapture={isCapture} isCcdOnApps={isCcdOnApps} />
      <Contract
        isPayment
        hidePrice
        disableTripDetail
        disableUpsellMessage
        contract={contractDetail}
        tripType={criteria?.tripType}
        paxCount={criteria?.numTravelers.Total}
        isFareUpgraded={isFareUpgraded}
        selectedClass={criteria?.seatClass}
        brandOrder={brandOrder}
        totalPriceWithDisount={flightPrice.FlightDetailsPriceWithoutAncillary}
        defaultOpaqueType={DefaultValueOpaqueType}
        userDetails={user}
        baggageAllowanceData={baggageAllowanceData}
        baggageAllowanceABTest={baggageAllowanceABTest}
        OmbrixTestList={ombrixTestList}
      />
    </CheckoutBlock>
  );
}
