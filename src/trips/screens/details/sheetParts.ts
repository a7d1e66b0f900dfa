import type { ComponentType } from 'react';
import type { Animated, StyleProp, ViewStyle } from 'react-native';
import type { MaybeTrip, Passenger } from '../../domain/records/confirmationTrip';
import type { TripListItem } from '../../domain/records/tripListItem';
import { EmailItineraryModal } from '../booking/email/EmailItineraryModal';
import { CartModal } from '../cart/CartModal';
import type { SnackbarOptions } from '../kit/snackbar/SnackbarWrapper';
import type { ShowSnackbar } from '../kit/snackbar/withSnackbarWrapper';
import { Passenger as PassengerCard } from '../travellers/TravellerCard';
import type { TabProps, TripDetailsHost, TripTypeName } from './detailsRecords';

/** The cart's bar at the foot of the sheet. It shows itself only where something can be bought. */
type SheetCartProps = {
  transactionId?: string | number;
  confirmationTrip?: MaybeTrip;
  confirmationLoader?: boolean;
  trip?: TripListItem;
  tripType?: TripTypeName;
  showCart?: boolean;
  onDeletePress?: TripDetailsHost['onDeleteFromCart'];
  translateY?: Animated.Value;
  showSnackbar: ShowSnackbar;
  insideModal: boolean;
  /** The bar stands in the sheet of an extra, which closes after a purchase. */
  closeTripAddDetailsModal?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The sheet that sends a booking's itinerary, or its receipt, to the traveller. */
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
  onReloadConfirmation?: TripDetailsHost['onReloadConfirmation'];
  showSnackbar: ShowSnackbar;
  title?: string;
  /** To the address on file alone. */
  isReceipt?: boolean;
};

/** A traveller of a flight, with the services that he can ask for. */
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

/** What other features lay into the details sheet; each is read when the sheet first needs it. */
export const sheetParts: {
  Cart?: () => ComponentType<SheetCartProps>;
  EmailItinerary?: () => ComponentType<EmailSheetProps>;
  /** In the travellers' tab; their names alone until it is there. */
  Passenger?: () => ComponentType<PassengerProps>;
} = {
  Cart: () => CartModal,
  EmailItinerary: () => EmailItineraryModal,
  Passenger: () => PassengerCard,
};
