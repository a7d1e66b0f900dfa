import { Linking } from 'react-native';
import { logFailure } from './safeLog';

/** What a page or a text may open outside the app; other schemes would start other apps. */
export const isOutsideAddress = (address: string): boolean => /^(https?|tel|mailto):/i.test(address);

/**
 * An address that the phone takes as it is. With both encoded values and raw signs such as "|" in it, iOS would encode
 * the encoded ones once more.
 */
export const asUri = (address: string): string =>
  address.includes('%') ? encodeURI(address).replace(/%25/g, '%') : address;

/** An address as a page of the site writes it, with what it leaves out. Anything but a text is none. */
export function wholeAddress(written: unknown): string {
  if (typeof written !== 'string') return '';
  const address = written.trim();
  if (address.startsWith('//')) return `https:${address}`;
  return address.startsWith('/') ? globalThis.URL_PREFIX + address : address;
}

/** The one way out of the app, whoever asks: its screens, its host, or a page that it shows. */
export function openLink(written: unknown): void {
  const address = wholeAddress(written);
  if (!isOutsideAddress(address)) {
    if (address) logFailure('A link that leads into other apps was not opened', address.split(':')[0]);
    return;
  }
  Linking.openURL(asUri(address)).catch((error) => logFailure('The link was not opened', error));
}

/** The app's own page in the phone's settings. */
export const openAppSettings = (): void =>
  void Linking.openURL('app-settings://').catch((error) => logFailure('The settings were not opened', error));
