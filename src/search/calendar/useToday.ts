import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { addDays, type DateStamp, fromStamp, todayStamp } from '../../common/time/dates';

function watchMidnight(checkDate: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(
      () => {
        checkDate();
        wait();
      },
      fromStamp(addDays(todayStamp(), 1)).getTime() - Date.now(),
    );
  };
  wait();
  // Timers stop while the phone sleeps, so the date is checked again when the app becomes active.
  const watch = AppState.addEventListener('change', checkDate);
  return () => {
    clearTimeout(timer);
    watch.remove();
  };
}

export const useToday = (): DateStamp => useSyncExternalStore(watchMidnight, todayStamp);
