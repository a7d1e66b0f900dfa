import type { Traveler } from '../../store/payment/records';
import { knownDate } from './birthDates';
import type { FareTerms } from './fareTerms';

/** What a saved traveller fills into one section of the form, by the member of each field. */
export function savedValues(
  index: number,
  saved: Traveler,
  fare: Pick<FareTerms, 'isPassportRequired' | 'isPassportCountryMandatory'>,
): [member: string, value: unknown][] {
  const passport = saved.PassportDetails;
  const passportFields = fare.isPassportRequired
    ? (['Number', 'IssueDate', 'ExpiryDate', 'IssueCountry'] as const)
    : (['IssueCountry'] as const);
  const asksPassport = fare.isPassportRequired || fare.isPassportCountryMandatory;
  const birthDate = knownDate(saved.BirthDate);
  return [
    ['FirstName', saved.FirstName],
    ['MiddleName', saved.MiddleName],
    ['LastName', saved.LastName],
    ...(birthDate ? [['BirthDate', birthDate] as [string, unknown]] : []),
    ['Gender', saved.Gender ? String(saved.Gender) : '0'],
    // The contact's address stays where none was saved.
    ...(index === 0 && saved.Email ? [['Email', saved.Email] as [string, unknown]] : []),
    ...(asksPassport
      ? passportFields.map((field): [string, unknown] => [
          `PassportDetails.${field}`,
          passport?.[field] ?? '',
        ])
      : []),
    ...(saved.MembershipId ? [['MembershipId', saved.MembershipId] as [string, unknown]] : []),
  ];
}
