import type { OptionalService, TripAddBundle } from '../records/tripAddProducts';

/** Services for the round trip. Only the lost baggage protection has been bought. */
export const optionalServices: OptionalService[] = [
  { ServiceTypeCode: 10, ServiceType: 'Insurance', Selected: false, TotalAmount: 49.5, Propensity: 0.8 },
  { ServiceTypeCode: 15, ServiceType: 'InsuranceUpgrade', Selected: false, TotalAmount: 19, Propensity: 0.2 },
  {
    ServiceTypeCode: 45,
    ServiceType: 'TravelAssistClassic',
    Selected: false,
    TotalAmount: 24.95,
    Propensity: 0.5,
  },
  { ServiceTypeCode: 70, ServiceType: 'AutomatedCheckIn', Selected: false, TotalAmount: 9, Propensity: 0.6 },
  { ServiceTypeCode: 89, ServiceType: 'CancelAnytime', Selected: false, TotalAmount: 64, Propensity: 0.3 },
  { ServiceTypeCode: 97, ServiceType: 'Pellmora', Selected: false, TotalAmount: 21, Propensity: 0.1 },
  { ServiceTypeCode: 220, ServiceType: 'BlueRibbonBag', Selected: true, TotalAmount: 12, Propensity: 0.4 },
];

export const tripAddOffer: TripAddBundle = {
  BundleId: 'B-20417',
  TotalPrice: 31,
  TotalBundlePrice: 26,
  Products: [
    {
      ProductId: 'P-1',
      ProductCategory: 'ESIM',
      ProductName: 'Travel eSIM',
      Pricing: { Total: 12 },
      BundledPricing: { Total: 10 },
      TotalPrice: 12,
      TotalBundlePrice: 10,
      Description: '<p>1.5 GB for two weeks. Works in 120 countries.</p>',
    },
    {
      ProductId: 'P-2',
      ProductCategory: 'SmartDelay',
      ProductName: 'Lounge when delayed',
      Pricing: { Total: 19 },
      BundledPricing: { Total: 16 },
      TotalPrice: 19,
      TotalBundlePrice: 16,
      Description:
        '<p>Wait in a lounge when your flight is an hour late. Everybody on the booking is let in.</p>',
    },
  ],
};
