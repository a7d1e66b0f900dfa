import type { GroupTexts } from '../texts';

export const checkoutUpgradeTexts: GroupTexts<'PaymentResources'> = {
  UpgradeYourFlight: 'Mejora tu vuelo',
  GoAheadAndUpgrade2: 'Más comodidad y flexibilidad en los mismos vuelos.',
  PreviousBrand: 'Opción de tarifa anterior',
  NextBrand: 'Opción de tarifa siguiente',
  CurrentChoice: 'Tu elección actual',
  UpgradeTo: 'Mejorar a',
  UpgradedTo: 'Mejorado a',
  EachWay: 'por trayecto',
  Select: 'Elegir',
  Selected: 'Elegido',
  Upgrade: 'Mejorar',
  Upgraded: 'Mejorado',
  AvailableForAdditionalFee: 'Disponible con un cargo adicional',
  UpgradeHeaderText: '¿Quieres más con tu tarifa?',
  TermConditionsOfBE: 'La aerolínea no permite cambios en esta tarifa.',
  UpgradeFlight: 'Mejora tus vuelos',
  AAUAMainCabin: 'Mejora',
  UpgradeFor: 'Mejorar por',
  UpgradedFor: 'Mejorado por',
};
