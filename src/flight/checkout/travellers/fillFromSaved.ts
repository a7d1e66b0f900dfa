import type { Traveler } from '../../store/payment/records';
import { knownDate } from './birthDates';
import type { FareTerms } from './fareTerms';
import { prefixOf } from './formValues';

type SetField = (name: string, value: unknown, validates: boolean) => void;

/** Fills one section of the form from a saved traveller. */
export function setPaxValue(
  index: number,
  saved: Traveler,
  setField: SetField,
  fare: Pick<FareTerms, 'isPassportRequired' | 'isPassportCountryMandatory'>,
): void {
  const set = (member: string, value: unknown) => setField(`${prefixOf(index)}.${member}`, value, true);
  // Without a text a box would show once more what it held at first.
  for (const name of ['FirstName', 'MiddleName', 'LastName'] as const) set(name, saved[name] ?? '');
  const birthDate = knownDate(saved.BirthDate);
  if (birthDate) set('BirthDate', birthDate);
  set('Gender', saved.Gender ? String(saved.Gender) : '0');
  // The contact's address stays where none was saved.
  if (saved.Email) setPaxEmailValue(index, saved, setField);
  const { isPassportRequired, isPassportCountryMandatory } = fare;
  const setPassport = (field: keyof NonNullable<Traveler['PassportDetails']>) =>
    set(`PassportDetails.${field}`, saved.PassportDetails?.[field] ?? '');
  if (isPassportRequired) {
    setPassport('Number');
    setPassport('IssueDate');
    setPassport('ExpiryDate');
  }
  if (isPassportRequired || isPassportCountryMandatory) setPassport('IssueCountry');
  if (saved.MembershipId) set('MembershipId', saved.MembershipId);
}

/** Only the first traveller has an e-mail address. */
export function setPaxEmailValue(
  index: number,
  saved: Pick<Traveler, 'Email'>,
  setField: SetField,
  otherwise = '',
): void {
  if (index === 0) setField(`${prefixOf(0)}.Email`, saved.Email || otherwise, true);
}
