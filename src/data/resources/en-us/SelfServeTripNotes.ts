import { writtenNote as note, quotedCurrencyNote } from '../writtenNotes';

/** Notes on a booked trip: conditions, advice, and the text below a receipt. */
export const selfServeTripNotes = {
  // In the tabs of the details sheet
  TripDetailsNote: note({
    points: [
      'All times are local to each airport.',
      'Flight times can change. Check with your airline before you leave for the airport.',
    ],
  }),
  AirlineAndBaggageDisclaimer: note(
    'Airlines decide what you can bring and what it costs. See {{baggage rules|baggage_policy}} and {{bag fees|baggage_fees}}.',
  ),
  BrevassaReminder: note(
    'You booked separate tickets. Collect your bags after the first flight, check them in again, and leave enough time for it.',
  ),
  ValueDealReminder: note(
    'This deal combines separate tickets. Collect your bags after the first flight and check in again for the next one.',
  ),
  LayoverAirportReminder: note(
    'You change planes at {{!layover_airport}}. {{!connecting_airline}} takes you on to {{!that_destination}} from {{!connecting_airport}}.',
  ),
  WaitingTimeReminder: note('You have {{!layover_time}} between your flights.'),
  HotelResortFeeNote: note(
    'Some hotels charge a resort fee that you pay at the desk. For your stay it is {{=resort_fee}}.',
  ),
  HotelDetailsNote: note('Bring a photo ID and a credit card. The hotel asks for both when you check in.'),
  CarRentalDetailsNote: note(
    "Bring your driver's license and a credit card in the driver's name. Fuel, tolls and extras are paid at the desk.",
  ),

  Notice: 'Notice',
  FlightBookingTermsConditions: 'Terms of your flight booking',
  TimeAllowanceAirlineCheckIn: 'When to be at the airport',
  NonRefudableDisclaimer: note({
    legend: 'Refunds:',
    text: "Many tickets can't be refunded. Read {{the fare rules|farerules}} before you change or cancel.",
  }),
  ThirdPartyCreditCardDisclaimer: note({
    legend: "Someone else's card:",
    text: 'If the cardholder is not traveling, we may ask them to confirm the payment before we issue your tickets.',
  }),
  FeedbackDisclaimer: note({
    legend: 'Your opinion:',
    text: 'Tell us how we did: {{=feedback_zentaroca}}.',
  }),
  AdviceToTravellerCaDisclaimer: note({
    points: [
      'Carry a valid photo ID, and your passport when you leave the country.',
      'See what you can take through {{airport security|catsa}}.',
      'Print or save your itinerary before you travel.',
    ],
  }),
  PassportVisaDisclaimer: note({
    legend: 'Passport and visa:',
    text: 'You need the papers that each country on your way asks for, also where you only change planes. {{See what you need|visa_requirements}}.',
  }),
  AirCarrierDisclaimer: note({
    legend: 'Your airline:',
    text: "The airline that flies you is responsible for your flight. Its own conditions apply on board. Here are {{the airlines' phone numbers|airline_numbers}}.",
  }),
  TicketPolicyDisclaimer: note({
    legend: 'Tickets:',
    text: "Names must match the traveler's ID. Tickets can't be passed on to someone else, and many can't be refunded. See {{the fare rules|farerules}}.",
  }),
  TravelDealsDisclaimer: note({
    legend: 'Deals:',
    text: 'Deals and savings were available when you booked. They may not be there for a new booking.',
  }),
  BaggageFeesAndRulesDisclaimer: note({
    legend: 'Bags:',
    text: 'Airlines charge for bags in different ways. See {{the bag fees|baggage_fees}} and {{what can go in your carry-on|tsa_carryon_rules}}.',
  }),
  SeatsDisclaimer: note({
    legend: 'Seats:',
    text: 'The airline can move you to another seat. Read {{how seats are assigned|seat_assignment}}.',
  }),
  VoluntaryChangesDisclaimer: note({
    legend: 'Changes you make:',
    text: 'You pay the difference in fare and any airline fee. {{Our service fees|post_ticketing_service_fees}} may apply too.',
  }),
  InvoluntaryChangesDisclaimer: note({
    legend: 'Changes by the airline:',
    text: "If your airline changes or cancels a flight, we'll tell you what you can choose from.",
  }),
  TravelProtectionDisclaimer: note({
    legend: 'Travel protection:',
    text: 'If you bought a plan, see {{what it covers|coverage}}.',
  }),
  CancelForAnyReasonDisclaimer: note({
    legend: 'Cancel for any reason:',
    text: 'If you bought this option, you can cancel up to the time that your plan names and get back the part of the fare that it names.',
  }),
  PhotoIdDisclaimer: note({
    legend: 'Photo ID:',
    text: 'Every adult needs a valid photo ID. See {{which IDs are accepted|identification}}.',
  }),
  DomesticFlightsDisclaimer: note({
    legend: 'Domestic flights:',
    text: 'Be there at least 2 hours before departure.',
  }),
  InternationalFlightsDisclaimer: note({
    legend: 'International flights:',
    text: 'Be there at least 3 hours before departure.',
  }),
  TicketCounterNote: note({
    legend: 'Ticket counter:',
    text: 'Counters close before the flight leaves, often by an hour. Your airline can tell you when.',
  }),
  OnlineCheckInDisclaimer: note({
    legend: 'Online check-in:',
    text: 'Most airlines let you {{check in online|airport_check_in}} from 24 hours before departure.',
  }),
  FareChangesDisclaimer: note({
    legend: 'Fares:',
    text: 'A fare is only guaranteed once your tickets are issued.',
  }),
  UpToMinuteFlightDetailsDisclaimer: note({
    legend: 'Latest flight times:',
    text: "Ask your airline for them before you leave. Here are {{the airlines' phone numbers|airline_numbers}}.",
  }),
  FAQDisclaimer: note({ legend: 'Questions:', text: 'Find answers on {{our help pages|faq}}.' }),
  TermsAndConditionDisclaimer: note({
    legend: 'Terms:',
    text: 'Your booking follows {{our terms and conditions|terms_and_conditions}}.',
  }),
  EuropeanTravelDisclaimer: note({
    legend: 'Flights to and from Europe:',
    text: 'You may have a right to help or money when such a flight is delayed or canceled. Ask the airline that flies you.',
  }),
  AgentsAssistDisclaimer: note({
    legend: 'Need a hand?',
    text: 'Our agents are there at any hour. Open the chat from your trip.',
  }),

  HotelBookingTermsConditions: 'Terms of your hotel booking',
  HotelCancellationPolicy: 'Changes and cancellation',
  HotelGeneralDisclaimer: note({
    points: [
      'The guest who checks in must be old enough for the hotel, often 18 or 21.',
      'Wishes such as a quiet room or a certain bed are passed on, but not guaranteed.',
      'Extras such as parking, minibar and local taxes are paid at the hotel.',
    ],
  }),
  HotelCancellationPolicyDisclaimer: note({
    legend: 'Cancellation:',
    text: '{{=hotel_cancel_policy}}',
  }),
  CAHotelCancellationPolicyDisclaimer: note({
    legend: 'Cancellation:',
    text: '{{=hotel_cancel_policy}}',
  }),
  HotelPropertyPoliciesDisclaimer: note({
    legend: 'House rules:',
    text: 'Each hotel has its own rules for pets, smoking, extra beds and late arrivals. Call ahead if you come late.',
  }),
  HotelChangePoliciesDisclaimer: note({
    legend: 'Changes:',
    text: 'To change dates or guests, talk to us first: {{=customer_service_no}}, or {{=outside_us_customer_service_no}} from abroad.',
  }),
  CreditCardMultipleBillingDisclaimer: note({
    legend: 'Your card statement:',
    text: 'The stay may show as more than one charge. Together they make the total of your receipt.',
  }),

  CarBookingTermsConditions: 'Terms of your car rental',
  CarAdditionalChargesDisclaimer: note({
    legend: 'Extra charges:',
    text: 'Child seats, navigation, tolls and extra drivers are paid at the desk.',
  }),
  CarGeneralDisclaimer: note({
    legend: 'Your car:',
    text: 'You book a class of car. The model can differ from the picture.',
  }),
  TaxesAirportFeesDisclaimer: note({
    legend: 'Taxes and airport fees:',
    text: 'They are estimated when you book. The rental company adds up the final amount.',
  }),
  IdentificationLicenseInfoDisclaimer: note({
    legend: "Driver's license:",
    text: 'Every driver shows a license that is valid for the whole rental.',
  }),
  RefuelingPolicyDisclaimer: note({
    legend: 'Fuel:',
    text: 'Bring the car back with as much fuel as it had, or pay for refueling.',
  }),
  AgeRestrictionDisclaimer: note({
    legend: 'Age:',
    text: 'Drivers under 25 may pay more, and some cars are not for them.',
  }),
  AdditionalDriverDisclaimer: note({
    legend: 'More drivers:',
    text: 'Everyone who drives must be named at the desk. There may be a fee.',
  }),
  CrossBorderDisclaimer: note({
    legend: 'Across a border:',
    text: 'Ask the rental company before you take the car to another state or country.',
  }),
  PickupDropoffOutsideHrsDisclaimer: note({
    legend: 'Outside opening hours:',
    text: 'The desk may be closed or charge a fee. Call ahead.',
  }),
  OneWayRentalDisclaimer: note({
    legend: 'One way:',
    text: 'Leaving the car at another place can cost extra.',
  }),
  CarFormOfPaymentDisclaimer: note({
    legend: 'Payment at the desk:',
    text: "You need a credit card in the driver's name for the deposit.",
  }),
  IdentificationLicenseDisclaimer: note({
    legend: 'Papers:',
    text: 'Abroad you may need an international driving permit as well as your license.',
  }),
  CarInsuranceDisclaimer: note({
    legend: 'Insurance:',
    text: 'Check what your own insurance or credit card covers before you buy more at the desk.',
  }),
  DriverAgeOfRenterDisclaimer: note({
    legend: 'Who rents:',
    text: 'The person who books must be old enough to rent a car at the pick-up place.',
  }),
  DriverAgeOfDriverDisclaimer: note({
    legend: 'Who drives:',
    text: 'The youngest and oldest age allowed differ by country and company.',
  }),
  RoadsideAssistanceDisclaimer: note({
    legend: 'Breakdown:',
    text: 'Call the number in the rental papers. Help that you order yourself may not be paid back.',
  }),
  CarRateBasis: note({
    legend: 'Rental days:',
    text: 'A day is 24 hours from pick-up. Bringing the car back late can cost another day.',
  }),
  CustomerSupportDisclaimer: note({
    legend: 'Questions:',
    text: 'Find answers on {{our help pages|faq}}.',
  }),
  TaxesAndSurchargesDisclaimer: note({
    text: 'This amount holds what the state and the rental place ask for:',
    points: ['Sales tax and tourism tax', 'Airport and facility fees', 'Registration and environment fees'],
  }),

  // Below a receipt. The first point is omitted if the traveller sees, or was quoted, another currency.
  ReceiptDisclaimer: note({
    points: [
      'All amounts are in {{=booking_currency}}.',
      'Your card statement may show more than one charge. Together they make {{charged_total}}.',
      'Bags, seats and meals that you buy from the airline are not part of it. See {{bag fees|baggage_fees}}.',
    ],
  }),
  HotelReceiptDisclaimer: note({
    points: [
      'All amounts are in {{=booking_currency}}.',
      'What you pay at the hotel, such as parking or local taxes, is not part of this total.',
    ],
  }),
  CarRentalReceiptDisclaimer: note({
    points: [
      'All amounts are in {{=booking_currency}}.',
      'What you pay at the rental desk is not part of this total.',
    ],
  }),
  PackageReceiptDisclaimer: note({
    points: [
      'All amounts are in {{=booking_currency}}.',
      'This total holds all parts of your package.',
      'What you pay at the hotel or the rental desk is not part of it.',
    ],
  }),
  QuotedCurrencyDisclaimer: quotedCurrencyNote(
    'Amounts are in {{display_currency}}, at the rate of your booking: 1 {{default_currency}} = {{display_currency_ratio}} {{display_currency}}.',
    'You booked in {{display_currency}} and paid {{charged_total}}. The amounts above are converted for you.',
  ),
  RefundDisclaimer: note({
    points: [
      'Your bank may need up to 10 business days to show a refund.',
      'Airline fees and our service fees may be taken off.',
    ],
  }),
};
