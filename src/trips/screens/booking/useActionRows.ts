import { useMemo } from 'react';
import type { BookingAction } from './actions/ActionCardList';
import { getBookingActions, getFilteredActionItemList } from './actions/bookingActions';
import type { BookingHandlers } from './handlers/bookingHandlers';
import type { BookingPage } from './page/useBookingPage';

/** What can be done with the booking. The same list as long as it says the same: what a press does is found out then. */
export function useActionRows(page: BookingPage, does: BookingHandlers): BookingAction[] {
  const rows = getFilteredActionItemList(page, getBookingActions(page, does));
  const said = JSON.stringify(
    rows.map(({ id, title, dropDownActionList }) => [id, title, dropDownActionList?.map((row) => row.title)]),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  return useMemo(() => rows, [said]);
}
