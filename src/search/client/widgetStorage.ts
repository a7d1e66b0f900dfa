import { createSessionStore } from '../../common/createSessionStore';

/** The widgets' stored values: local ones on the device, session ones of their own in memory. */
export {
  readLocal as getDataFromLocalStorage,
  saveLocal as saveInLocalStorage,
} from '../../common/localStore';

export const { read: getDataFromSessionStorage, save: saveInSessionStorage } = createSessionStore();
