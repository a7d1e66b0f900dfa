import type { GroupTexts } from '../texts';

export const HomeResources: GroupTexts<'HomeResources'> = {
  Close: 'Fermer',
  OK: 'OK',
};
