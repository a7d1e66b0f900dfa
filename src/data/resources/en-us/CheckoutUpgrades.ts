/** Texts for choosing a fare brand during checkout. Some are parts of one sentence. */
export const checkoutUpgradeTexts = {
  UpgradeYourFlight: 'Upgrade your flight',
  GoAheadAndUpgrade2: 'More comfort and flexibility for the same flights.',
  PreviousBrand: 'Previous fare option',
  NextBrand: 'Next fare option',
  CurrentChoice: 'Your current choice',
  UpgradeTo: 'Upgrade to',
  UpgradedTo: 'Upgraded to',
  EachWay: 'each way',
  Select: 'Select',
  Selected: 'Selected',
  Upgrade: 'Upgrade',
  Upgraded: 'Upgraded',
  AvailableForAdditionalFee: 'Available for an additional fee',

  // question shown when the page opens
  UpgradeHeaderText: 'Would you like more with your fare?',
  TermConditionsOfBE: 'The airline does not allow changes to this fare.',

  // fares that combine separate tickets
  UpgradeFlight: 'Upgrade your flights',
  AAUAMainCabin: 'Upgrade',
  UpgradeFor: 'Upgrade for',
  UpgradedFor: 'Upgraded for',
  ChosenSign: 'select',
  DepartureFlight: 'Departure Flight',
  ReturningFlight: 'Return Flight',
  ProceedWith: 'Proceed with %s',
  AddCarToTrip: 'Add a car to your trip',
  SeeCarDetails: 'See Details',
};
