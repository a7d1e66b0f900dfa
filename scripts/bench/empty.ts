// The least that the same tools can build: what stands beside each measure of the app.
import { createElement } from 'react';
import { AppRegistry, Text } from 'react-native';

AppRegistry.registerComponent('main', () => () => createElement(Text, null, 'Hello'));
if (typeof document !== 'undefined') {
  AppRegistry.runApplication('main', { rootTag: document.getElementById('root') } as never);
}
