import type { TripFlight } from './confirmationTrip';

/** A leg in the trip lists. It has the capitalised fields below, the fields of `TripFlight`, or both. */
export type JourneyLeg = TripFlight & {
  boundTypeId?: number;
  BoundTypeId?: number;
  FromCityCode?: string;
  FromCityName?: string;
  FromCountryCode?: string;
  FromDateTime?: string;
  ToCityCode?: string;
  ToCityName?: string;
  ToCountryCode?: string;
  ToDateTime?: string;
  DepartureTime?: string;
  ArrivalTime?: string;
  DepartureTerminal?: string;
  ArrivalTerminal?: string;
  sourceCountryName?: string;
  destinationCountryName?: string;
  departureTerminal?: string;
  arrivalTerminal?: string;
};

export type BoundOfJourney = { bound?: string | number; firstFlight?: JourneyLeg };

/** Depends on the request: a summary per bound, the legs, or a record with all flights. */
export type JourneyDetails = BoundOfJourney[] | JourneyLeg[] | { flights?: JourneyLeg[] };

/** Progress of a refund. Dates have the form "MM/DD/YYYY". */
export type RefundRecord = {
  CanceledDate?: string;
  RefundInitiateDate?: string;
  RefundProcessedDate?: string;
  /** "Processed" once the money has been refunded. */
  ProcessedStatus?: string;
  /** False once the refund has begun. */
  IsProcessNotInitiate?: boolean;
};

/** An entry of the trip lists. The open booking (`frontBooking`) has the same form. */
export type TripListItem = {
  TransactionGuid?: string;
  TransactionGUID?: string;
  TransactionId?: number | string;
  TransactionID?: number | string;
  BookingId?: number | string;
  PNR?: string;
  FlowType?: number;
  TripType?: number;
  /** The list that the trip belongs to: "Upcoming", "Completed" or "Cancelled". */
  BookingType?: string;
  PortalID?: number;
  PortalId?: number;
  portalId?: number;
  portalID?: number;
  CAStatus?: number;
  CCDFlag?: boolean;
  /** Agents' work queue that the booking is in, a `QueueType`. */
  Queue?: number;
  /**
   * 0 if the schedule has not changed. The newer lists send a `ScheduleChangeScenario`, others a
   * `ScheduleChangeStatus`.
   */
  ScheduleChangeStatusType?: number;
  /** Future credit as text with its currency. "$0" if there is none. */
  AhcCreditAmount?: string;
  FromCityCode?: string;
  FromCity?: string;
  FromDateTime?: string;
  DepartureTime?: string;
  ToCityCode?: string;
  ToCityName?: string;
  ToCity?: string;
  ToDateTime?: string;
  ArrivalTime?: string;
  HotelName?: string;
  NumberOfRooms?: number;
  NumberofRooms?: number;
  CarTypeName?: string;
  CarCompanyName?: string;
  /** For an airport transfer, the address of the vehicle's picture. */
  CarCompanyCode?: string;
  /** Picture of the hotel, the car or the transfer. */
  ImageURL?: string;
  ModifiedDateTime?: string;
  CanceledTripRefundDetails?: RefundRecord[];
  JourneyDetails?: JourneyDetails;
  IsDomestic?: boolean;
  AirlineCode?: string;
  EngineID?: number;
  Stops?: number;
  /** Set when the trip could not be loaded. */
  error?: unknown;
};
