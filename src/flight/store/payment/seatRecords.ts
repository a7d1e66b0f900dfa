/** What the seat service answers for a contract, and the choices made on it. `SegmentId` counts from 0 without gaps. */

export type SeatPriceSummary = {
  EsaTotal: number;
  Subtotal: number;
  Total: number;
  TotalSeatSelected: number;
  AnySeatSelectedSeg: boolean;
};

export type SeatPaxPriceDetail = {
  /** PaxId -1 stands for every passenger. */
  SeatPaxDetail: { PaxId: number; SeatEligibleForPax: boolean; PaxType?: string };
  SeatPriceDetail: { BasePrice: number; Tax: number; TotalPrice: number; Code: string; Key: string };
  OfferItemRefID?: string;
};

export type Seat = {
  ColumnName: string;
  /** Holds "avail" on a free seat. */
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
  /** Type 1 is a window column, 2 an aisle column, anything else a middle one. */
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

/** One seat, or one generic kind of seat, chosen for one passenger on one segment. */
export type SeatSelection = {
  SegmentID: number;
  PaxId: number;
  SeatNumber: string;
  RowNumber: number | string;
  ColumnNumber?: string;
  BasePrice: number;
  Tax: number;
  EsaTotal?: number;
  /** "None" on a real seat, else "Sit Together", "Any Seat", "Window" or "Aisle"; a code in the confirmed copy. */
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
  /** Already bought with the booking: counted, but not charged again. */
  BookedOnPayment?: boolean;
};

/** The confirmed choices of one segment; its place in the list is the segment's number. */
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
  /** The two below are added when the map is loaded. */
  SeatPriceSummary?: SeatPriceSummary;
  SelectedSeats?: SeatSelection[];
};

/** A generic kind chosen after the booking, one a segment. */
export type GenericSeatChoice = { segmentId: number; genericSeatNo: unknown; genericSeatType: string };

/** A generic kind chosen before the booking, one a passenger and segment. */
export type PrebookGenericSeat = {
  SegmentId: number;
  PaxId: number;
  GenericSeatNo: unknown;
  GenericSeatType: string;
};
