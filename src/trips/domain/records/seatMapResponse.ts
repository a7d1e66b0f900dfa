export type SeatPriceDetail = {
  OfferItemRefID?: string;
  /** A `PaxId` of -1 stands for every passenger. */
  SeatPaxDetail?: { PaxId?: number; PaxType?: number; SeatEligibleForPax?: boolean };
  SeatPriceDetail?: { BasePrice?: number; Tax?: number; TotalPrice?: number };
};

export type Seat = {
  ColumnName?: string;
  /** Contains "avail" if the seat is free. */
  CssClass?: string;
  /** Codes of `SEAT_TYPE`. */
  Characteristics?: number[];
  IsSeatAvailableToBook?: boolean;
  PaidSeatType?: number | string;
  SeatDescription?: string;
  OriTFSeatDescription?: string;
  SeatCode?: string;
  OfferID?: string;
  PaxSegmentRefID?: string;
  IsHandicapped?: boolean;
  SeatPaxPriceDetails?: SeatPriceDetail[];
};

export type SeatRow = { RowIndex?: number; RowCharacteristics?: number[]; Seats?: Seat[] };

export type SeatMap = {
  /** `ColumnType` is 0 for none, 1 for window, 2 for aisle and 3 for middle. */
  SeatColumns?: { ColumnName?: string; ColumnType?: number }[];
  SeatRows?: SeatRow[];
  IsEligibleForSitTogether?: boolean;
};

export type SeatMapPassenger = {
  PaxId?: number;
  PaxType?: string;
  FirstName?: string;
  LastName?: string;
};

export type SeatMapFlight = {
  Origin?: string;
  Destination?: string;
  AirlineCode?: string;
  FlightNumber?: string;
  [field: string]: unknown;
};

export type SeatMapSegment = {
  SegmentId?: number;
  FlightDetail?: SeatMapFlight;
  SeatMap?: SeatMap;
  SeatMapVerbiage?: { Legends?: object };
  Passengers?: SeatMapPassenger[];
  BookedSeats?: { PaxId?: number; SegmentID?: number; SeatNumber?: string; TotalAmount?: number }[];
  /** Service fee, charged once per purchase of seats. */
  EsaTotal?: number;
  AnySeatAvailableToBook?: boolean;
};

export type SeatMapResponse = { IsSeatMapAvailable?: boolean; SeatMapSegment?: SeatMapSegment[] };
