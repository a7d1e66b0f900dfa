import { StatusBar as SystemStatusBar } from 'react-native';
import { isMainApp } from './isMainApp';

/** Lets the header's colours run on under the system's status bar, while the Trips app is what is shown. */
export const StatusBar = ({ selfServShown }: { selfServShown?: boolean }) =>
  isMainApp() && !selfServShown ? null : (
    <SystemStatusBar translucent backgroundColor="transparent" barStyle="light-content" />
  );
