export const selfServeSeats = {
  // Adjacent seats
  SitTogetherHeader: 'Sit together',
  SitTogetherDescription: JSON.stringify([
    { text: 'We found ' },
    { text: '{{totalSeats}} seats', bold: true },
    { text: ' next to each other on this flight.' },
  ]),
  Seat: 'Seat',
  SitTogetherESAFeeApplies: 'A seat service fee is added once.',
  SitTogetherSelectSeats: 'Take these seats',
  SitTogetherNoThanks: 'No, thanks',
  // Seats that the travellers already have
  FullName: 'Name',
  SeatType: 'Type',
  SeatNumber: 'Seat',
  SeatStatus: 'Status',
  SeatFieldsPlaceholder: '–',
  SeatNotApplicable: 'On lap',
  ConfirmedSeatStatus: 'Confirmed',
  ConfirmedSeatStatusMessage: 'The airline has confirmed this seat.',
  AirportAssignmentSeatStatus: 'At check-in',
  AirportAssignmentSeatStatusMessage: 'The airline assigns this seat when you check in.',
  PendingSeatStatus: 'Pending',
  PendingSeatStatusTitle: 'Waiting for the airline',
  PendingSeatStatusMessage:
    "We've sent your seat to the airline and are waiting for its answer. We'll email you if anything changes.",
  AllSeatsPurchasedFallbackText: "Everyone has a seat. You're all set.",
  FallbackForSeatMapNotAvailable:
    "Seats for this trip can't be chosen online right now. An agent can help you.",
  FallbackForSeatMapNotAvailableOnSegmentOutside:
    "Seats for {{OnD}} can't be chosen online. An agent can help you.",
  SeatPaymentDeclined: 'The payment for your seats was declined',
  ChatAssistance: 'Chat with an agent to pay another way.',
  ChatNow: 'Chat now',
  // The seat map
  SeatMapFlights: 'Flights of your trip',
  FallbackForSeatMapNotAvailableOnSegment:
    "The airline shows no seats for {{OnD}}. You'll get them at check-in. Go on to your next flight.",
  FallbackForSeatMapNotAvailableOnSegmentToConfirm:
    "The airline shows no seats for {{OnD}}. You'll get them at check-in. You can still add the seats of your other flights.",
  FlightExit: 'EXIT',
  SeatExitRow: 'exit row',
  SeatWindow: 'window',
  SeatMiddle: 'middle',
  SeatAisle: 'aisle',
  SeatAccessible: 'accessible',
  SeatFor: 'for {{name}}',
  SeatMapLegendTitle: 'What the seats mean',
  SeatMapLegendHide: 'Hide',
  SeatMapLegendShow: 'Show',
  ShowAccessibleSeats: 'Show accessible seats',
  PaxSeatTypePaidSeat: 'Standard seat',
  PaxSeatTypePreferredSeat: 'Preferred seat',
  PaxSeatTypeMainCabinExtra: 'Extra legroom seat',
  PaxSeatTypeTangoAdvanced: 'Advance seat',
  PaxSeatTypeAllFlatBed: 'Lie-flat seat',
  // Travellers and their seats
  PaxSeatSelected: 'Seat #seatNumber',
  PaxSeatPurchased: 'Seat #seatNumber is yours',
  PaxSeatNotSelected: 'No seat yet',
  PaxClearSeat: 'Remove',
  SelectPax: 'Select',
  // The price
  TotalSeatPrice: 'Total seat price',
  SeatPriceFooterESA: 'For all flights',
  SeatPriceFooterESAFeeApplies: 'Seat service fee applies',
  ShowPriceBreakup: 'Show what the price is made of',
  HidePriceBreakup: 'Hide what the price is made of',
  PriceOfSeats: 'Price of seats',
  NonRefundableESAText: 'Seat service fee (non-refundable)',
  ClearAll: 'Clear all',
  AddToCart: 'Add to cart',
  NextFlight: 'Next flight',
  // The tour of the seat map
  SeatMapCoachMarkContent: JSON.stringify({
    SELECT_SEAT: { title: 'Choose a seat', description: 'Tap any open seat to see its price and take it.' },
    ADD_SEAT_TO_CART: {
      ONE_LEG: { title: 'Add to cart', description: 'Once everyone has a seat, add them to your cart.' },
      MORE_THAN_ONE_LEG: {
        title: 'On to the next flight',
        description: 'Choose seats flight by flight, then add all of them to your cart.',
      },
    },
    SEAT_PASSENGER_BLOCK: {
      ONE_PAX: { title: 'Your seat', description: 'Here you see your seat and can remove it.' },
      MORE_THAN_ONE_PAX: {
        title: 'Who sits where',
        description: 'Swipe to the traveler whose seat you want to choose.',
      },
    },
    VIEW_ALL_SEATS: { title: 'See the whole cabin', description: 'Swipe left or right for more seats.' },
  }),
  SeatsTakenTitle: 'Please choose your seats again',
  SeatsTakenText: 'No longer free, and out of your cart: {{seats}}',
  SeatMapNotLoaded: "We couldn't load the seats of your flights.",
};
