export type ScreenType = 'PaymentContent' | 'SoldOutContent' | 'FareIncreaseContent';

declare global {
  /** Pictures of the checkout pages as the traveller saw them, by the name of the page, each a JPEG as a data address. */
  var SAVED_SCREENS: Record<string, string> | undefined;
  var SCREEN_TYPE: Record<string, ScreenType> | undefined;
  /** Pictures that are still being taken. */
  var SAVED_SCREEN_PROMISES: Record<string, Promise<unknown>> | undefined;
}

export type Album = { pictures: Record<string, string>; types: Record<string, ScreenType> };

/** The pictures of the present booking. To take several, keep the album: a later booking has another. */
export function openAlbum(): Album {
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

/** The next booking must not be filed with the travellers and prices of this one. */
export function closeAlbum(): void {
  globalThis.SAVED_SCREENS = {};
  globalThis.SCREEN_TYPE = {};
  globalThis.SAVED_SCREEN_PROMISES = {};
}

/** All pictures, once those that are still being taken are in. */
export async function getSavedScreens(): Promise<Album> {
  await Promise.all(Object.values(globalThis.SAVED_SCREEN_PROMISES ?? {}));
  return openAlbum();
}
