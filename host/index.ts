import { AppRegistry } from 'react-native';

const isPlain = new URLSearchParams(window.location.search).get('host') === 'plain';
const isWide = window.innerWidth > 500 && window.parent === window;

// A wide window shows this page once more in a phone's frame; the app itself loads only there.
if (isWide) {
  AppRegistry.registerComponent('Desk', () => require('./Desk').Desk);
  AppRegistry.runApplication('Desk', { rootTag: document.getElementById('root') } as never);
} else if (isPlain) {
  require('./plainHost');
} else {
  require('./runPhone');
}
