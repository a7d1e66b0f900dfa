import type { ComponentType } from 'react';
import type { OptionalService } from '../../../store/payment/records';
import { CarInPath } from '../../car/CarInPath';
import { ForterLoader } from '../../fraud/ForterLoader';
import type { SelectedCar } from '../../price/panel/panelProps';
import { LoyaltyRedemptionBanner } from '../../price/points/LoyaltyRedemptionBanner';
import { CfarBook } from '../../review/tiles/CfarBook';
import { Pellmora } from '../../review/tiles/Pellmora';
import { TravelProtection } from '../../review/tiles/TravelProtection';

/** Blocks of the payment page that read from the store what is not handed to them. */
type BookPlaces = {
  /** Takes points off the price once more, before it is paid. */
  LoyaltyRedemptionBanner: ComponentType;
  TravelProtection: ComponentType<{ isPaymentStep: boolean; isChildOrInfantInPax: boolean }>;
  /** Cancelling for any reason. */
  CfarBook: ComponentType<{ mirrellService: OptionalService; flightCost: number; tripType?: number }>;
  /** Protection of connections. */
  Pellmora: ComponentType;
  /** Rental cars beside a round trip, with the list that they are chosen from. */
  CarInPath: ComponentType<{
    selectedCar: SelectedCar | null;
    setSelectedCar: (car: SelectedCar | null) => void;
    /** Rises with each press that takes the car out of the price. */
    removals: number;
  }>;
  /** The hidden page of a fraud check, here and at the wait. */
  ForterLoader: ComponentType;
};

/** A name that is not here draws nothing. */
export const bookPlaces: { readonly [Name in keyof BookPlaces]?: BookPlaces[Name] } = {
  LoyaltyRedemptionBanner,
  TravelProtection,
  CfarBook,
  Pellmora,
  CarInPath,
  ForterLoader,
};
