import { useMemo, useRef } from 'react';
import { getParsedData } from '../../../../common/storage/parsedData';
import { WebPage, type WebPageHandle, type WebPageProps } from '../../../../platform/WebPage';
import { INJECTED_JAVASCRIPT } from '../../../ui/uiUtils';

type ScriptPageProps = Omit<WebPageProps, 'source' | 'ref'> & {
  /** Source of the page, made with `fillPage`. A new source reloads the page. */
  html: string;
  /** Label for screen readers. */
  title: string;
  onPageMessage: (message: unknown) => void;
  /** Called when another address is about to load and the page shown has a title. The address is blocked. */
  onLeave?: () => void;
  pageRef?: React.Ref<WebPageHandle>;
};

/**
 * Our own page around the script of a lender or a wallet. Its base address is the site's, so that the script finds its
 * cookies.
 */
export function ScriptPage({ html, title, onPageMessage, onLeave, pageRef, ...props }: ScriptPageProps) {
  const source = useMemo(() => ({ html, baseUrl: globalThis.DOMAIN }), [html]);
  const ownRef = useRef<WebPageHandle>(null);
  return (
    <WebPage
      source={source}
      accessibilityLabel={title}
      originWhitelist={['*']}
      javaScriptEnabled
      cacheEnabled={false}
      bounces={false}
      thirdPartyCookiesEnabled
      sharedCookiesEnabled
      injectedJavaScript={INJECTED_JAVASCRIPT}
      onShouldStartLoadWithRequest={(request) => {
        if (!onLeave || !request.title) return true;
        onLeave();
        return false;
      }}
      {...props}
      ref={pageRef ?? ownRef}
      onMessage={({ nativeEvent: { data } }) => onPageMessage(getParsedData(data, data))}
    />
  );
}

/**
 * Start of every page shown in `ScriptPage`. Defines how the page reports to the app, and shows script errors in an
 * alert.
 */
export const PAGE_HEAD = `<!doctype html>
<html><head><meta name="viewport" content="width=device-width, initial-scale=1.0">
<script>
function report(message) { window.ReactNativeWebView.postMessage(JSON.stringify(message)); }
window.onerror = function (message, source, line) { alert(JSON.stringify({ message: message, line: line })); };
function load(address, then, failed) {
  var script = document.createElement('script');
  // A missing address must fail. Set as undefined, it would be read as the name of a page on the site.
  script.src = address || '';
  script.onload = then;
  script.onerror = failed;
  document.head.appendChild(script);
}
</script>`;
