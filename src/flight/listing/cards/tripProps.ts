import type { ReactNode } from 'react';
import type { AirlineNames, Contract, ContractTrip } from '../../store/types';

export type TripProps = {
  trip: ContractTrip;
  /** Stands at the end of the airline's line, so that a long one leaves the name its own place. */
  price?: ReactNode;
  /** Its place in the fare, from 0. */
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
  /** Both ways are flown alike: who flies them is told on checkout pages only. */
  isavailableInBothLegs?: boolean;
  onCheckBoxTap?: (index: number) => void;
  /** The card shows the way that is chosen already. */
  selectedTripOnEachway?: boolean;
  isSelectedTrip?: boolean;
  IsDepartTripSelected?: boolean;
  /** The way that is chosen already, on the cards for the other one. */
  selectedTrip?: Contract | null;
  hidePrice?: boolean;
  isPayment?: boolean;
  isRecommended?: boolean;
  isUpsellSoldOut?: boolean;
};

export const ROUND_TRIP = 2;
