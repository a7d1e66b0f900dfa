import { useEffect } from 'react';
import { wholeAddress } from '../../common/outsideAddress';
import { isTrustedPage } from './webDomains';

/**
 * Returns the address that a link or a route has passed to a screen, if the page may be shown inside the app. Otherwise
 * leaves the screen, opens the page in the browser and returns undefined.
 */
export function useSitePage(written: string, leave: () => void): string | undefined {
  const address = wholeAddress(written.replace(/^\?/, ''));
  const isOwn = isTrustedPage(address);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each address
  useEffect(() => {
    if (isOwn) return;
    leave();
    globalThis.openLink?.(address);
  }, [address]);
  return isOwn ? address : undefined;
}
