import { saveInLocalStorage, saveInSessionStorage } from '../config/airStorage';

/**
 * What the next checkout must not find of this one. A booking whose card is still to be replaced needs it all: its page
 * shows what is charged.
 */
export async function putAwayCheckout(): Promise<void> {
  await Promise.all([
    saveInSessionStorage('OptionalServices', null),
    saveInSessionStorage('PellmoraData', null),
    saveInLocalStorage('payment_deeplink', null),
  ]);
}
