/*
 * Shows one insurance add-on on a card of its own, together with the modal that confirms adding
 * it. The insurance is looked up in the list of add-ons, unless it is already bought, in which
 * case its id is enough. Pressing the card's button logs an event and opens the modal through
 * local state; closing it sets that state back. The flow type decides which events are logged and
 * which title the modal gets.
 */
import { useState } from 'react';
import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { useKitColors } from '../../../../kit/theme/look';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';
import type { TripListItem } from '../../../domain/records/tripListItem';
import { AdditionalServiceType } from '../../../domain/vocabulary/additionalServices';
import { FlowType } from '../../../domain/vocabulary/bookingKinds';
import { Card } from '../../card/Card';
import { InsuranceConfirmationModal } from '../../cart/PayForInsurance';
import type { ShowSnackbar } from '../../kit/snackbar/withSnackbarWrapper';
import { type Offer, ServiceCard } from './ServiceCard';

/**
 * The same id finds the offer in the list, stands in for it when there is none, and tells the
 * modal what to add.
 */
const id = AdditionalServiceType.Insurance_Basic;

type SingleInsuranceCardProps = {
  list: readonly Offer[];
  loader: boolean;
  insurancePurchased?: boolean;
  trip?: TripListItem;
  confirmationTrip?: MaybeTrip;
  flowType?: number;
  showDisclaimer?: boolean;
  showSnackbar?: ShowSnackbar;
};

/** Insurance for a hotel or a car, either on offer or already bought. */
export function SingleInsuranceCard({
  list,
  loader,
  insurancePurchased = false,
  ...props
}: SingleInsuranceCardProps) {
  const { Light } = useKitColors();
  const [isModalVisible, setModalVisible] = useState(false);
  // A bought insurance doesn't depend on the list, so it also shows when the list is empty or no
  // longer offers it.
  const insurance = insurancePurchased ? { id } : list.find((item) => item.id === id);
  // With no matching offer the section disappears, but only once loading has ended. Until then the
  // card is drawn with the bare id.
  if (!insurance && !loader) return null;

  // Anything other than the hotel flow counts as a car, including a missing flow type. The value
  // is also the prefix of the event names below, so both prefixes need their entries in
  // `EventNames`.
  const kind = props.flowType === FlowType.HOTEL ? 'HOTEL' : 'CAR';
  const { HotelInsuranceTitle, CarInsuranceTitle } = globalThis.iLn.SelfServeResources;
  const { trip, confirmationTrip, flowType, showSnackbar } = props;
  const onInsuranceAddNowPress = () => {
    logEvent(EventNames[`${kind}_INSURANCE_ADD_NOW_PRESS`]);
    setModalVisible(true);
  };
  // Hides the modal without logging. Closing goes through the function below, which logs first and
  // then calls this one.
  const onDismissConfirmationModal = () => setModalVisible(false);
  const onCloseConfirmationModal = () => {
    logEvent(EventNames[`${kind}_INSURANCE_CONFIRMATION_CLOSED`]);
    onDismissConfirmationModal();
  };
  return (
    <Card style={{ backgroundColor: Light, borderRadius: 8, overflow: 'hidden' }}>
      <ServiceCard
        type="ANCILLARY"
        item={insurance ?? { id }}
        index={0}
        fullWidth
        trip={trip}
        confirmationTrip={confirmationTrip}
        showDisclaimer={props.showDisclaimer}
        purchased={insurancePurchased}
        collapseEnabled={insurancePurchased}
        showPurchasedTick={insurancePurchased}
        opacity={0}
        onPress={onInsuranceAddNowPress}
      />
      <InsuranceConfirmationModal
        trip={trip}
        confirmationTrip={confirmationTrip}
        flowType={flowType}
        showSnackbar={showSnackbar}
        insurance={{ id, label: kind === 'HOTEL' ? HotelInsuranceTitle : CarInsuranceTitle }}
        isModalVisible={isModalVisible}
        closeModal={onCloseConfirmationModal}
        onDismiss={onDismissConfirmationModal}
      />
    </Card>
  );
}
