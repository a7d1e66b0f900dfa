import { createSessionStore } from '../../common/storage/createSessionStore';

/** Values that the flight app and its host keep in memory while the app runs. */
export const sessionValues = createSessionStore();
