import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';

/** For navigation from outside the screens. Check `isReady()` before use. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();
