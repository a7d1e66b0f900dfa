import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';

/** For those who navigate from outside a screen. Ask it first whether navigation is ready. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();
