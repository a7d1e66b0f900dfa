import { logFailure } from '../../../common/safeLog';
import { getDataFromLocalStorage, saveInLocalStorage } from '../state/tripsStorage';

const KEY = 'sit-together';

/** The bookings for which the traveller declined seats side by side, kept as a JSON text. */
const readDeclined = async (): Promise<string[]> =>
  JSON.parse((await getDataFromLocalStorage<string>(KEY)) ?? '[]');

/** Whether it could be noted. */
export async function setNoThanksForSitTogetherModal(guid: string): Promise<boolean> {
  try {
    await saveInLocalStorage(KEY, JSON.stringify([...(await readDeclined()), guid]));
    return true;
  } catch (error) {
    logFailure('The declined seats were not noted', error);
    return false;
  }
}

/** Whether not to ask again. A list that cannot be read counts as a no, so that nobody is asked over and over. */
export async function checkNoThanksForSitTogetherModal(guid: string): Promise<boolean> {
  try {
    return (await readDeclined()).includes(guid);
  } catch {
    return true;
  }
}
