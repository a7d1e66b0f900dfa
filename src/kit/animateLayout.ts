import { LayoutAnimation } from 'react-native';

/** What moves, comes or goes with the next drawing glides to its place. */
export const animateLayout = (): void => LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
