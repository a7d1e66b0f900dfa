export type ScreenType = 'PaymentContent' | 'SoldOutContent' | 'FareIncreaseContent';

declare global {
  /** Screenshots of the checkout's pages as the traveller saw them, by page name. Each is a JPEG as a data URL. */
  var SAVED_SCREENS: Record<string, string> | undefined;
  var SCREEN_TYPE: Record<string, ScreenType> | undefined;
  var SAVED_SCREEN_PROMISES: Record<string, Promise<unknown>> | undefined;
}

export type Album = { pictures: Record<string, string>; types: Record<string, ScreenType> };

/** Keep the returned album while taking several screenshots, because a later booking has another one. */
export function getAlbum(): Album {
  globalThis.SAVED_SCREENS ??= {};
  globalThis.SCREEN_TYPE ??= {};
  return { pictures: globalThis.SAVED_SCREENS, types: globalThis.SCREEN_TYPE };
}

export function savePicture(
  { pictures, types }: Album,
  page: string,
  picture: string,
  type: ScreenType,
): void {
  pictures[page] = picture;
  types[page] = type;
}

/** Clears the screenshots, so that the next booking is not filed with the travellers and prices of this one. */
export function clearAlbum(): void {
  globalThis.SAVED_SCREENS = {};
  globalThis.SCREEN_TYPE = {};
  globalThis.SAVED_SCREEN_PROMISES = {};
}

export async function getSavedScreens(): Promise<Album> {
  await Promise.all(Object.values(globalThis.SAVED_SCREEN_PROMISES ?? {}));
  return getAlbum();
}
