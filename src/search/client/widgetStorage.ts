import { createSessionStore } from '../../common/storage/createSessionStore';

/** Storage of the search widgets: local values on the device, session values in memory. */
export {
  readLocal as getDataFromLocalStorage,
  saveLocal as saveInLocalStorage,
} from '../../common/storage/localStore';

export const { read: getDataFromSessionStorage, save: saveInSessionStorage } = createSessionStore();
