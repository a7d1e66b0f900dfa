import { getRedeemablePoints } from '../../fare/redeemablePoints';
import { Contract } from '../../listing/cards/Contract';
import { useAppSelector } from '../../store/hooks';
import {
  selectBaggage,
  selectPayment,
  selectPriceDetails,
  selectUpsell,
} from '../../store/payment/paymentSelectors';
import { selectUser } from '../../store/session';
import { selectRedemptionPoints } from '../../store/userActivity';
import { CheckoutBlock } from '../CheckoutBlock';

type ReviewContractProps = {
  isCapture: boolean;
  handleFlightDetailsScroll: (isOpen: boolean) => void;
};

export function ReviewContract({ isCapture, handleFlightDetailsScroll }: ReviewContractProps) {
  const payment = useAppSelector(selectPayment);
  const { contractDetail, isFareUpgraded } = useAppSelector(selectUpsell);
  const { baggageAllowanceData, baggageAllowanceABTest } = useAppSelector(selectBaggage);
  const { flightPrice } = useAppSelector(selectPriceDetails);
  const user = useAppSelector(selectUser);
  const points = useAppSelector(selectRedemptionPoints);
  const isRedeemSubscribed = useAppSelector((state) => state.userActivity.isRedeemSubscribed);
  const { criteria, cid, locatorkey } = payment;
  const name = `${cid}-${locatorkey}`;
  return (
    <CheckoutBlock title={globalThis.iLn.PaymentResources.FlightDetails}>
      <Contract
        isPayment
        cntIndex={name}
        cntKey={name}
        contract={contractDetail}
        defaultOpaqueType={payment.DefaultValueOpaqueType}
        selectedTripOnEachway={false}
        tripType={criteria?.tripType}
        isInternationalSearch={criteria?.isInternationalSearch}
        selectedClass={criteria?.seatClass}
        isFareUpgraded={isFareUpgraded}
        brandOrder={payment.brandOrder}
        baggageAllowanceData={baggageAllowanceData}
        baggageAllowanceABTest={baggageAllowanceABTest}
        userDetails={user}
        OmbrixTestList={payment.ombrixTestList}
        isCapture={isCapture}
        redemptionPointData={points}
        isRedeemSubscribed={isRedeemSubscribed}
        totalPriceWithDisount={flightPrice.FlightDetailsPriceWithoutAncillary}
        getRedeemablePoints={getRedeemablePoints}
        handleFlightDetailsScroll={handleFlightDetailsScroll}
        paxCount={criteria?.numTravelers.Total}
      />
    </CheckoutBlock>
  );
}
