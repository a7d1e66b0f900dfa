import type { Traveler } from '../../store/payment/records';
import { knownDate } from './birthDates';
import type { FareTerms } from './fareTerms';
import { prefixOf } from './formValues';

type SetField = (name: string, value: unknown, validates: boolean) => void;

export function setPaxValue(
  index: number,
  saved: Traveler,
  setField: SetField,
  fare: Pick<FareTerms, 'isPassportRequired' | 'isPassportCountryMandatory'>,
): void {
  const set = (member: string, value: unknown) => setField(`${prefixOf(index)}.${member}`, value, true);
  // Without a text, the field would show its initial value again.
  for (const name of ['FirstName', 'MiddleName', 'LastName'] as const) set(name, saved[name] ?? '');
  const birthDate = knownDate(saved.BirthDate);
  if (birthDate) set('BirthDate', birthDate);
  set('Gender', saved.Gender ? String(saved.Gender) : '0');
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

/** Sets the e-mail address, which only the first traveller has. */
export function setPaxEmailValue(
  index: number,
  saved: Pick<Traveler, 'Email'>,
  setField: SetField,
  otherwise = '',
): void {
  if (index === 0) setField(`${prefixOf(0)}.Email`, saved.Email || otherwise, true);
}
