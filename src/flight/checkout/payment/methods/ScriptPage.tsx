import { useMemo, useRef } from 'react';
import { getParsedData } from '../../../../common/parsedData';
import { WebPage, type WebPageHandle, type WebPageProps } from '../../../../platform/WebPage';
import { INJECTED_JAVASCRIPT } from '../../../ui/uiUtils';

type ScriptPageProps = Omit<WebPageProps, 'source' | 'ref'> & {
  /** Made with `fillPage`. Another page is loaded in its place. */
  html: string;
  /** What a screen reader calls it. */
  title: string;
  /** Gets what the page posts. */
  onReport: (message: unknown) => void;
  /** The page is about to give way to a site of its own, which is refused. */
  onLeave?: () => void;
  pageRef?: React.Ref<WebPageHandle>;
};

/** A page of ours around the script of a lender or a wallet, on the site's own address so that it finds its cookies. */
export function ScriptPage({ html, title, onReport, onLeave, pageRef, ...props }: ScriptPageProps) {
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
      onMessage={({ nativeEvent: { data } }) => onReport(getParsedData(data, data))}
    />
  );
}

/** Begins each of these pages: how it reports, and that a fault in a script does not pass unseen. */
export const PAGE_HEAD = `<!doctype html>
<html><head><meta name="viewport" content="width=device-width, initial-scale=1.0">
<script>
function report(message) { window.ReactNativeWebView.postMessage(JSON.stringify(message)); }
window.onerror = function (message, source, line) { alert(JSON.stringify({ message: message, line: line })); };
function load(address, then, failed) {
  var script = document.createElement('script');
  // An empty address fails. None at all would load the site's own page in its place.
  script.src = address || '';
  script.onload = then;
  script.onerror = failed;
  document.head.appendChild(script);
}
</script>`;
