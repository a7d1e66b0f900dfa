import type { ComponentType } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { TripListItem } from '../../domain/records/tripListItem';
import type { HotelOffer } from '../../services/hotels/hotelActions';
import { InsuranceConfirmationModal } from '../cart/InsuranceConfirmationModal';
import type { ShowSnackbar } from '../kit/snackbar/withSnackbarWrapper';

type CardProps = {
  /** All cards of a row are as high as the highest. */
  maxHeight?: number;
  onLayout?: (event: LayoutChangeEvent) => void;
};

export type HotelCardProps = CardProps & {
  hotel: HotelOffer;
  index: number;
  recommendationsLocation?: { airportCityCode?: string; cityName?: string };
  onPress?: (engineId?: unknown, hotelId?: unknown, code?: unknown, index?: number) => void;
};

export type CarCardProps = CardProps & {
  car: object;
  carIndex: number;
  onPress?: (carId?: string, index?: number) => void;
};

export type InsuranceSheetProps = {
  trip?: TripListItem;
  confirmationTrip?: MaybeTrip;
  flowType?: number;
  insurance: { id: number; label: string };
  isModalVisible: boolean;
  closeModal: () => void;
  onDismiss: () => void;
  showSnackbar?: ShowSnackbar;
};

export type TaxiSheetProps = {
  visible: boolean;
  setVisible: (isVisible: boolean) => void;
  confirmationTrip?: MaybeTrip;
  guid?: string;
  /** The traveller's own. */
  pGuid?: string | number | null;
  loader?: boolean;
  onTaxiSearch: (search?: object) => void;
};

/** What other features lay into the booking's page; each is read when the page first needs it. */
export const bookingParts: {
  /** What a hotel and a car look like. The page offers none before there is a card for them. */
  HotelCard?: () => ComponentType<HotelCardProps>;
  CarCard?: () => ComponentType<CarCardProps>;
  /** Stands in for a hotel or a car that is on its way. */
  CardSkeleton?: () => ComponentType<{ index?: number }>;
  /** Sells the protection of a hotel or a car. */
  InsuranceSheet?: () => ComponentType<InsuranceSheetProps>;
  /** Asks for an airport taxi. */
  TaxiSheet?: () => ComponentType<TaxiSheetProps>;
} = {
  InsuranceSheet: () => InsuranceConfirmationModal,
};
