import { toLocalMidnight } from '../../common/time/dates';

type Day = number | null | '' | undefined;
type Dated = { segments?: { date?: Day }[]; selectedDates?: Day[] };

const isLocalMidnight = (day: Day) => !day || day === toLocalMidnight(day);

/** Moves the form's dates to midnight in the local time zone, as the form may come from another one. */
export function withLocalDays<Form extends Dated>(form: Form): Form {
  const { segments, selectedDates } = form;
  if ([...(segments ?? []).map(({ date }) => date), ...(selectedDates ?? [])].every(isLocalMidnight))
    return form;
  return {
    ...form,
    ...(segments && {
      segments: segments.map((segment) =>
        segment.date ? { ...segment, date: toLocalMidnight(segment.date) } : segment,
      ),
    }),
    ...(selectedDates && { selectedDates: selectedDates.map((day) => day && toLocalMidnight(day)) }),
  };
}
