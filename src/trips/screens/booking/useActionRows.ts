import { useMemo, useRef } from 'react';
import { getTheme } from '../../../kit/theme/theme';
import type { BookingAction } from './actions/ActionCardList';
import { getBookingActions, getFilteredActionItemList } from './actions/bookingActions';
import type { BookingHandlers } from './handlers/bookingHandlers';
import type { BookingPage } from './page/useBookingPage';

const wordsOf = ({ id, title, dropDownActionList }: BookingAction) =>
  JSON.stringify([id, title, dropDownActionList?.map((row) => row.title), getTheme().Colors.Primary]);

/**
 * Rows with the same texts stay the same objects, and so does the list, because their handlers read the current state
 * of the page anyway.
 */
export function useActionRows(page: BookingPage, does: BookingHandlers): BookingAction[] {
  const rows = getFilteredActionItemList(page, getBookingActions(page, does));
  const known = useRef(new Map<string, BookingAction>()).current;
  const words = rows.map(wordsOf);
  for (const [index, said] of words.entries()) if (!known.has(said)) known.set(said, rows[index]!);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a row is known by its words
  return useMemo(() => words.map((said) => known.get(said)!), [words.join()]);
}
