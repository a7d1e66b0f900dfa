import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createRequestFilter } from './pageRequests';
import { useHasJustAppeared } from './useHasJustAppeared';
import type { WebPageProps } from './WebPage';

type FrameWindow = Window & { ReactNativeWebView?: { postMessage(data: string): void } };

/** Returns the window of the frame, or undefined if the page belongs to another site and scripts may not access it. */
function pageOf(frame: HTMLIFrameElement | null): FrameWindow | undefined {
  try {
    return frame?.contentWindow?.document ? frame.contentWindow : undefined;
  } catch {
    return undefined;
  }
}

/** Returns the name of an unlabelled page for screen readers: its title, or its host if the title is not accessible. */
function nameOf(page: FrameWindow | undefined, uri: string | undefined): string {
  return page?.document.title || (uri ? new URL(uri, document.baseURI).hostname : '');
}

function run(page: FrameWindow | undefined, script: string | undefined): void {
  if (!page || !script) return;
  const element = page.document.createElement('script');
  element.textContent = script;
  page.document.body.append(element);
  element.remove();
}

/** Browser version: a frame that offers the page the same message channel as the phone's web view. */
export function WebPage({ ref, source, style, testID, ...props }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [loading, setLoading] = useState(true);
  const [name, setName] = useState('');
  const uri = source && 'uri' in source ? source.uri : undefined;
  const html = source && 'html' in source ? source.html : undefined;

  useImperativeHandle(ref, () => ({
    injectJavaScript: (script) => run(pageOf(frame.current), script),
    goBack: () => pageOf(frame.current)?.history.back(),
    reload: () => pageOf(frame.current)?.location.reload(),
    stopLoading: () => pageOf(frame.current)?.stop(),
  }));

  // A page given as `html` may send messages before the frame's load event, so the listener is added immediately.
  const onMessage = useRef(props.onMessage);
  onMessage.current = props.onMessage;
  useEffect(() => {
    const listen = (event: MessageEvent) => {
      if (event.source !== frame.current?.contentWindow || typeof event.data?.webPage !== 'string') return;
      onMessage.current?.({ nativeEvent: { data: event.data.webPage, url: uri ?? '' } } as never);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [uri]);

  const hasJustAppeared = useHasJustAppeared();

  const channel =
    '<script>window.ReactNativeWebView={postMessage:function(d){parent.postMessage({webPage:String(d)},"*")}}</script>';

  const mayLoad = useRef(createRequestFilter(props.onShouldStartLoadWithRequest));
  mayLoad.current = createRequestFilter(props.onShouldStartLoadWithRequest);
  /** As on the phone, the page does not follow a link that `mayLoad` rejects. */
  const blockForbiddenLinks = (page: FrameWindow) =>
    page.document.addEventListener('click', (event) => {
      const link = (event.target as Element | null)?.closest?.<HTMLAnchorElement>('a[href]');
      const request = { url: link?.href, navigationType: 'click' };
      if (link && !mayLoad.current(request as never)) event.preventDefault();
    });

  const loads = useRef(0);
  const onLoad = () => {
    const page = pageOf(frame.current);
    // A browser does not ask before a script navigates to another page, so a page that may not be shown is removed
    // after it has loaded.
    const address = page?.location.href ?? '';
    loads.current += 1;
    if (page && loads.current > 1 && !mayLoad.current({ url: address } as never)) {
      page.location.replace('about:blank');
      return;
    }
    if (page) blockForbiddenLinks(page);
    if (page) {
      page.ReactNativeWebView ??= {
        postMessage: (data) =>
          onMessage.current?.({ nativeEvent: { data: String(data), url: page.location.href } } as never),
      };
      run(page, props.injectedJavaScript);
    }
    setLoading(false);
    setName(nameOf(page, uri));
    const nativeEvent = {
      url: page?.location.href ?? uri ?? '',
      loading: false,
      canGoBack: loads.current > 1,
      title: page?.document.title ?? '',
    };
    props.onLoad?.({ nativeEvent } as never);
    props.onLoadEnd?.({ nativeEvent } as never);
    props.onNavigationStateChange?.(nativeEvent as never);
  };

  return (
    <View style={[styles.page, style]} testID={testID}>
      <iframe
        ref={frame}
        title={props.accessibilityLabel ?? (name || document.title)}
        tabIndex={props.focusable === false ? -1 : undefined}
        src={html === undefined ? uri : undefined}
        srcDoc={html === undefined ? undefined : channel + html}
        onLoad={onLoad}
        style={{
          border: 0,
          width: '100%',
          height: '100%',
          pointerEvents: hasJustAppeared ? 'none' : undefined,
        }}
      />
      {loading && props.startInLoadingState && (
        <View style={StyleSheet.absoluteFill}>{props.renderLoading?.()}</View>
      )}
    </View>
  );
}

// As on the phone, a page without a background colour is shown on white.
const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
