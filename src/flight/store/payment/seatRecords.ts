/**
 * Responses of the seat service for a contract, and the seats chosen from them. `SegmentId` counts from 0 without gaps.
 */

export type SeatPriceSummary = {
  EsaTotal: number;
  Subtotal: number;
  Total: number;
  TotalSeatSelected: number;
  AnySeatSelectedSeg: boolean;
};

export type SeatPaxPriceDetail = {
  /** A `PaxId` of -1 means all passengers. */
  SeatPaxDetail: { PaxId: number; SeatEligibleForPax: boolean; PaxType?: string };
  SeatPriceDetail: { BasePrice: number; Tax: number; TotalPrice: number; Code: string; Key: string };
  OfferItemRefID?: string;
};

export type Seat = {
  ColumnName: string;
  /** Contains "avail" if the seat is free. */
  CssClass: string;
  IsIncludeSeat?: boolean;
  Characteristics: number[];
  SeatPaxPriceDetails: SeatPaxPriceDetail[];
  PaidSeatType: string;
  OriTFSeatDescription?: string | null;
  OfferID?: unknown;
  PaxSegmentRefID?: string;
  SeatCode?: unknown;
  IsHandicapped?: boolean;
  ShoppingResponseID?: string;
};

export type SeatRow = { RowIndex: number; RowCharacteristics: number[]; Seats: Seat[] };

export type SeatMap = {
  /** Type 1 is a window column, 2 an aisle column, any other value a middle column. */
  SeatColumns: { ColumnName: string; ColumnType: number }[];
  SeatRows: SeatRow[];
  IsChildSeatingWithAdultMandatory: boolean;
  RowsCount: number;
  WingRowFrom?: number;
  WingRowTo?: number;
  IsSitTogetherPopUpDisabled?: boolean;
};

export type SeatPassenger = {
  PaxId: number;
  PaxType: string;
  FirstName?: string;
  MiddleName?: string;
  LastName?: string;
};

export type SeatFlightDetail = {
  AirlineCode: string;
  FlightNumber: string | number;
  [more: string]: unknown;
};

export type SeatCharacteristicText = { Characteristic: number; [more: string]: unknown };

export type SeatMapVerbiage = {
  SeatBenefits?: { SeatCode: unknown; Title: string }[];
  ExitRowSeatTermsConditions?: {
    Header: string;
    SubHeader: string;
    TermConditions: unknown;
    SubFooter: string;
    Footer: string;
  };
  Legends?: Record<string, unknown>;
  [more: string]: unknown;
};

export type SeatMapTopVerbiage = { Benefits: unknown[] | null; [more: string]: unknown };

/** A seat, or a generic type of seat, chosen for one passenger on one segment. */
export type SeatSelection = {
  SegmentID: number;
  PaxId: number;
  SeatNumber: string;
  RowNumber: number | string;
  ColumnNumber?: string;
  BasePrice: number;
  Tax: number;
  EsaTotal?: number;
  /**
   * "None" for an actual seat, otherwise "Sit Together", "Any Seat", "Window" or "Aisle". In `selectedSeatMapList`, the
   * code of the type instead.
   */
  GenericSeatType: string | number;
  IsGenericSeat?: boolean;
  PaidSeatType: string;
  SeatType?: string;
  OriTFSeatDescription?: string | null;
  SeatDescription?: string;
  SeatColumnType?: number;
  OfferID?: unknown;
  SeatCode?: unknown;
  OfferItemRefID?: string;
  PaxSegmentRefID?: string;
  TripKey?: string;
  /** Already bought with the booking, so the seat is not charged again. */
  BookedOnPayment?: boolean;
};

/** Confirmed seats of one segment. The position in the list is the number of the segment. */
export type SegmentSelection = {
  FlightDetail: SeatFlightDetail;
  SelectedSeats: SeatSelection[];
  Passengers: SeatPassenger[];
  EsaTotal: number;
  SeatPriceSummary: SeatPriceSummary;
  ProcessAncillaryWithPNR?: unknown;
};

export type SeatMapSegment = {
  SegmentId: number;
  ContractLocatorKey: string;
  XmlID: number;
  FlightDetail: SeatFlightDetail;
  Passengers: SeatPassenger[];
  SeatMap: SeatMap | null;
  EsaTotal: number;
  ProcessAncillaryWithPNR?: unknown;
  IsGeneric: boolean;
  TotalSegments: number;
  EnableSeatSelection: boolean;
  AnySeatAvailableToBook: boolean;
  SeatCharacteristicsDescriptionList: SeatCharacteristicText[];
  SeatMapVerbiage: SeatMapVerbiage;
  SeatMapTopVerbiage: SeatMapTopVerbiage | null;
  HandicappedAccessibleSeatsExist: boolean;
  IsPrebooking?: boolean;
  IsFlightUpgradable?: boolean;
  IsUpgradedToUpperClass?: boolean;
  PaidSeatEngineMovementTo?: unknown;
  /** The app adds the two fields below when it loads the seat map. */
  SeatPriceSummary?: SeatPriceSummary;
  SelectedSeats?: SeatSelection[];
};

/** Generic seat type chosen after the booking, one per segment. */
export type GenericSeatChoice = { segmentId: number; genericSeatNo: unknown; genericSeatType: string };

/** Generic seat type chosen before the booking, one per passenger and segment. */
export type PrebookGenericSeat = {
  SegmentId: number;
  PaxId: number;
  GenericSeatNo: unknown;
  GenericSeatType: string;
};
