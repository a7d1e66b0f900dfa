import { numberOptions, type Option } from './option';

const hours = Array.from({ length: 24 }, (_, hour) => {
  const clock = String(hour % 12 || 12).padStart(2, '0');
  const half = hour < 12 ? 'A' : 'P';
  return { hour, value: `${clock}00${half}`, text: `${clock}:00 ${half}M` };
});

/** Every full hour from midnight, as in "0100P" shown as "01:00 PM". */
export const TIME_VALUES: readonly Option<string>[] = hours.map(({ value, text }) => ({ value, text }));

/** The services expect the first value as a string and the others as numbers. */
export const options1to17: readonly Option<number | string>[] = [
  { value: '1', text: '1' },
  ...numberOptions(2, 17),
];

/** Every full hour, numbered from 1 (midnight) to 24. */
export const FLYING_TIMES: Readonly<Record<number, { DISPLAY_VALUE: string; VALUE: string }>> =
  Object.fromEntries(
    hours.map(({ hour, text }) => [
      hour + 1,
      { DISPLAY_VALUE: text, VALUE: `${String(hour).padStart(2, '0')}00` },
    ]),
  );
