import type { TripFlight } from './confirmationTrip';

/** A leg as the lists give it: with capitalised names, with those of a flight, or with both. */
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

/** The newer lists give a summary for each bound, older ones the flights or the legs. */
export type JourneyDetails = BoundOfJourney[] | JourneyLeg[] | { flights?: JourneyLeg[] };

/** How far a refund is. Its days are written "MM/DD/YYYY". */
export type RefundRecord = {
  CanceledDate?: string;
  RefundInitiateDate?: string;
  RefundProcessedDate?: string;
  /** "Processed" once the money is back. */
  ProcessedStatus?: string;
  /** False once the refund has begun. */
  IsProcessNotInitiate?: boolean;
};

/** A trip in the lists. The booking in front has the same form. */
export type TripListItem = {
  TransactionGuid?: string;
  TransactionGUID?: string;
  TransactionId?: number | string;
  TransactionID?: number | string;
  BookingId?: number | string;
  PNR?: string;
  FlowType?: number;
  TripType?: number;
  /** Which list the trip stands in: "Upcoming", "Completed" or "Cancelled". */
  BookingType?: string;
  PortalID?: number;
  PortalId?: number;
  portalId?: number;
  portalID?: number;
  CAStatus?: number;
  CCDFlag?: boolean;
  /** The agents' list in which the booking waits. */
  Queue?: number;
  /** 0 without a change. The newer lists give the scenario's number. */
  ScheduleChangeStatusType?: number;
  /** Future credit as a text with its currency; "$0" for none. */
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
  /** Of a transfer: the address of the vehicle's picture. */
  CarCompanyCode?: string;
  /** Of the hotel, the car or the transfer. */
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
