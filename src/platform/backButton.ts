import { BackHandler } from 'react-native';

/**
 * Takes the presses of the hardware's back button from the host; returns how to stop. A press that answers false goes on
 * to whoever watched before.
 */
export function watchBackButton(onPress: () => unknown): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => onPress() !== false);
  return () => subscription.remove();
}
