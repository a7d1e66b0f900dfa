import { useEffect, useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { store } from '../app/App';
import { skinStyles } from '../ui/skins/widgetSkin';
import FlightWidget from './FlightWidget';

/** The flight search as a host mounts it on its home screen. */
export function HomeSearch() {
  const [, refresh] = useReducer((count: number) => count + 1, 0);
  // The form reads the flag while it mounts.
  useState(() => {
    globalThis.isHomeReactNative = true;
  });
  useEffect(() => {
    globalThis.refreshApp = refresh;
    return () => {
      if (globalThis.refreshApp === refresh) globalThis.refreshApp = null;
    };
  }, []);
  return (
    <Provider store={(globalThis.AIR_STORE as Store | null | undefined) ?? store}>
      <View style={[styles.place, skinStyles.searchWidgetBackground]}>
        <FlightWidget show />
      </View>
    </Provider>
  );
}

const styles = StyleSheet.create({ place: { width: '100%' } });
