import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { Fallback } from '../../../../kit/pictures/Fallback';
import { Loader } from '../../../../kit/pictures/LoadingScreen';
import { getTransactionGuidFromTrip } from '../../../domain/booking/transactionGuid';
import { ModalScrollViewWrapper } from '../../kit/ModalScrollViewWrapper';
import type { TabProps } from '../detailsRecords';
import { BookingSummary } from './BookingSummary';
import { ReceiptBillingDetails } from './ReceiptBillingDetails';
import { ReceiptRefundDetails } from './ReceiptRefundDetails';
import { useRefundDetails } from './useRefundDetails';

/** Tab with the receipt of a booking, or with the refund if the booking is cancelled. */
export function ReceiptTabView({ trip, tripType, tripDetails, guid, testID, ...props }: TabProps) {
  const { refundDetails, loader, error, onGetRefundDetails } = useRefundDetails(tripType, trip);
  if (!tripDetails) return null;
  const texts = globalThis.iLn.SelfServeResources;
  const receipt = {
    guid,
    tripDetails,
    flowType: props.flowType,
    showDisclaimer: props.showDisclaimer,
    openTaxesAndFeesDisclaimer: props.openTaxesAndFeesDisclaimer,
  };
  const renderAmounts = () => {
    if (tripType !== 'CANCELLED') return <ReceiptBillingDetails {...receipt} />;
    if (!loader) return <ReceiptRefundDetails {...receipt} refundDetails={refundDetails} />;
    return (
      <View style={styles.loader}>
        <Loader />
      </View>
    );
  };
  return (
    <ModalScrollViewWrapper testID={testID} showCart={props.showCart} showCartInModal={props.showCartInModal}>
      <View style={styles.column}>
        <BookingSummary
          guid={guid}
          tripDetails={tripDetails}
          tripType={tripType}
          onOpenEmailItineraryModal={props.onOpenEmailItineraryModal}
          showSnackbar={props.showSnackbar}
        />
        {tripType === 'CANCELLED' && Boolean(error) && (
          <Fallback
            text={texts.FallbackForRefundDetails}
            showButton
            buttonText={texts.DefaultFallbackReload}
            onPress={() => onGetRefundDetails(getTransactionGuidFromTrip(trip))}
          />
        )}
        {renderAmounts()}
        <View style={styles.end} />
      </View>
    </ModalScrollViewWrapper>
  );
}

const styles = StyleSheet.create({
  column: { paddingHorizontal: normalizeWidth(24), paddingVertical: normalizeHeight(12) },
  loader: { paddingVertical: normalizeHeight(12) },
  end: { height: normalizeHeight(40) },
});
