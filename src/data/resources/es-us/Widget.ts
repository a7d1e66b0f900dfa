import type { GroupTexts } from '../texts';

export const Widget: GroupTexts<'Widget'> = {
  Coach: 'Económica',
  PremiumEconomy: 'Económica prémium',
  Business: 'Ejecutiva',
  First: 'Primera',
  PopularDestination: 'Destinos populares',
  FeeChargedForUnaccompaniedMinorV2:
    'Las aerolíneas cobran un cargo por los niños que viajan solos. Puedes pagarlo en el sitio web de la aerolínea o en el aeropuerto antes de salir.',
  FeeForMinorsCallUs:
    'El cargo se paga antes de la salida, en el sitio web de la aerolínea o en el aeropuerto. Llámanos al %s',
};
