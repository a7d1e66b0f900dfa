import { MONTHS } from '../time/dates';
import { numberOptions, type Option } from './option';

const months = MONTHS.map((name, index) => ({ name, number: String(index + 1).padStart(2, '0') }));

export const MONTH_OPTIONS: readonly Option<number>[] = [
  { value: 0, text: 'Month' },
  ...months.map(({ name, number }) => ({ value: Number(number), text: `${number} - ${name.slice(0, 3)}` })),
];

export const MONTH_OPTIONS1: readonly Option<string>[] = [
  { value: '', text: 'Month' },
  ...months.map(({ name, number }) => ({ value: number, text: name })),
];

export const YEAR_OPTIONS: readonly Option<number>[] = [
  { value: 0, text: 'Year' },
  ...numberOptions(2018, 2037),
];
