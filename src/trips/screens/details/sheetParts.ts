import type { ComponentType } from 'react';
import type { Animated, StyleProp, ViewStyle } from 'react-native';
import type { MaybeTrip, Passenger } from '../../domain/records/confirmationTrip';
import type { TripListItem } from '../../domain/records/tripListItem';
import { EmailItineraryModal } from '../booking/email/EmailItineraryModal';
import { CartModal } from '../cart/CartModal';
import type { SnackbarOptions } from '../kit/snackbar/SnackbarWrapper';
import type { ShowSnackbar } from '../kit/snackbar/withSnackbarWrapper';
import { Passenger as PassengerCard } from '../travellers/TravellerCard';
import type { SharedTabProps, TabProps, TripTypeName } from './detailsRecords';

/** The bar is only visible where something can be bought. */
type SheetCartProps = {
  transactionId?: string | number;
  confirmationTrip?: MaybeTrip;
  confirmationLoader?: boolean;
  trip?: TripListItem;
  tripType?: TripTypeName;
  showCart?: boolean;
  onDeletePress?: SharedTabProps['onDeleteFromCart'];
  translateY?: Animated.Value;
  showSnackbar: ShowSnackbar;
  insideModal: boolean;
  /** Closes the sheet of an extra after a purchase. Set if the bar is shown in that sheet. */
  closeTripAddDetailsModal?: () => void;
  style?: StyleProp<ViewStyle>;
};

export type EmailSheetProps = {
  trip?: TripListItem;
  confirmationTrip?: MaybeTrip;
  guid?: string;
  loader?: boolean;
  isModalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  closeModal: () => void;
  onSendEmail: (
    guid: string | undefined,
    addresses: string[],
    portalId: number | undefined,
    showFeedback: (feedback: SnackbarOptions, isOpen?: boolean) => void,
  ) => void;
  onReloadConfirmation?: SharedTabProps['onReloadConfirmation'];
  showSnackbar: ShowSnackbar;
  title?: string;
  /** Sends the receipt, which only goes to the address on file. */
  isReceipt?: boolean;
};

export type PassengerProps = Pick<
  TabProps,
  'guid' | 'trip' | 'tripDetails' | 'tripType' | 'confirmationLoader' | 'showDisclaimer' | 'showSnackbar'
> & {
  passenger: Passenger;
  index: number;
  transactionID?: string | number;
  uniqueAirlinesV2: { label?: string; value?: string; index: number }[];
  allSeatsPurchased: boolean;
  onSelectSeat: () => void;
  onChangeName: () => void;
};

/** Components that other features contribute to the details sheet. Each is loaded when the sheet first needs it. */
export const sheetParts: {
  Cart?: () => ComponentType<SheetCartProps>;
  EmailItinerary?: () => ComponentType<EmailSheetProps>;
  /** Card in the travellers' tab. Without it, the tab shows a plain `PersonCard` for each traveller. */
  Passenger?: () => ComponentType<PassengerProps>;
} = {
  Cart: () => CartModal,
  EmailItinerary: () => EmailItineraryModal,
  Passenger: () => PassengerCard,
};
