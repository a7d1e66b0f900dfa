import { tripsState } from '../../domain/state/tripsState';
import { getEmailItineraryLoaderSelector, getEmailReceiptLoaderSelector } from './emailSelectors';

/**
 * Creates a function that returns whether the same email is already being sent to the same addresses. If not, the
 * function remembers the email as being sent.
 */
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
