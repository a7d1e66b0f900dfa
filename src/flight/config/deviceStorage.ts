import { sessionValues } from './sessionValues';

/** Stored values of the flight app: local ones on the device, session ones in the app's own memory. */
export {
  readLocal as getDataFromLocalStorage,
  saveLocal as saveInLocalStorage,
} from '../../common/storage/localStore';

export const {
  read: getDataFromSessionStorage,
  save: saveInSessionStorage,
  remove: removeFromSessionStorage,
} = sessionValues;
