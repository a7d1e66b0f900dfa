import type { GroupTexts } from '../texts';

export const HomeResources: GroupTexts<'HomeResources'> = {
  Close: 'Cerrar',
  OK: 'Aceptar',
};
