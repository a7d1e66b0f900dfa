import { sessionValues } from './sessionValues';

/** The flight app's stored values: local ones on the device, session ones of its own in memory. */
export {
  readLocal as getDataFromLocalStorage,
  saveLocal as saveInLocalStorage,
} from '../../common/localStore';

export const {
  read: getDataFromSessionStorage,
  save: saveInSessionStorage,
  remove: removeFromSessionStorage,
} = sessionValues;
