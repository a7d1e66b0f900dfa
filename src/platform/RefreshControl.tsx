/** Loads a list or a page anew when it is pulled down. */
export { RefreshControl } from 'react-native';
