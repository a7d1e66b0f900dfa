import dayjs from 'dayjs';
import once from 'lodash/once';
import { readDate } from '../../../common/time/dates';
import type { BoardingPassAvailability } from '../records/boardingPassAnswers';
import { getBoardingPassPaxDetails } from './availability';

export const BoardingPassFieldType = { string: 'string', Date: 'Date' } as const;

/**
 * Labels of the passport fields. The fields that an airline requires are matched to the form by label, so the labels
 * are read only once and stay the same after a change of language.
 */
export const BoardingPassField = once(() => {
  const texts = globalThis.iLn.SelfServeResources;
  return {
    // Without these defaults, a field whose text is missing would count as required.
    passport_number: texts.PassportNumber || 'passport_number',
    passport_issuingCountry: texts.PassportIssuingCountry || 'passport_issuingCountry',
    passport_issued: texts.PassportIssued || 'passport_issued',
    passport_expires: texts.PassportExpires || 'passport_expires',
    pax_citizen_country: texts.PassportCitizenCountry || 'pax_citizen_country',
  };
});

export type RequiredField = { type: 'string' | 'Date'; field?: string };

/**
 * Returns the fields that the passport form must ask a passenger for, identified by their labels. An entry without a
 * field becomes undefined.
 */
export function getBoardingPassPaxRequiredFields(
  availability: BoardingPassAvailability | null | undefined,
  paxOrder = 0,
): (RequiredField | undefined)[] {
  const labels: Readonly<Record<string, string>> = BoardingPassField();
  return (getBoardingPassPaxDetails(availability, paxOrder)?.Required ?? []).map((entry) => {
    if (entry.string) return { type: 'string', field: labels[entry.string] };
    return entry.Date ? { type: 'Date', field: labels[entry.Date] } : undefined;
  });
}

export function convertToPassportDate(date?: Date | string | null): string {
  const day = dayjs(date ?? '');
  return day.isValid() ? day.format('MM/DD/YYYY') : '';
}

/** Parses a date in the form "MM/DD/YYYY". Months count from 0. For any other text, all values are NaN. */
export function getDateFromPassport(text = ''): { date: number; month: number; year: number } {
  const day = readDate(/^\d{2}\/\d{2}\/\d{4}$/.test(text) ? text : '');
  return { date: day.getDate(), month: day.getMonth(), year: day.getFullYear() };
}
