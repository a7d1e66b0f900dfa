import { createSessionStore } from '../../common/createSessionStore';

/** Storage of the search widgets: local values on the device, session values in memory. */
export {
  readLocal as getDataFromLocalStorage,
  saveLocal as saveInLocalStorage,
} from '../../common/localStore';

export const { read: getDataFromSessionStorage, save: saveInSessionStorage } = createSessionStore();
