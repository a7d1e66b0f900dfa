import { midnightHere } from '../../common/dates';

type Day = number | null | '' | undefined;
type Dated = { segments?: { date?: Day }[]; selectedDates?: Day[] };

const isHere = (day: Day) => !day || day === midnightHere(day);

/** The form with its days as midnights here: it may have been filled in another time zone. */
export function withLocalDays<Form extends Dated>(form: Form): Form {
  const { segments, selectedDates } = form;
  if ([...(segments ?? []).map(({ date }) => date), ...(selectedDates ?? [])].every(isHere)) return form;
  return {
    ...form,
    ...(segments && {
      segments: segments.map((segment) =>
        segment.date ? { ...segment, date: midnightHere(segment.date) } : segment,
      ),
    }),
    ...(selectedDates && { selectedDates: selectedDates.map((day) => day && midnightHere(day)) }),
  };
}
