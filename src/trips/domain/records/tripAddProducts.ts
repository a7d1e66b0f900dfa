/** A service that can be bought for a booking, or was. */
export type OptionalService = {
  ServiceTypeCode?: number;
  ServiceType?: string;
  Selected?: boolean;
  /** In the booking's currency. */
  TotalAmount?: number;
  /** How likely it is to be bought. */
  Propensity?: number;
  /** What the purchase hands back as it came. */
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

/** Extras that are cheaper when all are bought. */
export type TripAddBundle = {
  BundleId?: number | string;
  TermsUrl?: string;
  TotalBundlePrice?: number;
  TotalPrice?: number;
  Products?: TripAddProduct[];
};
