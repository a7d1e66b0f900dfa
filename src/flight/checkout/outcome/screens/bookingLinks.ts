import { openPage } from '../../checkoutRoutes';

/**
 * Opens an earlier booking: one with a confirmation page inside the app, any other address in the browser, and his trips
 * where the service names none. Addresses of services come with and without a scheme.
 */
export function openEarlierBooking(link: string | null | undefined): void {
  const address = link || globalThis.torvikSetting.LinkSettings.CheckMyBooking;
  if (!address) return;
  if (address.includes('/confirmation'))
    openPage('/confirmationnext', `guid=${address.split('?guid=')[1] ?? ''}`);
  else globalThis.openLink?.(/^[a-z]+:/i.test(address) ? address : `https:${address}`);
}
