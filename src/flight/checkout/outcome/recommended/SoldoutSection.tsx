import { StyleSheet, View } from 'react-native';
import { themed, useColors } from '../../../../common/ui/colors';
import { NoticeBox } from '../../../../common/ui/NoticeBox';
import { getRedeemablePoints } from '../../../fare/redeemablePoints';
import { Contract } from '../../../listing/cards/Contract';
import { useAppSelector } from '../../../store/hooks';
import { selectListing } from '../../../store/listing/listingSelectors';
import { selectPayment } from '../../../store/payment/paymentSelectors';
import { selectUser } from '../../../store/session';
import { selectRedemptionPoints } from '../../../store/userActivity';

export function SoldoutSection({ showPostBookingSoldout }: { showPostBookingSoldout: boolean }) {
  const styles = sheet(useColors());
  const { soldoutContract, listingAvgPrice, totalPriceWithDisount } = useAppSelector(
    (state) => state.airListing.recommendedlisting,
  );
  const { criteria, airlines } = useAppSelector(selectListing);
  // After an app restart no fare is open, so the value comes from the results.
  const defaultOpaqueType = useAppSelector((state) => {
    const payment = selectPayment(state);
    return (payment.isPaymentData ? payment : selectListing(state)).DefaultValueOpaqueType;
  });
  const user = useAppSelector(selectUser);
  const points = useAppSelector(selectRedemptionPoints);
  const isRedeemSubscribed = useAppSelector((state) => state.userActivity.isRedeemSubscribed);
  if (!soldoutContract) return null;
  return (
    <View style={styles.box} testID="soldout-section">
      {!showPostBookingSoldout && (
        <NoticeBox kind="info" style={styles.banner}>
          {globalThis.iLn.ListingResources.SoldoutMsg}
        </NoticeBox>
      )}
      <Contract
        isRecommended
        isSoldOutContract
        showPostBookingSoldout={showPostBookingSoldout}
        cntIndex={0}
        contract={soldoutContract}
        tripType={criteria?.tripType}
        defaultOpaqueType={defaultOpaqueType}
        selectedTripOnEachway={false}
        airlineNames={airlines}
        listingAvgPrice={listingAvgPrice}
        totalPriceWithDisount={totalPriceWithDisount}
        userDetails={user}
        getRedeemablePoints={getRedeemablePoints}
        redemptionPointData={points}
        isRedeemSubscribed={isRedeemSubscribed}
        paxCount={criteria?.numTravelers.Total ?? 0}
      />
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    box: { margin: 10, borderWidth: 1, borderRadius: 4, borderColor: colors.controlBorder },
    banner: { margin: 10 },
  }),
);
