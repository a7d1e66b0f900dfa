import { createSessionStore } from '../../common/createSessionStore';

/** Values that the flight app and its host keep in memory while the app runs. */
export const sessionValues = createSessionStore();
