import { languageNow } from './language';

/** French has a non-breaking space before the colon. */
export const withColon = (label: string): string => `${label}${languageNow() === 'fr' ? '\u00a0' : ''}:`;
