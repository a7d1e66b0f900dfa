import { AppRegistry } from 'react-native';

const isPlain = new URLSearchParams(window.location.search).get('host') === 'plain';
const isTablet = /[?&]idiom=pad\b/.test(window.location.search);
const isWide = window.innerWidth > 500 && window.parent === window && !isTablet;

// In a wide window this page embeds itself in a phone frame, and the app loads only inside that frame. Tablets show the
// app directly.
if (isWide) {
  AppRegistry.registerComponent('Desk', () => require('./Desk').Desk);
  AppRegistry.runApplication('Desk', { rootTag: document.getElementById('root') } as never);
} else if (isPlain) {
  require('./plainHost');
} else {
  require('./runPhone');
}
