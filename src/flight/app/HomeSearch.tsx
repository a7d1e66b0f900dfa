import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { RefreshProvider, useRefreshCount } from '../../common/ui/mountedRoots';
import { Sheet } from '../../common/ui/Sheet';
import { Widget, type WidgetProps } from '../../home/container/Widget';
import { setHistory, widgetHistory } from '../../search/client/history';
import { useFormSkin } from '../../search/skins/widgetSkin';
import { airHistory } from '../config/airHistory';
import { App } from './App';
import { HomeWebPage } from './HomeWebPage';
import { chooseStore } from './store';

function SearchForm(props: WidgetProps) {
  // The forms read this flag when they search.
  useState(() => {
    globalThis.isHomeReactNative = true;
  });
  const { searchWidgetBackground } = useFormSkin();
  return (
    <Provider store={chooseStore()}>
      <View style={[styles.place, searchWidgetBackground]}>
        <Widget {...props} />
      </View>
    </Provider>
  );
}

/**
 * For hosts without their own place for search results (`pushAirHistory`): the results replace the search form or are
 * shown on top of it.
 */
function useOwnResults(): { isOwn: boolean; path: string } {
  const path = useSyncExternalStore(airHistory.listen, () => airHistory.location.pathname);
  useEffect(() => {
    if (globalThis.pushAirHistory) return;
    setHistory(airHistory);
    return () => setHistory(widgetHistory);
  }, []);
  return { isOwn: !globalThis.pushAirHistory && path !== '/', path };
}

function leavePage(): void {
  if (globalThis.webViewBackFlag) globalThis.webViewBack?.();
  else if (globalThis.webViewBackFlag !== null) airHistory.push('/');
}

/** Root with the search forms, which a host mounts on its home screen. */
export function HomeSearch(props: WidgetProps) {
  const refreshCount = useRefreshCount();
  const { isOwn, path } = useOwnResults();
  const isWebPage = path.startsWith('/webview/');
  if (isOwn && !isWebPage) return <App />;
  return (
    <RefreshProvider value={refreshCount}>
      <SearchForm {...props} />
      {isOwn && (
        <Sheet place="screen" title={globalThis.iLn.WidgetResources.Search} onRequestClose={leavePage}>
          <HomeWebPage deeplinkURI={airHistory.location.search} />
        </Sheet>
      )}
    </RefreshProvider>
  );
}

const styles = StyleSheet.create({ place: { width: '100%' } });
