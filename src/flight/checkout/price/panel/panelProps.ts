import type { ReactNode } from 'react';

export type PanelProps = {
  /** Step of the page. "book" also stands for the page of a declined card. */
  step?: 'review' | 'book';
  /** How much of the itinerary the fare hides. */
  opaqueType?: number;
  /** Renders a lender's offer below the total. */
  payLater?: (due: number) => ReactNode;
  /** True if the page offers fewer add-ons. */
  IsCleanCheckoutActive?: boolean;
  /** True on the page of a fare that is recommended instead of a sold-out one. */
  isRecommended?: boolean;
  /** True on the page of a declined card, where everything is already bought. */
  isCcdOnApps?: boolean;
};

/** Rental car as the car add-on stores it. */
export type SelectedCar = {
  carId?: string;
  RentalSubTotal?: number;
  TotalTaxesAndFees?: number;
  BookingFee?: number;
  insuranceAmount?: number;
  TotalCost?: number;
  rentalDays?: number;
};
