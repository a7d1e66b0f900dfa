export type SeatPriceDetail = {
  OfferItemRefID?: string;
  /** A `PaxId` of -1 stands for every passenger. */
  SeatPaxDetail?: { PaxId?: number; PaxType?: number; SeatEligibleForPax?: boolean };
  SeatPriceDetail?: { BasePrice?: number; Tax?: number; TotalPrice?: number };
};

export type Seat = {
  ColumnName?: string;
  /** Holds "avail" while the seat is open. */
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
  /** Kinds: 0 none, 1 window, 2 aisle, 3 middle. */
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
  /** The fee of a purchase of seats, once for all. */
  EsaTotal?: number;
  AnySeatAvailableToBook?: boolean;
};

export type SeatMapResponse = { IsSeatMapAvailable?: boolean; SeatMapSegment?: SeatMapSegment[] };
