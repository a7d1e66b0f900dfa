import type { TaxiListingParams } from '../web/taxiListingAddress';

/** Place found by the map service, or an airport found by the location service. */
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
  /** Code of the airport, on the side of the ride that was set to one. */
  code?: string;
  visible: boolean;
  activeLocation: Place | null;
  needSearchResults: boolean;
};

export type Moment = 'pickUpDate' | 'pickUpTime' | 'returnDate' | 'returnTime';
/**
 * A picked date or time refers to the clock at the place, wherever the phone is. The UTC values of `clock` are the
 * digits of that clock.
 */
export type MomentState = { visible: boolean; clock: Date; isChosen?: boolean };

export type TaxiForm = {
  /** Id of the airport at one end of the ride. */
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
