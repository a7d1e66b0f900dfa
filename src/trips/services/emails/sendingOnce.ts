import { tripsState } from '../../domain/state/tripsState';
import { getEmailItineraryLoaderSelector, getEmailReceiptLoaderSelector } from './emailSelectors';

/** Whether that mail is on its way, by its booking and those who get it. If not, it is from now on. */
function createSending(isRunning: () => unknown) {
  let last: string | undefined;
  return (guid?: string, addresses: readonly string[] = []): boolean => {
    const mail = [guid, ...addresses].join();
    if (isRunning() && last === mail) return true;
    last = mail;
    return false;
  };
}

export const isItineraryOnItsWay = createSending(() => getEmailItineraryLoaderSelector(tripsState()));
export const isReceiptOnItsWay = createSending(() => getEmailReceiptLoaderSelector(tripsState()));
