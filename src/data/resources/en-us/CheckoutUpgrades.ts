/** The brands of a fare on the checkout. Some texts are parts of one sentence. */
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

  // the question when the page opens
  UpgradeHeaderText: 'Would you like more with your fare?',
  TermConditionsOfBE: 'The airline does not allow changes to this fare.',

  // fares put together from single tickets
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
