import { openPage } from '../../checkoutRoutes';

/** Opens an earlier booking: one with a confirmation page inside the app, any other address in the browser. */
export function openConfirmation(
  link: string,
  openOutside = (address: string) => globalThis.openLink?.(address),
) {
  if (link.includes('/confirmation')) openPage('/confirmationnext', `guid=${link.split('?guid=')[1] ?? ''}`);
  else openOutside(link);
}
