import type { ComponentType } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { HotelOffer } from '../../services/hotels/hotelActions';
import { AirportTaxiSearchModal } from '../taxi/AirportTaxiSearchModal';
import { CarCardV2 } from './offers/CarCard';
import { HotelCardV3 } from './offers/HotelCard';
import { CardSkeleton } from './offers/RecommendationCard';

type CardProps = {
  /** Height of the highest card in the row, which all its cards take. */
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

export type TaxiSheetProps = {
  visible: boolean;
  setVisible: (isVisible: boolean) => void;
  confirmationTrip?: MaybeTrip;
  guid?: string;
  /** The traveller's own guid, not that of the booking. */
  pGuid?: string | number | null;
  loader?: boolean;
  onTaxiSearch: (search?: object) => void;
};

/** Components that other features provide for the booking page. Each one is only read when the page needs it. */
export const bookingParts: {
  /** Cards of a hotel and of a car. Without such a card, the page offers no hotels or cars. */
  HotelCard?: () => ComponentType<HotelCardProps>;
  CarCard?: () => ComponentType<CarCardProps>;
  CardSkeleton?: () => ComponentType<{ testID?: string }>;
  TaxiSheet?: () => ComponentType<TaxiSheetProps>;
} = {
  HotelCard: () => HotelCardV3,
  CarCard: () => CarCardV2,
  CardSkeleton: () => CardSkeleton,
  TaxiSheet: () => AirportTaxiSearchModal,
};
