import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { addDays, type DateStamp, fromStamp, todayStamp } from '../../common/dates';

function watchMidnight(tell: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(
      () => {
        tell();
        wait();
      },
      fromStamp(addDays(todayStamp(), 1)).getTime() - Date.now(),
    );
  };
  wait();
  // A phone that sleeps stops its timers.
  const watch = AppState.addEventListener('change', tell);
  return () => {
    clearTimeout(timer);
    watch.remove();
  };
}

/** The midnight that today began with. What is left open over night is drawn anew with the next one. */
export const useToday = (): DateStamp => useSyncExternalStore(watchMidnight, todayStamp);
