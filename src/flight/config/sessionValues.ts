import { createSessionStore } from '../../common/createSessionStore';

/** What the flight app keeps in memory while it runs, for itself and its host. */
export const sessionValues = createSessionStore();
