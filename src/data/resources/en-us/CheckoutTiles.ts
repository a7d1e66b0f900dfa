/** Texts of the extras that can be added during checkout. Some are parts of one sentence. */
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
  /** Only the part from the first "(" on is shown, after the link above. */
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
  TravelProtectionPage: 'Travel Protection',
  TravelProtectionDetails: 'Travel Protection Details',
  ViewPlanSummary: 'View Plan Summary',
};

const bagTexts = {
  SaveMoney: 'Buy your bags now: at the airport they often cost more.',
  ReturnFlightBaggage: 'Bags I add from now on are also for my return flight',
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
  BagServiceFee: 'Our %s service fee will apply  ',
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
  TravelAssistSwitch: 'Travel assist toggle',
  InfoNamed: 'info: %s',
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
  FlexibleTicketSwitch: 'Flexible ticket toggle',
  FlexibleBundleSwitch: 'Bundle flexible ticket toggle',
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
  SupportOptions: 'Support package options',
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
  PellmoraIntro:
    "Protect your trip against the unexpected. We'll help you cover disruptions to your connecting flight.",
  PellmoraSeeTerms: 'View Terms and Conditions for eligibility and details.',
  NewFlightTitle: 'A new flight free of charge in case of disruption to your connection',
  NewFlightText:
    'If you miss your connection due to delays or cancellations,  expert agents will book you onto the next available flight to your destination',
  CostsCoveredTitle: 'Additional travel costs covered',
  CostsCoveredText:
    'Additional transport, food and beverage costs will be covered, if needed, during a disruption to your connection',
  SameSeatTitle: 'Same seat and fare class',
  SameSeatText: 'Your fare class and seats will be matched from your original booking if possible',
  NightCoveredTitle: 'Overnight accommodation covered',
  NightCoveredText: "Next flight not until the morning? We'll cover the cost of your overnight accommodation",
  AddPellmora: 'Add Pellmora',
  TermsPage: 'Terms and Conditions',
};

export const checkoutTileTexts = {
  ...protectionTexts,
  ...bagTexts,
  ...assistanceTexts,
  ...flexibleTicketTexts,
  ...supportTexts,
  ...cancelAnytimeTexts,
};
