import { Linking } from 'react-native';
import { logFailure } from '../safeLog';

/** True for links that may be opened outside the app. Other schemes could start other apps. */
export const isOutsideAddress = (address: string): boolean => /^(https?|tel|mailto):/i.test(address);

/**
 * Encodes the raw characters, such as "|", of a URL that already contains encoded values, which iOS would otherwise
 * encode a second time. Returns other URLs unchanged.
 */
export const asUri = (address: string): string =>
  address.includes('%') ? encodeURI(address).replace(/%25/g, '%') : address;

/**
 * Completes a link as written on the site's pages, which may lack the scheme or the domain. Returns an empty string for
 * anything but text.
 */
export function wholeAddress(written: unknown): string {
  if (typeof written !== 'string') return '';
  const address = written.trim();
  if (address.startsWith('//')) return `https:${address}`;
  return address.startsWith('/') ? globalThis.URL_PREFIX + address : address;
}

/**
 * Opens a link outside the app. All such links go through here, whether they come from the app's screens, its host or a
 * web page inside the app.
 */
export function openLink(written: unknown): void {
  const address = wholeAddress(written);
  if (!isOutsideAddress(address)) {
    if (address) logFailure('A link was not opened because its scheme is not allowed', address.split(':')[0]);
    return;
  }
  Linking.openURL(asUri(address)).catch((error) => logFailure('The link was not opened', error));
}

export const openAppSettings = (): void =>
  void Linking.openURL('app-settings://').catch((error) => logFailure('The settings were not opened', error));
