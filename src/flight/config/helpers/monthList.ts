import { monthNames } from '../../../common/time/dates';

/** Returns the options of a month picker. The first one stands for no month. */
export function getMonthList(): { value: string; text: string }[] {
  const texts = globalThis.iLn?.WidgetResources;
  return [
    { value: '0', text: texts?.Month || 'Month' },
    ...monthNames(texts).map((text, at) => ({ value: String(at + 1).padStart(2, '0'), text })),
  ];
}
