import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Fallback } from '../../../kit/pictures/Fallback';
import { getBooking, getFlowType } from '../../domain/booking/getBooking';
import {
  isExistingCardAllowedForBoardingPass,
  isNewCardAllowedForBoardingpass,
} from '../../domain/payments/purchaseRules';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { TripListItem } from '../../domain/records/tripListItem';
import { AdditionalServiceType } from '../../domain/vocabulary/additionalServices';
import { getAncillariesLoaderSelector } from '../../services/ancillaries/ancillarySelectors';
import {
  getBoardingPassErrorSelector,
  getBoardingPassLoaderSelector,
  getIsBuyingCheckInSelector,
} from '../../services/boardingPass/boardingPassSelectors';
import { useTripsSelector } from '../../shell/store/hooks';
import { type PaidOnce, usePaymentDoubt } from '../payment/PaymentDoubt';
import { PayNowView } from '../payment/PayNowView';

type CheckInPaymentProps = {
  trip?: TripListItem;
  confirmationTrip: MaybeTrip;
  guid: string;
  price: number;
  onPayNow: () => void;
  paidOnce: PaidOnce;
};

/** A refusal stays visible until the next attempt. */
export function CheckInPayment({
  trip,
  confirmationTrip,
  guid,
  price,
  onPayNow,
  paidOnce,
}: CheckInPaymentProps) {
  const texts = globalThis.iLn.SelfServeResources;
  const isLoading = useTripsSelector(getBoardingPassLoaderSelector);
  const isBuying = useTripsSelector(getIsBuyingCheckInSelector);
  // The add-ons may show that check-in was bought on another phone.
  const areAddOnsLoading = useTripsSelector(getAncillariesLoaderSelector);
  const refusal = useTripsSelector(getBoardingPassErrorSelector);
  const doubt = usePaymentDoubt(paidOnce);
  const isNewCardAllowed = isNewCardAllowedForBoardingpass();
  const isSavedCardAllowed = isExistingCardAllowedForBoardingPass(
    getBooking(confirmationTrip, guid),
    getFlowType(confirmationTrip, guid),
  );
  return (
    <View style={styles.page}>
      {refusal !== undefined && !doubt && (
        <Fallback
          isAlert
          header={refusal || texts.BoardingPassRequestFailedFeedback}
          text={texts.CheckInRefusedNextStep}
          style={styles.refusal}
          testID="check-in-refused"
        />
      )}
      <PayNowView
        trip={trip}
        confirmationTrip={confirmationTrip}
        list={[
          {
            headerLabel: texts.AddOns,
            items: [{ ServiceTypeCode: AdditionalServiceType.Automated_CheckIn, TotalAmount: price }],
          },
        ]}
        totalPrice={price}
        buttonText={price === 0 ? texts.FreeCheckIn : undefined}
        onPayNow={onPayNow}
        paidOnce={paidOnce}
        purchaseLoader={isLoading || isBuying || areAddOnsLoading}
        savedCardPaymentDisabled={!isSavedCardAllowed}
        newCardPaymentDisabled={!isNewCardAllowed}
        useOldPaymentForm={!isNewCardAllowed}
        scrollViewStyle={styles.payNowScrollView}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: normalizeHeight(8) },
  refusal: { width: 'auto', marginHorizontal: normalizeWidth(24) },
  payNowScrollView: { paddingHorizontal: normalizeWidth(14), marginHorizontal: normalizeWidth(10) },
});
