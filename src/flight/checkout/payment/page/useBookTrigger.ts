import { useEffect, useRef } from 'react';
import { useIsStill } from '../../../../common/ui/stillPage';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectUserActivity } from '../../../store/userActivity';
import { updateBookCount } from '../../../store/userActivityActions';

/** Sends the form of the chosen method when the book button is pressed: once for each press. */
export function useBookTrigger(submit: () => void): void {
  const dispatch = useAppDispatch();
  const isStill = useIsStill();
  const bookCount = useAppSelector((state) => selectUserActivity(state).bookCount);
  const latest = useRef(submit);
  useEffect(() => {
    latest.current = submit;
  });
  useEffect(() => {
    if (!bookCount || isStill) return;
    dispatch(updateBookCount(0));
    latest.current();
  }, [bookCount, isStill, dispatch]);
}
