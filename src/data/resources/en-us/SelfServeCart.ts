import { writtenNote as note } from '../writtenNotes';

/** Texts of a booked trip's cart, its payment, and the result of the payment. */
export const selfServeCart = {
  CartTitle: 'Your cart',
  CartCheckout: 'Check out',
  InclusiveAllTaxes: 'Taxes and fees included',
  CartBreakupSeatsTitle: 'Seats',
  CartBreakupBaggageTitle: 'Bags',
  CartBreakupAddonsTitle: 'Add-ons',
  CartTripAddExtrasTitle: 'Trip extras',
  ShowCartDetails: 'Show what is in your cart',
  HideCartDetails: 'Hide what is in your cart',
  RemoveFromCart: 'Remove',
  Baggages: 'Bags',

  PaymentConfirmation: 'Review and pay',
  ReceiptSubTotal: 'Price',
  TotalPrice: 'Total price',
  ReceiptTotalCharge: 'Charged to your card',
  InclusiveTaxesDisclaimer: note('All prices include taxes and fees.'),
  PaymentDisclaimer: note(
    'Your card is charged in the currency of your booking. The amount in the other currency is there to help you, and your bank may use another rate.',
  ),
  PaymentOptionHeader: 'How would you like to pay?',
  PaymentTitleDetails: JSON.stringify({ savedCard: 'Saved card', newCard: 'New card' }),
  ConfirmAndPay: 'Confirm and pay',
  NoPrice: 'No price',
  PricesMissingTitle: "We couldn't load all prices",
  PricesMissingText: 'Please try again, or remove what has no price from your cart.',
  BagPriceMissingText:
    "The airline hasn't listed the bags you've already bought, so it can't sell you more yet. Please remove the bags without a price from your cart. You can add them again in 3 days at the latest.",
  RateMissingText:
    "The exchange rate is missing, so we can't tell what your card would be charged. Please try again.",
  ConfirmationPrompt: 'Your card',
  ConfirmationPromptCharged: 'will be charged',

  PurchaseRefusedAbout: "This is about: %s. What isn't in your booking wasn't charged.",
  PurchaseRefusedCard: 'If your card was declined, please pay with another one.',
  AddOnsRequestSuccessFeedback: 'Your add-ons are booked.',
  AddOnsRequestFailedFeedback: "Any add-on that stays in your cart wasn't booked. Please try again.",
  BaggageRequestSuccessFeedback: 'Your bags are booked.',
  BaggageRequestFailedFeedback:
    "We couldn't confirm your bags. If they aren't in your booking, please add them again.",
  SeatRequestSuccessFeedback: 'Your seats are booked.',
  SeatRequestFailedFeedback:
    "We couldn't confirm your seats. If they aren't in your booking, please choose them again.",
  TripAddRequestSuccessFeedback: 'Your trip extras are booked.',
  TripAddRequestFailedFeedback:
    "We couldn't confirm your trip extras. If they aren't in your booking, please choose them again.",
  LoungeRequestSuccessFeedback: 'Your lounge access is booked.',
  LoungeRequestFailedFeedback:
    "We couldn't confirm your lounge access. If it isn't in your booking, please choose your lounge again.",
  InsuranceRequestSuccessFeedback: 'Your hotel stay is protected.',
  InsuranceRequestFailedFeedback:
    "We couldn't confirm the protection of your hotel stay. If it isn't in your booking, please try again.",
  CarInsuranceRequestSuccessFeedback: 'Your rental car is protected.',
  CarInsuranceRequestFailedFeedback:
    "We couldn't confirm the protection of your rental car. If it isn't in your booking, please try again.",
  AdditionalBaggagePurchaseFailed:
    "We couldn't confirm your bags. If they aren't in your booking, please add them again.",
};
