import dayjs from 'dayjs';
import once from 'lodash/once';
import { readDate } from '../../../common/dates';
import type { BoardingPassAvailability } from '../records/boardingPassAnswers';
import { getBoardingPassPaxDetails } from './availability';

export const BoardingPassFieldType = { string: 'string', Date: 'Date' } as const;

/**
 * The labels of the passport's fields. The form and what the airline requires are matched by them, so they stay as they
 * were at first, whatever language the texts change to.
 */
export const BoardingPassField = once(() => {
  const texts = globalThis.iLn.SelfServeResources;
  return {
    // Were a text missing, fields that nobody asks for would count as asked.
    passport_number: texts.PassportNumber || 'passport_number',
    passport_issuingCountry: texts.PassportIssuingCountry || 'passport_issuingCountry',
    passport_issued: texts.PassportIssued || 'passport_issued',
    passport_expires: texts.PassportExpires || 'passport_expires',
    pax_citizen_country: texts.PassportCitizenCountry || 'pax_citizen_country',
  };
});

export type RequiredField = { type: 'string' | 'Date'; field?: string };

/**
 * What the passport form must ask a passenger, by the labels that its fields bear. An entry that names no field leaves
 * an empty place.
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

/** As the check-in service takes it: "MM/DD/YYYY". */
export function convertToPassportDate(date?: Date | string | null): string {
  const day = dayjs(date ?? '');
  return day.isValid() ? day.format('MM/DD/YYYY') : '';
}

/** The month counts from 0. A text that is no such date gives no numbers. */
export function getDateFromPassport(text = ''): { date: number; month: number; year: number } {
  const day = readDate(/^\d{2}\/\d{2}\/\d{4}$/.test(text) ? text : '');
  return { date: day.getDate(), month: day.getMonth(), year: day.getFullYear() };
}
