/** What the purchase request takes for one bag. It passes from the offer to the request unchanged. */
export type BaggageSelection = { TotalPrice?: number; [field: string]: unknown };

export type BaggageOption = {
  /** A number, as a text or a number: the option's name in its list. */
  Title?: string | number;
  Price?: number;
  IsBaggagePurchased?: boolean;
  BookBaggageSelections?: BaggageSelection[];
  displayTitle?: string;
  /** Ours alone: more bags are on sale once the list knows of those that were bought. */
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
  /** At the place that equals the passenger's `PaxOrder`. */
  PassengerBaggage?: PassengerBaggage[];
};

/** A passenger as the offers of bags, lounges and transfers name them. */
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
