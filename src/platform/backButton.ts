import { BackHandler } from 'react-native';

/**
 * Handles presses of the hardware's back button until the returned function is called. If `onPress` returns false, the
 * press goes to the handler that was added before.
 */
export function watchBackButton(onPress: () => unknown): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => onPress() !== false);
  return () => subscription.remove();
}
