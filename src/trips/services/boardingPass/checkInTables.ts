import { named } from '../../../common/records/named';
import { Id } from '../../shell/elementIds';

export const BoardingPassFormat = { WALLET: 'wallet', MOBILE: 'mobile', PDF: 'pdf' } as const;

export const BoardingPassPageType = named('FRONT', 'PASSPORT_FORM', 'PURCHASE', 'LISTING', 'DETAILS');
export type BoardingPassPageType = keyof typeof BoardingPassPageType;

export const TravelDocumentType = { PASSPORT: 'passport', NATIONAL_ID: 'nationalId' } as const;

/** Maps each input of the passport form to the field that the partner requires. */
export const BoardingPassIdRequiredFieldMapping: Readonly<Record<string, string>> = {
  [Id.PASSPORT_NUMBER_INPUT]: 'passport_number',
  [Id.PASSPORT_ISSUE_COUNTRY_INPUT]: 'passport_issuingCountry',
  [Id.PASSPORT_ISSUE_DATE_INPUT]: 'passport_issued',
  [Id.PASSPORT_EXPIRY_DATE_INPUT]: 'passport_expires',
  [Id.PAX_CITIZEN_COUNTRY_INPUT]: 'pax_citizen_country',
};
