import type { GroupTexts } from '../texts';

export const checkoutUpgradeTexts: GroupTexts<'PaymentResources'> = {
  UpgradeYourFlight: 'Mejore su vuelo',
  GoAheadAndUpgrade2: 'Más comodidad y flexibilidad en los mismos vuelos.',
  PreviousBrand: 'Opción de tarifa anterior',
  NextBrand: 'Opción de tarifa siguiente',
  CurrentChoice: 'Su elección actual',
  UpgradeTo: 'Mejorar a',
  UpgradedTo: 'Mejorado a',
  EachWay: 'por trayecto',
  Select: 'Elegir',
  Selected: 'Elegido',
  Upgrade: 'Mejorar',
  Upgraded: 'Mejorado',
  AvailableForAdditionalFee: 'Disponible con un cargo adicional',
  UpgradeHeaderText: '¿Quiere más con su tarifa?',
  TermConditionsOfBE: 'La aerolínea no permite cambios en esta tarifa.',
  UpgradeFlight: 'Mejore sus vuelos',
  AAUAMainCabin: 'Mejorado',
  UpgradeFor: 'Mejorar por',
  UpgradedFor: 'Mejorado por',
};
