import { useEffect } from 'react';
import { wholeAddress } from '../../common/links/outsideAddress';
import { isTrustedPage } from './webDomains';

/**
 * Returns the address that a link or a route has passed to a screen, if the page may be shown inside the app. Otherwise
 * leaves the screen, opens the page in the browser and returns undefined.
 */
export function useTrustedAddress(passedAddress: string, leaveScreen: () => void): string | undefined {
  const address = wholeAddress(passedAddress.replace(/^\?/, ''));
  const isTrusted = isTrustedPage(address);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once for each address
  useEffect(() => {
    if (isTrusted) return;
    leaveScreen();
    globalThis.openLink?.(address);
  }, [address]);
  return isTrusted ? address : undefined;
}
