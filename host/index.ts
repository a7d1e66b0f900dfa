import { AppRegistry } from 'react-native';

const isPlain = new URLSearchParams(window.location.search).get('host') === 'plain';
const isTablet = /[?&]idiom=pad\b/.test(window.location.search);
const isWide = window.innerWidth > 500 && window.parent === window && !isTablet;

// A wide window shows this page once more in a phone's frame, unless it is a tablet; the app itself loads only there.
if (isWide) {
  AppRegistry.registerComponent('Desk', () => require('./Desk').Desk);
  AppRegistry.runApplication('Desk', { rootTag: document.getElementById('root') } as never);
} else if (isPlain) {
  require('./plainHost');
} else {
  require('./runPhone');
}
