/*
 * Lets the browser's own date or time field make the choice. The given date is turned into the
 * field's text, and typed text is merged back into a copy of that date, with local time used in
 * both directions.
 */
import type { CSSProperties } from 'react';
import type { DateWheelProps } from './DateWheel';

export const pickerHasWindow = false;

const two = (value: number) => String(value).padStart(2, '0');
/**
 * Date fields expect `2025-03-09`, with zeros and months from 1, while `getMonth()` counts from 0.
 * `toISOString()` would give the day in UTC, which can differ from the local one.
 */
const dayText = (date: Date) =>
  `${String(date.getFullYear()).padStart(4, '0')}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
const timeText = (date: Date) => `${two(date.getHours())}:${two(date.getMinutes())}`;

/** Returns `date` with the typed date or time. The other part stays unchanged. */
function withText(date: Date, mode: DateWheelProps['mode'], text: string): Date {
  // `2025-03-09` gives 2025, 3 and 9; `14:30` gives 14 and 30.
  const [first = 0, second = 0, third = 0] = text.split(/[-:]/).map(Number);
  const next = new Date(date);
  // Seconds are cleared, as the field shows none. For a date, all three parts are set in one call:
  // setting the month alone on the 31st could roll over into the next month.
  if (mode === 'time') next.setHours(first, second, 0, 0);
  else next.setFullYear(first, second - 1, third);
  return next;
}

const look: CSSProperties = {
  font: '18px Roboto, Helvetica, Arial, sans-serif',
  colorScheme: 'light',
  padding: '10px 12px',
  minHeight: 44,
  boxSizing: 'border-box',
  width: '100%',
  border: '1px solid #767b8e',
  borderRadius: 8,
};

/**
 * The field keeps its own text after the first render, so a new `value` does not overwrite a
 * half-typed entry. Empty or invalid text is reported as undefined.
 */
export const DateWheel = ({ mode, value, minimumDate, onChange, label }: DateWheelProps) => (
  <input
    type={mode}
    defaultValue={mode === 'time' ? timeText(value) : dayText(value)}
    min={minimumDate && mode === 'date' ? dayText(minimumDate) : undefined}
    onChange={({ target }) =>
      onChange(target.value && target.validity.valid ? withText(value, mode, target.value) : undefined)
    }
    aria-label={label}
    data-testid="date-wheel"
    style={look}
  />
);
