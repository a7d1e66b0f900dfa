import type { ComponentType } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { HotelOffer } from '../../services/hotels/hotelActions';
import { AirportTaxiSearchModal } from '../taxi/AirportTaxiSearchModal';
import { CarCardV2 } from './offers/CarCard';
import { HotelCardV3 } from './offers/HotelCard';
import { CardSkeleton } from './offers/RecommendationCard';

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
  CardSkeleton?: () => ComponentType<{ testID?: string }>;
  /** Asks for an airport taxi. */
  TaxiSheet?: () => ComponentType<TaxiSheetProps>;
} = {
  HotelCard: () => HotelCardV3,
  CarCard: () => CarCardV2,
  CardSkeleton: () => CardSkeleton,
  TaxiSheet: () => AirportTaxiSearchModal,
};
