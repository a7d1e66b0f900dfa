import { useEffect } from 'react';
import { addDays } from '../../common/time/dates';
import { useToday } from '../../search/calendar/useToday';
import { datesOf } from '../../search/form/legs';
import { withLocalDays } from '../../search/form/localDays';
import type { FormOperations } from './useSearchForm';

/** Updates the dates of a form that stays open overnight: a trip that would have begun yesterday begins today. */
export function useUpdatePastDates(
  { read, update }: Pick<FormOperations, 'read' | 'update'>,
  fewestNights: 0 | 1,
): void {
  const today = useToday();
  useEffect(() => {
    const [first, second, ...rest] = withLocalDays(read()).segments;
    if (!first?.date || first.date >= today) return;
    const earliest = addDays(today, fewestNights);
    const end = second?.date && { date: Math.max(second.date, earliest) };
    const segments = [{ ...first, date: today }, { ...second!, ...end }, ...rest];
    update({ segments, selectedDates: datesOf(segments) });
  }, [today, read, update, fewestNights]);
}
