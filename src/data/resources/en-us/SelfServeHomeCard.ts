import { nudgeTexts } from '../nudgeTexts';

/** The next trip on the home screen. */
export const selfServeHomeCard = {
  UpcomingBookingCancelCTA: 'Cancel',
  UpcomingBookingModifyCTA: 'Change',
  UpcomingCompletePayment: 'Complete payment',
  UpcomingAirViewDetails: 'View flight details',
  UpcomingAirSecondaryCardDepart: 'Depart',
  UpcomingAirSecondaryCardReturn: 'Return',
  UpcomingAirSecondaryCardCompleted: 'Completed',
  UpcomingCarTitle: 'Your ride',
  UpcomingCarPickUp: 'Pick-up',
  UpcomingCarDropOff: 'Drop-off',
  UpcomingCarViewDetails: 'View car details',
  UpcomingHotelCheckIn: 'Check-in',
  UpcomingHotelCheckOut: 'Check-out',
  UpcomingHotelViewDetails: 'View hotel details',
  UpcomingTripAncillaryNudge: nudgeTexts({
    Seat: ['Choose your seats', 'The good ones go first.', 'Choose'],
    Baggage: ['Packing a lot?', 'Bags cost less here than at the airport.', 'Add bags'],
    BlueRibbonBag: ['Bag protection', 'We track your bags if they get lost.', 'Add'],
    Insurance: ['Protect your trip', 'Plans can change. Get your money back.', 'Protect'],
    InsuranceUpgrade: ['Better protection', 'Be covered for more on your trip.', 'Upgrade'],
    TravelAssistClassic: ['Travel assistance', 'Help at any hour, wherever you are.', 'Add'],
    AutomatedCheckIn: ['Skip the check-in', 'We check you in and bring your passes here.', 'Get passes'],
  }),
  UpcomingTripAncillaryNudgeV2: nudgeTexts({
    Seat: ['Window or aisle?', 'Pick your seats before somebody else does.', 'Pick seats'],
    Baggage: ['Bring more along', 'Add your bags now and save time at the airport.', 'Add bags'],
    BlueRibbonBag: ['Never lose a bag', 'Lost bags are found faster with our help.', 'Add'],
    Insurance: ['Travel without worries', 'Protect what you paid for your trip.', 'Protect'],
    InsuranceUpgrade: ['Get covered for more', 'Upgrade the protection that you have.', 'Upgrade'],
    TravelAssistClassic: ['Somebody to call', 'We are there for you, day and night.', 'Add'],
    AutomatedCheckIn: ['Your passes, ready', 'Leave the check-in to us and skip the line.', 'Get passes'],
  }),
};
