import { StatusBar as SystemStatusBar } from 'react-native';
import { isMainApp } from './isMainApp';

/** Extends the header's colours behind the system's status bar while the Trips app is shown. */
export const StatusBar = ({ selfServShown }: { selfServShown?: boolean }) =>
  isMainApp() && !selfServShown ? null : (
    <SystemStatusBar translucent backgroundColor="transparent" barStyle="light-content" />
  );
