/** One bag in the purchase request, copied unchanged from the offer. */
export type BaggageSelection = { TotalPrice?: number; [field: string]: unknown };

export type BaggageOption = {
  /** Number of bags, as text or as a number. Identifies the option in its list. */
  Title?: string | number;
  Price?: number;
  IsBaggagePurchased?: boolean;
  BookBaggageSelections?: BaggageSelection[];
  displayTitle?: string;
  /**
   * Set by the app, not by the service: more bags will be on sale once the service's list includes the bags already
   * bought.
   */
  isListLate?: boolean;
};

export type PassengerBaggage = {
  BaggageOptionData?: { CheckedBaggageOptions?: BaggageOption[]; CarryOnBaggageOptions?: BaggageOption[] };
};

export type BaggageSegment = {
  Origin?: string;
  Destination?: string;
  /** The service fee for each bag bought on this flight. */
  AOSChargePerBag?: number;
  /** Indexed by the passenger's `PaxOrder`. */
  PassengerBaggage?: PassengerBaggage[];
};

/** A passenger in the offers of bags, lounges and transfers. */
export type PassengerSummary = {
  PaxOrder?: number;
  PaxType?: string;
  FirstName?: string;
  MiddleName?: string;
  LastName?: string;
};

/** The extra bags on offer for a booked flight: one segment for each flight, in order. */
export type BaggageAnswer = {
  transactionGUID?: string;
  IsBaggageAvailable?: boolean;
  PassengerList?: PassengerSummary[];
  BaggageSegments?: BaggageSegment[];
};
