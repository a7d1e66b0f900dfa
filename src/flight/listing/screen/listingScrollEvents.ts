import { createListeners } from '../../../common/listeners';

const { add, remove, raise } = createListeners<[offset: number]>();

/** Tells how far the results are scrolled. */
export const listingScrollEventsHandler = { addListener: add, removeListener: remove, raiseEvent: raise };
