import { tripsState } from '../../domain/state/tripsState';
import { getEmailItineraryLoaderSelector, getEmailReceiptLoaderSelector } from './emailSelectors';

/**
 * Creates a check against sending the same email twice. Returns true while the same email is being sent to the same
 * addresses. Otherwise remembers the email, so call the check only right before sending.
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

export const isItineraryBeingSent = createSending(() => getEmailItineraryLoaderSelector(tripsState()));
export const isReceiptBeingSent = createSending(() => getEmailReceiptLoaderSelector(tripsState()));
