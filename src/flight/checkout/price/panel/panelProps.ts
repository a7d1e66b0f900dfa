import type { ReactNode } from 'react';

/** What the page says that shows the panel. */
export type PanelProps = {
  /** The payment page, and that of a declined card, are "book". */
  step?: 'review' | 'book';
  /** How much of the itinerary the fare hides. */
  opaqueType?: number;
  /** Draws the offer of a lender below the total. */
  payLater?: (due: number) => ReactNode;
  /** The page offers fewer add-ons. */
  IsCleanCheckoutActive?: boolean;
  /** On the page of a fare recommended in place of a sold-out one. */
  isRecommended?: boolean;
  /** On the page of a declined card: everything is bought already. */
  isCcdOnApps?: boolean;
};

/** A rental car as the car add-on keeps it. */
export type SelectedCar = {
  carId?: string;
  RentalSubTotal?: number;
  TotalTaxesAndFees?: number;
  BookingFee?: number;
  insuranceAmount?: number;
  TotalCost?: number;
  rentalDays?: number;
};
