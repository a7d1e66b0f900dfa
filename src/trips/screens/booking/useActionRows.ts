import { useMemo, useRef } from 'react';
import { getTheme } from '../../../kit/theme/theme';
import type { BookingAction } from './actions/ActionCardList';
import { getBookingActions, getFilteredActionItemList } from './actions/bookingActions';
import type { BookingHandlers } from './handlers/bookingHandlers';
import type { BookingPage } from './page/useBookingPage';

const textKeyOf = ({ id, title, dropDownActionList }: BookingAction) =>
  JSON.stringify([id, title, dropDownActionList?.map((row) => row.title), getTheme().Colors.Primary]);

/**
 * Rows with the same texts stay the same objects, and so does the list, because their handlers read the current state
 * of the page anyway.
 */
export function useActionRows(page: BookingPage, handlers: BookingHandlers): BookingAction[] {
  const rows = getFilteredActionItemList(page, getBookingActions(page, handlers));
  const knownRows = useRef(new Map<string, BookingAction>()).current;
  const textKeys = rows.map(textKeyOf);
  for (const [index, textKey] of textKeys.entries())
    if (!knownRows.has(textKey)) knownRows.set(textKey, rows[index]!);
  // biome-ignore lint/correctness/useExhaustiveDependencies: rows are identified by their texts
  return useMemo(() => textKeys.map((textKey) => knownRows.get(textKey)!), [textKeys.join()]);
}
