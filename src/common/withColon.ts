import { languageNow } from './language';

/** A label before its value. French sets a blank before the colon, at which no line may break. */
export const withColon = (label: string): string => `${label}${languageNow() === 'fr' ? '\u00a0' : ''}:`;
