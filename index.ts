import { AppRegistry } from 'react-native';
import { roots } from './src/entry/roots';
import { startApp } from './src/entry/start';

startApp();
for (const [name, root] of Object.entries(roots)) AppRegistry.registerComponent(name, root);
