/** A service that can be bought for a booking, or has been bought. */
export type OptionalService = {
  ServiceTypeCode?: number;
  ServiceType?: string;
  Selected?: boolean;
  /** In the booking's currency. */
  TotalAmount?: number;
  /** Likelihood that the traveller buys the service. */
  Propensity?: number;
  /** Sent back unchanged with the purchase. */
  BookingPriceDetails?: unknown;
};

export type TripAddProduct = {
  ProductId?: number | string;
  ProductCategory?: string;
  ProductName?: string;
  productName?: string;
  Pricing?: { Total?: number; [field: string]: unknown };
  BundledPricing?: { Total?: number; [field: string]: unknown };
  TotalPrice?: number;
  TotalBundlePrice?: number;
  ShortDescription?: string;
  Description?: string;
};

/** Extras that are cheaper if all of them are bought. */
export type TripAddBundle = {
  BundleId?: number | string;
  TermsUrl?: string;
  TotalBundlePrice?: number;
  TotalPrice?: number;
  Products?: TripAddProduct[];
};
