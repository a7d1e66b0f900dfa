import { note } from '../ancillaryTables';

/** The page of one booking: what can be done with it, and what is offered beside it. */
export const selfServeBooking = {
  // What can be done
  ActionCardListTitle: 'What can we help you with?',
  MakeChangeToBooking: 'Change your flights',
  ContinueChangeProcessAction: 'Continue changing your flights',
  CancelBooking: 'Cancel your booking',
  ContinueCancellationProcessAction: 'Continue canceling your booking',
  BaggagePolicyTripAction: 'See your baggage allowance',
  LoungeAccessTripAction: 'Relax in an airport lounge',
  ViewRefundDetails: 'See your refund',
  BookCarTripAction: 'Rent a car',
  BookHotelTripAction: 'Book a hotel',
  BookAirportTaxiAction: 'Book an airport taxi',
  FutureCreditDetails: 'See your travel credit',
  DownloadRefundReceipt: 'Download your refund receipt',
  Others: 'More',
  ViewAirlineConfirmationAction: 'Find your airline confirmation',
  ViewETicketNumberAction: 'Find your e-ticket numbers',
  EmailItinerary: 'Email itinerary',
  DownloadInvoice: 'Download invoice',
  DownloadInvoiceFailed: "We couldn't open your invoice. Please try again.",
  FrequentFlyerSpecialRequest: 'Frequent flyer numbers and special requests',
  HelpForVisaRequirements: 'Check which documents you need for your trip',
  // Offers
  Recommended: 'Recommended',
  FallbackForAncillaryFailure: "We couldn't load your booking. Please try again in a moment.",
  HotelRecommendationsTitle: 'Hotels in {{destinationCity}}',
  BestDeals: 'Best deals',
  HotelListFooter: 'See more hotels',
  CarRecommendationTitle: 'Rent a car for your trip',
  CarListFooter: 'See more cars',
  CarListFooterCity: 'See more cars in {{city}}',
  MoreOptionsTitle: 'Still looking?',
  MoreOptionsLocation: 'See more places to stay in {{location}}',
  CarRentalDisclaimer: note('Taxes and fees are part of the price. See the {{rental policy}}.', 'car_policy'),
  KnowBeforeYouGoBannerSubText: 'What to know before you go',
  KnowBeforeYouGoButtonText: 'Read more',
  // Itinerary by email
  PrimaryEmailID: 'Your email',
  AlternateEmailID: 'Another email',
  EmailID: 'Email',
  SendToAddress: 'Send to {{address}}',
  Send: 'Send',
  EmailValidationError: 'Please enter a valid email address.',
  // When something cannot be added
  FlightHasLeft: 'This flight has left. Nothing can be added or changed for it anymore.',
  LinkNeedsFlight: "There's no flight in this booking, so this link has nothing to show.",
  NothingToAddAnyMore: 'Nothing can be added to this trip anymore.',
  NothingToAddNow:
    'Nothing can be added to this trip right now. The note at the top of the trip tells you why.',
  // What to know before one goes
  VisaRequirements: 'Visa requirements',
  KnowBeforeYouGo: 'Know before you go',
  KnowBeforeYouGoTo: '%s Know before you go',
  // What became of an email
  EmailSentSuccessfully: 'We sent your itinerary to',
  EmailFailedFeedback: "We couldn't send the email. Please check the address and try again.",
};
