import { useLayoutEffect } from 'react';
import { animateLayout } from '../../../kit/animateLayout';
import { dispatchTrips } from '../../domain/state/tripsState';
import { updateBoardingPassPage } from '../../services/boardingPass/boardingPassActions';
import {
  getBoardingPassPageIdSelector,
  getBoardingPassPageSelector,
} from '../../services/boardingPass/boardingPassSelectors';
import { useTripsSelector } from '../../shell/store/hooks';
import type { PassLog } from './passLog';
import type { BoardingPassPage } from './passPages';

type Given = {
  pages: readonly BoardingPassPage[];
  guid: string;
  passportFormShown: boolean;
  /** Check-in for this booking is being paid for, or may have been paid. The first page then says what to do. */
  isPaidFor: boolean;
  log: PassLog;
};

/**
 * Returns the current page and the functions to change it. The page is kept in the store, because the back arrow of the
 * sheet changes it, too.
 */
export function useCheckInPages({ pages, guid, passportFormShown, isPaidFor, log }: Given) {
  const page = useTripsSelector(getBoardingPassPageSelector) ?? 0;
  const pageId = useTripsSelector(getBoardingPassPageIdSelector);
  /** Logs an event. In the first version of the tab, the attributes do not contain the guid. */
  const tell = (name: Parameters<PassLog>[0], values: Record<string, unknown>) =>
    log(name, { ...values, guid, passportFormShown }, [
      { ...values, guid, passportFormShown },
      { ...values, passportFormShown },
    ]);

  const setPage = (next: number, id?: string) => {
    tell('BOARDING_PASS_SET_PAGE_TRIGGER', { page: next, pageId: id });
    dispatchTrips(updateBoardingPassPage(next, id));
  };
  const nextPage = () => {
    const newPage = Math.min(page + 1, pages.length - 1);
    tell('BOARDING_PASS_NEXT_PAGE_TRIGGER', { newPage, boardingPassPageId: pageId });
    setPage(newPage, pages[newPage]?.id);
    animateLayout();
  };
  const setPageWithId = (id: string) => {
    const index = pages.findIndex((one) => one.id === id);
    if (index >= 0) setPage(index, id);
  };

  // If passports are required, a sheet that was left on the payment page reopens at the first passport, because all
  // passports are checked together on the way to the payment page. While check-in is being paid for, the sheet
  // reopens at the first page instead, wherever it was left.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only when the sheet opens
  useLayoutEffect(() => {
    const firstFormIndex = pages.findIndex(({ type }) => type === 'PASSPORT_FORM');
    if (isPaidFor && firstFormIndex > 0) setPage(0, pages[0]?.id);
    else if (pages[page]?.type === 'PURCHASE' && firstFormIndex > 0)
      setPage(firstFormIndex, pages[firstFormIndex]?.id);
  }, []);
  const isBeyond = page >= pages.length;
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only when there are fewer pages than before
  useLayoutEffect(() => {
    if (isBeyond) setPage(0, pages[0]?.id);
  }, [isBeyond]);

  return { page, pageId, current: pages[page], tell, setPageWithId, nextPage };
}
