import type { TaxiListingParams } from '../web/taxiListingAddress';

/** A place as the map service finds it, or an airport as the location service knows it. */
export type Place = {
  id?: string;
  place_name?: string;
  /** Longitude, then latitude. */
  center?: [number, number];
  SubText?: string;
  Latitude?: number;
  Longitude?: number;
  [field: string]: unknown;
};

export type Side = 'pickUp' | 'dropOff';
export type SideState = {
  text?: string;
  /** Of the airport that the side was set to last. */
  code?: string;
  visible: boolean;
  activeLocation: Place | null;
  needSearchResults: boolean;
};

export type Moment = 'pickUpDate' | 'pickUpTime' | 'returnDate' | 'returnTime';
/** What is picked holds on the place's clock, wherever the phone is by then: a date whose UTC values are its digits. */
export type MomentState = { visible: boolean; clock: Date; isChosen?: boolean };

export type TaxiForm = {
  /** Of the airport on one side of the ride. */
  airportId?: number;
  sides: Record<Side, SideState>;
  moments: Record<Moment, MomentState>;
  mode: string;
  travelers?: number | string;
  travelerError: string | null;
};

export type TaxiSearchParams = Omit<TaxiListingParams, 'pax' | 'guid' | 'pGuid'> & {
  pax?: number | string;
  guid?: string;
  pGuid?: string | number | null;
};
