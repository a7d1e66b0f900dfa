import {
  getDataFromLocalStorage,
  removeDataFromLocalStorage,
  saveInLocalStorage,
} from '../../domain/state/tripsStorage';

/** Storage key for whether the introduction was seen on this device. */
const KEY = 'modal_shown';

export const setModalShownKey = async (deviceId: string, personId: string | number = ''): Promise<void> =>
  saveInLocalStorage(KEY, `${deviceId}_${personId}`);

export const getModalShownKey = () => getDataFromLocalStorage<string>(KEY);

export const removeModalShownKey = () => removeDataFromLocalStorage(KEY);
