import { nearestMidnight } from '../../common/dates';

type Dated = { segments: { date?: number | null | '' }[] };

/** The form with its days as midnights here: it may have been filled in another time zone. */
export function withLocalDays<Form extends Dated>(form: Form): Form {
  const isLocal = form.segments.every(({ date }) => !date || date === nearestMidnight(date));
  if (isLocal) return form;
  const segments = form.segments.map((segment) =>
    segment.date ? { ...segment, date: nearestMidnight(segment.date) } : segment,
  );
  return { ...form, segments };
}
