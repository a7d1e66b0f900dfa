import { useEffect } from 'react';
import { wholeAddress } from '../../common/outsideAddress';
import { isTrustedPage } from './webDomains';

/**
 * The page that a screen was opened with, for a screen that takes a whole address from a link or a route. A page of
 * anybody else opens in the browser, and nothing in its place. Without an address there is nothing to show.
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
