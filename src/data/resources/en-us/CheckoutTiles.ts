/** What can be added to a flight in the checkout. Some texts are parts of one sentence. */
const protectionTexts = {
  ReasonsOftravelprotection: 'Protect your trip against the unexpected',
  TripCancellation: 'Trip cancellation',
  TripDelay: 'Trip delay',
  TripInterruption: 'Trip interruption',
  BaggageDelay: 'Baggage delay',
  EmergencyAssistance: 'Emergency assistance',
  AccidentalDeath: 'Accidental death',
  InclementWeather: 'Bad weather',
  MechanicalIssues: 'Mechanical issues',
  AirlineBankruptcy: 'Airline bankruptcy',
  VacationInsuranceDisclaimer: 'See what the plan covers',
  /** What follows the first parenthesis stands behind the link above. */
  NonInsuranceServicesKQ: 'The plan (it also holds services that are not insurance)',
  TPNotAvailableKQ: 'This plan is not available to residents of Hawaii and New York.',
  Yes: 'Yes',
  YesTP: 'add travel protection to my trip',
  GovtHealthInsurance: 'Your provincial health plan may not pay for care outside your province.',
  TravelGuard: 'Before you buy, please read the insurer’s',
  TravelGuardLink: 'notice about COVID-19',
  InsuranceCAInfantNotice:
    'Infants and children are covered as long as they travel with an adult on the same plan.',

  TPMsg1: 'helps when your plans change or something goes wrong on the way.',
  TPMsg2:
    'You get back what you paid if you have to cancel your trip or end it early for a covered reason, such as an illness, an accident or bad weather.',
  TPMsg3: 'If your trip or your bags are delayed, the plan pays for what you need in the meantime.',
  TPMsg5: 'Help is a phone call away, day and night, wherever you are.',
  TPMsg6: 'For all benefits, limits and exclusions, see the',
  TPMsg7: 'plan documents',
  TPMsg10: 'plan documents',
  TPMsg8: 'before you buy.',
  EmailTripmateAssistant: 'To ask about the fees for assistance, write to',
  TPMsg11: ' Your plan is looked after by ',
  TPMsg12: 'It is not part of your ticket.',
  TripProtectionMadeAvailable: 'We offer this plan together with a licensed insurer.',
  ForNYNotice: 'Residents of New York cannot buy this plan.',
  QuestionsRegardingInsurance: 'Do you have questions about the insurance? The plan’s own team answers them.',
};

const bagTexts = {
  SaveMoney: 'Buy your bags now: at the airport they often cost more.',
  ReturnFlightBaggage: 'Add the same bags to my return flight',
  BaggageDeparture: 'Departure',
  BaggageReturn: 'Return',
  BagSelectionMsg: 'You can add bags for this flight at the airline’s check-in.',
  BaggageFeeLink: 'Baggage fees',
  Checkedbag: 'Checked bag',
  IncludesPriorityZone: 'With priority boarding',
  IncludedFree: 'Included',
  Plus: '+',
  AddBag: 'Add a bag',
  RemoveBag: 'Remove the bag',
  InclTaxes: 'incl. taxes',
};

const assistanceTexts = {
  TravelAssistClassicSubText: 'Somebody to call for help, from the day you book until you are back home.',
  TACEmergencyMedicalAssistance: 'Emergency medical assistance',
  TACVisaAndPassportAssistance: 'Help with visas and passports',
  TACPersonalAssistanceServiceNew: 'Personal assistance on the way',
  TravelSavingCoupon: 'A coupon for your next trip',
  TACEmergencyMedicalAssistanceDetails:
    '* We find doctors and arrange transport. What they charge is not included.',
  LearnMore: 'Learn more',
};

const flexibleTicketTexts = {
  ChangePlans: 'Plans can change. With a flexible ticket you pay',
  NoAgencyFees: 'none of our fees',
  With24Hours: 'if you tell us at least 24 hours before departure.',
  FreeRebooking: 'Free rebooking',
  FreeChanges: 'Free changes',
  FreeCancellation: 'Free cancellation',
  FlexibleTicketInfo: 'The airline may still charge a difference in fare, or a fee of its own.',
  OndrevoMsg: 'Ondrevo watches your flights and tells you of every change.',
};

const supportTexts = {
  SupportPack: 'Support',
  LevelSupport: 'Choose how fast we help',
  Standard: 'Standard',
  Prem: 'Premium',
  Plati: 'Platinum',
  CancellationFee: 'Cancellation fee',
  CancellationFeeDisclaimer:
    'What we charge when you cancel. With Premium and Platinum we waive it; the airline’s own fees remain.',
  Upto: 'Up to',
  per_ticket: 'per ticket',
  Waived: 'Waived',
  ResponseTime: 'Response time',
  ResponseTimeDisclaimer: 'How soon you talk to one of our agents when you call or write.',
  Fast: 'Fast',
  Fastest: 'Fastest',
  ReschedulingHelp: 'Help with changes',
  ReschedulingHelpDisclaimer:
    'If the airline changes your flight, we look for another one. Premium and Platinum come first, and pay no fee.',
  ReschedulingHelpDisclaimerLite:
    'If the airline changes your flight, we look for another one. Premium and Platinum come first.',
  Priority: 'Priority',
  HighestPriority: 'Highest priority',
};

const cancelAnytimeTexts = {
  MirrellTitle: 'Cancel your flight for any reason and get money back',
  MirrellTitleMultiFlight: 'Cancel your flights for any reason and get money back',
  MirrellList2: 'You get back 80%',
  MirrellList2b: 'of your ticket price',
  MirrellList3: 'No papers and no reasons needed',
  MirrellLogin: 'To cancel, open your trip in this app up to 24 hours before departure.',
  MirrellList1: 'The refund goes to the card that you pay with.',
  TermsAndConditions: 'Terms and conditions',
};

export const checkoutTileTexts = {
  ...protectionTexts,
  ...bagTexts,
  ...assistanceTexts,
  ...flexibleTicketTexts,
  ...supportTexts,
  ...cancelAnytimeTexts,
};
