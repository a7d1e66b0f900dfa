import { useRef } from 'react';
import type { WebPageHandle } from '../../../../../platform/WebPage';
import { ScriptPage } from '../ScriptPage';
import { payBrightCheckoutPage } from './payBrightPages';

type PayBrightWebViewProps = {
  address: string;
  fields: Record<string, string>;
  /** Returns whether an address may be loaded. */
  onNavigationStateChange: (state: { url?: string }) => boolean;
};

/**
 * The lender's checkout. Phones report the same address several times and through two events, but
 * `onNavigationStateChange` is called only once for it.
 */
export function PayBrightWebView({ address, fields, onNavigationStateChange }: PayBrightWebViewProps) {
  const page = useRef<WebPageHandle>(null);
  const last = useRef({ url: '', mayLoad: true });
  const mayLoad = (url: string) => {
    if (url !== last.current.url) last.current = { url, mayLoad: onNavigationStateChange({ url }) };
    return last.current.mayLoad;
  };
  return (
    <ScriptPage
      title="PayBright"
      html={payBrightCheckoutPage(address, fields)}
      onPageMessage={() => {}}
      pageRef={page}
      onShouldStartLoadWithRequest={({ url }) => mayLoad(url)}
      onNavigationStateChange={({ url }) => {
        if (!mayLoad(url)) page.current?.stopLoading();
      }}
    />
  );
}
