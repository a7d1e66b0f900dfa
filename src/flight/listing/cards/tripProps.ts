import type { ReactNode } from 'react';
import type { AirlineNames, Contract, ContractTrip } from '../../store/types';

export type TripProps = {
  trip: ContractTrip;
  /** Rendered at the end of the airline's line, so that a long price leaves room for the name. */
  price?: ReactNode;
  /** Position in the fare, from 0. */
  index: number;
  /** 1 one way, 2 round trip */
  tripType?: number;
  contractOpaqueType: number;
  defaultOpaqueType?: number;
  airlineCode: string;
  airlineMapping: AirlineNames;
  /** Set for a fare on other dates than the ones searched for. */
  isAlternateDateContract?: string;
  isBorderCity?: boolean;
  /** True if the same carriers fly both directions. They are then named only in the checkout. */
  isavailableInBothLegs?: boolean;
  onCheckBoxTap?: (index: number) => void;
  /** True if the card shows the direction that is already chosen. */
  selectedTripOnEachway?: boolean;
  isSelectedTrip?: boolean;
  IsDepartTripSelected?: boolean;
  /** The direction already chosen, on the cards for the other one. */
  selectedTrip?: Contract | null;
  hidePrice?: boolean;
  isPayment?: boolean;
  isRecommended?: boolean;
  isUpsellSoldOut?: boolean;
};

export const ROUND_TRIP = 2;
