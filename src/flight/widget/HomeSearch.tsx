import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { useRefreshCount } from '../../common/mountedRoots';
import { chooseStore } from '../app/store';
import { skinStyles } from '../ui/skins/widgetSkin';
import FlightWidget from './FlightWidget';

/** The flight search as a host mounts it on its home screen. */
export function HomeSearch() {
  useRefreshCount();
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

const styles = StyleSheet.create({ place: { width: '100%' } });
