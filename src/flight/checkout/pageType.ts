/** Each value is also the last part of the page's path, such as "/air/review". */
export const PageType = Object.freeze({
  Review: 'review',
  Payment: 'payment',
  Pax: 'pax',
  Hotels: 'hotels',
  SeatMap: 'seatmap',
  Book: 'book',
  EditPax: 'editpax',
  AddOn: 'addon',
  Protect: 'protect',
} as const);
export type Step = (typeof PageType)[keyof typeof PageType];

/** The pages that load the payment data of a fare. */
export type CheckoutPage =
  Step | 'ccdpayment' | 'applePayDetails' | 'recommendedpayment' | 'bookingmidscreen';
