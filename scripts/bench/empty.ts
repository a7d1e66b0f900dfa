// The smallest app that the same tools can build. Its measurements are printed beside those of the real app.
import { createElement } from 'react';
import { AppRegistry, Text } from 'react-native';

AppRegistry.registerComponent('main', () => () => createElement(Text, null, 'Hello'));
if (typeof document !== 'undefined') {
  AppRegistry.runApplication('main', { rootTag: document.getElementById('root') } as never);
}
