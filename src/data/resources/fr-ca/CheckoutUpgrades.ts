import type { GroupTexts } from '../texts';

export const checkoutUpgradeTexts: GroupTexts<'PaymentResources'> = {
  UpgradeYourFlight: 'Surclassez votre vol',
  GoAheadAndUpgrade2: 'Plus de confort et de souplesse pour les mêmes vols.',
  PreviousBrand: 'Option tarifaire précédente',
  NextBrand: 'Option tarifaire suivante',
  CurrentChoice: 'Votre choix actuel',
  UpgradeTo: 'Passer à',
  UpgradedTo: 'Surclassé à',
  EachWay: 'par trajet',
  Select: 'Choisir',
  Selected: 'Choisi',
  Upgrade: 'Surclasser',
  Upgraded: 'Surclassé',
  AvailableForAdditionalFee: 'Offert moyennant des frais',
  UpgradeHeaderText: 'Un tarif qui en offre plus?',
  TermConditionsOfBE: 'La compagnie ne permet aucune modification de ce tarif.',
  UpgradeFlight: 'Surclassez vos vols',
  AAUAMainCabin: 'Surclassement',
  UpgradeFor: 'Surclasser pour',
  UpgradedFor: 'Surclassé pour',
};
