/*
 * Passes a list's scroll offset to the listeners registered here.
 */
import { createListeners } from '../../../common/records/listeners';

const { add, remove, raise } = createListeners<[offset: number]>();

export const listingScrollEventsHandler = { addListener: add, removeListener: remove, raiseEvent: raise };
