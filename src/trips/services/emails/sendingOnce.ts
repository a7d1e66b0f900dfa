import { tripsState } from '../../domain/state/tripsState';
import { getEmailItineraryLoaderSelector, getEmailReceiptLoaderSelector } from './emailSelectors';

/** Whether a mail about that booking is on its way. If not, this one is from now on. */
function createSending(isRunning: () => unknown) {
  let last: string | undefined;
  return (guid?: string): boolean => {
    if (isRunning() && last === guid) return true;
    last = guid;
    return false;
  };
}

export const isItineraryOnItsWay = createSending(() => getEmailItineraryLoaderSelector(tripsState()));
export const isReceiptOnItsWay = createSending(() => getEmailReceiptLoaderSelector(tripsState()));
