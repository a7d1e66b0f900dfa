import { LayoutAnimation } from 'react-native';

/** Animates all layout changes of the next render. */
export const animateLayout = (): void => LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
