import { useEffect, useRef } from 'react';
import { useIsSnapshot } from '../../../../common/ui/snapshotPage';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectUserActivity } from '../../../store/userActivity';
import { updateBookCount } from '../../../store/userActivityActions';

/** Calls `submit` of the selected payment method's form once for each press of the book button. */
export function useBookTrigger(submit: () => void): void {
  const dispatch = useAppDispatch();
  const isSnapshot = useIsSnapshot();
  const bookCount = useAppSelector((state) => selectUserActivity(state).bookCount);
  const latest = useRef(submit);
  useEffect(() => {
    latest.current = submit;
  });
  useEffect(() => {
    if (!bookCount || isSnapshot) return;
    dispatch(updateBookCount(0));
    latest.current();
  }, [bookCount, isSnapshot, dispatch]);
}
