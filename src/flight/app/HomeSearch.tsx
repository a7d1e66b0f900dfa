import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { useRefreshCount } from '../../common/mountedRoots';
import { setHistory, widgetHistory } from '../../search/client/history';
import { airHistory } from '../config/airHistory';
import { skinStyles } from '../ui/skins/widgetSkin';
import FlightWidget from '../widget/FlightWidget';
import { App } from './App';
import { chooseStore } from './store';

function SearchForm() {
  // The form reads the flag while it mounts.
  useState(() => {
    globalThis.isHomeReactNative = true;
  });
  return (
    <Provider store={chooseStore()}>
      <View style={[styles.place, skinStyles.searchWidgetBackground]}>
        <FlightWidget show />
      </View>
    </Provider>
  );
}

/** For a host that has no place of its own for the flight app: what the search leads to takes the form's place. */
function useOwnResults(): boolean {
  const path = useSyncExternalStore(airHistory.listen, () => airHistory.location.pathname);
  useEffect(() => {
    if (globalThis.pushAirHistory) return;
    setHistory(airHistory);
    return () => setHistory(widgetHistory);
  }, []);
  return !globalThis.pushAirHistory && path !== '/';
}

/** The flight search as a host mounts it on its home screen. */
export function HomeSearch() {
  useRefreshCount();
  return useOwnResults() ? <App /> : <SearchForm />;
}

const styles = StyleSheet.create({ place: { width: '100%' } });
