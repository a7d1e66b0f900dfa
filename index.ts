import './src/entry/startUp';
import { AppRegistry } from 'react-native';
import { updateSettings } from './src/entry/hostSettings';
import { App } from './src/flight/app/App';
import { initTimer } from './src/flight/config/settingsTimer';
import { HomeSearch } from './src/flight/widget';

globalThis.updateSettings = updateSettings;
void initTimer('app');

// The roots that a host mounts, each by its name.
AppRegistry.registerComponent('App', () => App);
AppRegistry.registerComponent('Widget', () => HomeSearch);
